import type { AppMiddleware } from '../../store/types';

export const bdayMiddleware: AppMiddleware = () => (next) => (action) => next(action);
