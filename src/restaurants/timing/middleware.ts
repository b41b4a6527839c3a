import type { AppMiddleware } from '../../store/types';

export const terminalMiddleware: AppMiddleware = () => (next) => (action) => next(action);
