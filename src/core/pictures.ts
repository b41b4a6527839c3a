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

/** The picture kinds whose proportions the server sets. */
export const imageTypes = {
  CATEGORY: 'categoryImage',
  PRODUCT: 'productImage',
  ACTION: 'actionImage',
  BANNER: 'mobileBanner',
  OFFER: 'offerImage',
} as const;
export type ImageType = (typeof imageTypes)[keyof typeof imageTypes];
