import { useDispatch, useSelector } from 'react-redux';
import { settingsChangesSelector } from './selectors';
import type { AppDispatch, RootState } from './types';

/** The store's hooks, knowing its state and what can be dispatched. */
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();

/** Draws a view anew when settings, currency or language have changed: they are read when they are drawn. */
export const useSettings = (): number => useAppSelector(settingsChangesSelector);
