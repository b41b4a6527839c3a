import type { AppMiddleware } from '../types';

export const analyticsMiddleware: AppMiddleware = () => (next) => (action) => next(action);
