import { ImageService } from '../core/ImageService';
import type { ImageRef } from '../core/pictures';

/** The address of the picture as it was uploaded; empty when there is none. */
export const pictureLink = (image?: ImageRef): string =>
  ImageService.getInstance().getBaseLink(image?.Domain ? image : image?.Path) ?? '';
