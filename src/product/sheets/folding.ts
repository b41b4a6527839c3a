import { initialWindowMetrics } from 'react-native-safe-area-context';
import { Theme } from '../../theme/Theme';

/** Below whatever stands last in the sheet, in points. */
export const BOTTOM_ROOM = initialWindowMetrics?.insets.bottom || Theme.sizes.padding;

/** Of the dish's row, each option's row and the title over the extras, in points. */
export const ROW_HEIGHT = 52;

/** How much the extras and the button take, roughly. */
const EXTRAS_HEIGHT = 330;

/** With more options the sheet keeps some distance from its highest place. */
const MOST_FOR_WHOLE_WAY = 5;

/** The places of the sheet with options and extras, as offsets downwards. */
export interface FoldingPoints {
  closed: number;
  /** All options show. */
  listed: number;
  /** The list is folded onto the chosen option, with the extras below. */
  folded: number;
}

export function getFoldingPoints(optionCount: number): FoldingPoints {
  const optionsHeight = optionCount * ROW_HEIGHT;
  return {
    closed: optionsHeight + EXTRAS_HEIGHT + ROW_HEIGHT,
    listed: optionsHeight + 100,
    folded: optionCount > MOST_FOR_WHOLE_WAY ? 2 * ROW_HEIGHT : 0,
  };
}
