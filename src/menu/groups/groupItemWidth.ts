import { Theme } from '../../theme/Theme';

/** What the spaces beside and between the tiles of a row leave for each. */
export const calcGroupItemWidth = (screenWidth: number, itemsPerRow: number): number =>
  (screenWidth - Theme.sizes.padding * (itemsPerRow + 1)) / itemsPerRow;
