import { isRecord, text, type UnknownRecord } from './outsideData';

/** A picture as server records name it. */
export interface ImageRef {
  /** The server that holds the file; the current one when absent. */
  Domain?: string;
  Path: string;
}

/** A picture reference, or the bare path of a file on the client's own server. */
export type ImageSource = ImageRef | string;

/** Other files aren't pictures, whatever field names them. */
export const PICTURE_FILE = /\.(gif|jpe?g|tiff?|png|webp|bmp)$/i;

export const isPicture = (image: ImageRef | undefined): image is ImageRef =>
  image !== undefined && PICTURE_FILE.test(image.Path);

/** What the server writes where there is no picture. */
const NO_FILE = '//';

/** A record without a path names no picture, and is shown without one. */
export function readImage(value: UnknownRecord): ImageRef;
export function readImage(value: unknown): ImageRef | undefined;
export function readImage(value: unknown): ImageRef | undefined {
  if (!isRecord(value)) return undefined;
  const { Domain, Path } = value;
  return { Domain: text(Domain) || undefined, Path: Path === NO_FILE ? '' : text(Path) };
}

/** The picture kinds whose proportions the server sets. */
export const imageTypes = {
  CATEGORY: 'categoryImage',
  PRODUCT: 'productImage',
  ACTION: 'actionImage',
  BANNER: 'mobileBanner',
  OFFER: 'offerImage',
} as const;
export type ImageType = (typeof imageTypes)[keyof typeof imageTypes];
