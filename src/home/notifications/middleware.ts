import type { AppMiddleware } from '../../store/types';

export const notificationsMiddleware: AppMiddleware = () => (next) => (action) => next(action);
