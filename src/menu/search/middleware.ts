import type { AppMiddleware } from '../../store/types';

export const menuSearchMiddleware: AppMiddleware = () => (next) => (action) => next(action);
