import type { AppMiddleware } from '../store/types';

export const clientStateDataMiddleware: AppMiddleware = () => (next) => (action) => next(action);
