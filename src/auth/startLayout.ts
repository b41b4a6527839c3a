import { StyleSheet } from 'react-native';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { stepRouter } from './types';

/**
 * The start screen is a column: the logo, and below it the guest's ways, into the application or, after a failure, on.
 * The ways keep their share of the height, and more when they need it; the logo fills what they leave. While there are
 * none yet, the start's progress lies over the lower edge, and the logo stands in the middle of the screen.
 */
export const hasWays = ({ application, auth }: RootState): boolean =>
  auth.step === stepRouter.SIGNIN || application.initFail;

const WAYS_SHARE = 1 - 1 / 1.6;

/** In points. */
export const leastWaysHeight = (screenHeight: number): number => WAYS_SHARE * screenHeight;
export const leastLogoHeight = (screenHeight: number): number => Math.min(100, screenHeight / 8);

const { sizes } = Theme;

export const startLayout = StyleSheet.create({
  logo: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
  ways: {
    width: '100%',
    maxWidth: 400,
    flexShrink: 1,
    gap: sizes.padding,
    paddingHorizontal: 2 * sizes.padding,
    paddingBottom: 3 * sizes.padding,
  },
  progress: {
    position: 'absolute',
    left: 2 * sizes.padding,
    right: 2 * sizes.padding,
    bottom: 4 * sizes.padding,
  },
  waysOn: { marginTop: 'auto' },
});
