import { useAppSelector } from '../store/hooks';
import { Theme } from '../theme/Theme';

/** Draws a navigator anew when the restaurant's language replaces another: titles are read when they are drawn. */
export const useActiveLanguage = (): string => useAppSelector(() => Theme.activeLanguage);
