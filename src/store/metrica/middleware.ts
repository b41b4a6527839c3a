import type { AppMiddleware } from '../types';

export const metricaMiddleware: AppMiddleware = () => (next) => (action) => next(action);
