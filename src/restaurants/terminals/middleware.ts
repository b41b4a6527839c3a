import type { AppMiddleware } from '../../store/types';

export const terminalsMiddleware: AppMiddleware = () => (next) => (action) => next(action);
