import type { AppMiddleware } from '../store/types';

export const navigationMiddleware: AppMiddleware = () => (next) => (action) => next(action);
