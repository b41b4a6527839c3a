import { ImageService } from '../../core/ImageService';

/** Width by height, until a picture has been measured. */
const USUAL_RATIO = 1.5;

let ratio = USUAL_RATIO;
let isAsked = false;

export const pictureRatio = (): number => ratio;

/** Pictures of dishes have one shape, so the first one speaks for all of this run. */
export async function measurePictureOnce(url: string): Promise<void> {
  if (isAsked || !url) return;
  isAsked = true;
  try {
    const { width, height } = await ImageService.getInstance().getImageHeight(url);
    ratio = width / height || USUAL_RATIO;
  } catch {
    // The usual shape will do.
  }
}
