import type { AppMiddleware } from '../../store/types';

export const discountMiddleware: AppMiddleware = () => (next) => (action) => next(action);
