import type { AppMiddleware } from '../store/types';

export const cartMiddleware: AppMiddleware = () => (next) => (action) => next(action);
