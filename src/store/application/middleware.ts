import type { AppMiddleware } from '../types';

export const applicationMiddleware: AppMiddleware = () => (next) => (action) => next(action);
