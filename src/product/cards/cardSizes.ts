import { ClientSettings } from '../../../client/settings';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import { Theme } from '../../theme/Theme';
import { windowAtStart } from '../../theme/windowSizes';

const config = AppConfigService.getInstance();

/** This restaurant's pictures are tall, and its cards are made for them. */
export const hasSpecialLayout = (): boolean =>
  config.getClientDomain() === ClientSettings.settings.specialLayoutDomain;

const pictureSize = (width: number) => ({
  width,
  height: config.getImageHeightByType(imageTypes.PRODUCT, width),
});

/** A narrow screen keeps more of its width for the text. */
const SMALL_WIDTH = windowAtStart.width / (windowAtStart.width > 370 ? 3.8 : 4.3);

export const smallPictureSize = () =>
  hasSpecialLayout() ? { width: 110, height: 142 } : pictureSize(SMALL_WIDTH);

const LARGE_WIDTH = Math.min(windowAtStart.width, windowAtStart.height) - 2 * Theme.sizes.padding;

/** As wide as its card, and never higher than on a card of the whole screen's width. */
export function largePictureShape() {
  const { width, height } = pictureSize(LARGE_WIDTH);
  return { aspectRatio: height && width / height, maxHeight: height };
}

const USUAL_LINES = 4;

/** After how many lines a card cuts its texts. A configuration that names neither leaves both as they are. */
export const lineLimits = { title: USUAL_LINES, description: USUAL_LINES };

function setLineLimits(title?: number, description?: number): void {
  lineLimits.title = title || USUAL_LINES;
  lineLimits.description = description || USUAL_LINES;
}
setLineLimits(config.productTitleRowsFixedCount, config.productDescriptionRowsFixedCount);
config.setUpdateFixProductItemSizeCallback(setLineLimits);
