import { asRecord, isRecord } from '../outsideData';
import type { ImageType } from '../pictures';

/** The size at which the server keeps a kind of pictures, in pixels. `ratio` is height by width. */
export interface ImageSize {
  readonly width: number;
  readonly height: number;
  readonly ratio?: number;
}

export type ImageSizes = Readonly<Partial<Record<ImageType, ImageSize>>> & { readonly stickerSize?: number };

/** In force until the server tells its own. */
export const defaultImageSizes = {
  actionImage: { width: 719, height: 430 },
  categoryImage: { width: 168, height: 150 },
  productImage: { width: 450, height: 348 },
  mobileBanner: { width: 1160, height: 360 },
  offerImage: { width: 600, height: 400 },
} satisfies ImageSizes;

/** For a picture whose size nobody knows. */
const USUAL_RATIO = 0.8;

const threeDigits = (value: number) => Number(value.toPrecision(3)) || 0;

/** A size as the server or as we write it; undefined when there is none. */
function imageSize(value: unknown): ImageSize | undefined {
  if (!isRecord(value)) return undefined;
  const width = Number(value.Width || value.width) || 0;
  const height = Number(value.Height || value.height) || 0;
  const ratio = Number(value.RAspectRatio || value.ratio) || (width && height / width) || USUAL_RATIO;
  return { width, height, ratio: threeDigits(ratio) };
}

/**
 * The sizes that the server tells for a restaurant's pictures. A kind that it leaves out keeps its size,
 * only offers fall back to the one of the build.
 */
export function readImageSizes(
  answer: unknown,
  current: ImageSizes,
  useSmallImageForProduct: boolean,
): ImageSizes {
  const sent = asRecord(answer);
  const product = useSmallImageForProduct ? sent.ProductSmall : sent.ProductNormal;
  return {
    categoryImage: imageSize(sent.Group) ?? imageSize(current.categoryImage),
    productImage: imageSize(product) ?? imageSize(current.productImage),
    actionImage: imageSize(sent.EventSmall) ?? imageSize(current.actionImage),
    mobileBanner: imageSize(sent.EventBannerMobile) ?? imageSize(current.mobileBanner),
    offerImage: imageSize(sent.OfferImage) ?? imageSize(defaultImageSizes.offerImage),
  };
}

/** Lays the configuration's sizes over the current ones, kind by kind. */
export function mergeImageSizes(current: ImageSizes, sent: unknown): ImageSizes {
  if (!isRecord(sent)) return current;
  const merged = Object.entries(sent).map(([kind, size]) => [kind, imageSize(size) ?? size]);
  return { ...current, ...Object.fromEntries(merged) };
}
