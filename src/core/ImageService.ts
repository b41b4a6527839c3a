import { Image, PixelRatio } from 'react-native';
import { ClientSettings } from '../../client/settings';
import { windowSize } from '../platform/screenSize';
import { AppConfigService } from './AppConfigService';
import { punycode } from './domain';
import { preloadImages } from './imageCache';
import { type ImageRef, type ImageSource, PICTURE_FILE } from './pictures';
import { ConfigurationProvider } from './server/ConfigurationProvider';

type Reference = ImageSource | null | undefined;

const UPLOAD = '/upload/';
const SCALED = `${UPLOAD}scale`;

/** The server's number for the one way of scaling that we ask for. */
const SCALE_TYPE = 2;

/** Most are paths, and a menu has thousands of them: those are told by their first letter. */
const hasScheme = (address: string) => !address.startsWith('/') && /^https?:\/\//i.test(address);

/** The folder under which the server gives an uploaded file at that size, in pixels. */
const scaleFolder = (width: number, height: number) =>
  `${UPLOAD}scale/${Math.round(width)}/${Math.round(height)}/${SCALE_TYPE}/`;

/** Addresses for the pictures that server records name. A record without a picture gives an empty address. */
export class UrlImageService {
  private readonly base: string;

  constructor(
    baseDomain: string,
    private readonly baseProtocol: string,
  ) {
    this.base = `${baseProtocol}://${baseDomain}`;
  }

  getUrl(reference: Reference): string {
    if (!reference) return '';
    const { Domain, Path }: ImageRef = typeof reference === 'string' ? { Path: reference } : reference;
    const base = Domain || this.base;
    const path = Path && Path !== '//' ? Path : '';
    return hasScheme(path) || path.includes(base) ? path : this.hostOf(reference) + path;
  }

  private hostOf(reference: Reference): string {
    const base = (typeof reference === 'object' && reference?.Domain) || this.base;
    return hasScheme(base) ? base : `${this.baseProtocol}://${base}`;
  }

  getScaleUrl(reference: Reference, width: number, height: number): string {
    const path = typeof reference === 'string' ? reference : reference?.Path;
    // Nearly all. A menu names thousands of them, and only what is drawn needs its parts joined.
    if (path?.startsWith(UPLOAD) && !path.startsWith(SCALED)) {
      return this.hostOf(reference) + scaleFolder(width, height) + path.slice(UPLOAD.length);
    }
    const url = this.getUrl(reference);
    // Files outside the uploads come in a few fixed sizes.
    if (!url.includes(UPLOAD)) return url.replace('-normal', '-small');
    return url.includes(SCALED) ? url : url.replace(UPLOAD, scaleFolder(width, height));
  }

  getSmallImageUrl(reference: Reference): string {
    return this.getUrl(reference).replace('size-1', 'size-2');
  }
}

const WIDE = 9 / 16;
const CART_PRODUCT = 150;
const SQUARE = 700;
const RESTAURANT_PHOTO_HEIGHT = 200;
const MODIFIER = 70;

const windowWidth = () => windowSize().width;

/**
 * Asks the server for each picture at the size at which it is shown. Sizes are in pixels of the screen and hold for
 * the life of the object, so make a new one where the window or the configured quality may have changed.
 */
export class ImageService {
  private static instance: ImageService | undefined;

  private readonly urls: UrlImageService;

  readonly productImageWidth: number;
  readonly productImageHeight: number;
  readonly smallProductImageWidth: number;
  readonly smallProductImageHeight: number;
  readonly categoryImageSize: number;
  readonly constructorBigImage: number;
  readonly constructorModifierSize: number;
  readonly bannerWidth: number;

  constructor() {
    const { domain, protocol } = ConfigurationProvider.getInstance().serverConfig;
    this.urls = new UrlImageService(domain, protocol);

    const quality = AppConfigService.getInstance().imageQuality || 1;
    const width = PixelRatio.getPixelSizeForLayoutSize(windowWidth()) * quality;
    this.productImageWidth = width;
    this.productImageHeight = width * WIDE;
    this.smallProductImageWidth = width / 4;
    this.smallProductImageHeight = (width * WIDE) / 4;
    this.categoryImageSize = ClientSettings.design.templates.groupList === 2 ? width / 2 : width / 3;
    this.constructorBigImage = width * 0.8;
    this.constructorModifierSize = width / 3;
    this.bannerWidth = width;
  }

  static getInstance(): ImageService {
    ImageService.instance ??= new ImageService();
    return ImageService.instance;
  }

  static preloadImages(urls: readonly string[]): void {
    preloadImages(urls);
  }

  /** Tells the callback how high the picture is when it is drawn that wide. */
  static async getImageHeight(
    url: string,
    width: number,
    callback?: (height: number) => void,
  ): Promise<void> {
    if (!callback) throw new Error('getImageSize callback is required');
    const size = await remoteSize(url);
    callback(Math.round((size.height * width) / size.width));
  }

  getImageHeight(url: string): Promise<{ width: number; height: number }> {
    return remoteSize(url);
  }

  getCategoryImage(image: Reference): string {
    return this.urls.getScaleUrl(image, this.categoryImageSize, this.categoryImageSize);
  }

  getProductImage(image: Reference): string {
    return AppConfigService.getInstance().useSmallImageForProduct
      ? this.urls.getSmallImageUrl(image)
      : this.urls.getScaleUrl(image, this.productImageWidth / 2, this.productImageHeight / 2);
  }

  getSmallProductImage(image: Reference): string {
    return this.urls.getScaleUrl(image, this.smallProductImageWidth, this.smallProductImageHeight);
  }

  getCartProductImage(image: Reference): string {
    return this.urls.getScaleUrl(image, CART_PRODUCT, CART_PRODUCT);
  }

  getOfferImage(image: Reference, width: number, height: number): string {
    return this.urls.getScaleUrl(image, width, height);
  }

  getBannerImage(image: Reference): string {
    return this.urls.getScaleUrl(image, this.bannerWidth, this.bannerWidth * WIDE);
  }

  getConstructorModifierUrl(image: Reference): string {
    return this.urls.getScaleUrl(image, this.constructorModifierSize, this.constructorModifierSize);
  }

  /** An empty record, not an address, where there is no picture. */
  getSquareImage(image: Reference): string | Record<string, never> {
    return image ? this.urls.getScaleUrl(image, SQUARE, SQUARE) : {};
  }

  getRestaurantPhotoUrl(image: Reference): string {
    return this.urls.getScaleUrl(image, windowWidth(), RESTAURANT_PHOTO_HEIGHT);
  }

  getConstructorImage(image: ImageRef): string {
    return link(image.Domain, image.Path, this.constructorBigImage);
  }

  /** The picture as it was uploaded; null where there is none. */
  getBaseLink(image: Reference): string | null {
    if (typeof image === 'string') return link(undefined, image);
    return image?.Domain && image.Path ? link(image.Domain, image.Path) : null;
  }

  /** Nothing for a modifier whose reference names no picture file. */
  getModifierImageUrl(image: ImageRef | null | undefined): string {
    return PICTURE_FILE.test(image?.Path ?? '') ? this.urls.getScaleUrl(image, MODIFIER, MODIFIER) : '';
  }
}

/** An address that works for hosts with Cyrillic letters too; scaled to a square where a size is given. */
function link(domain: string | undefined, path: string | undefined, size?: number): string {
  if (!path) return '';
  if (hasScheme(path)) return path;
  const config = ConfigurationProvider.getInstance().serverConfig;
  const host = punycode(domain || config.domain);
  const scheme = hasScheme(host) ? '' : `${config.protocol}://`;
  const file = size && path.startsWith(UPLOAD) ? scaleFolder(size, size) + path.slice(UPLOAD.length) : path;
  return scheme + host + file;
}

const remoteSize = (url: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) => {
    Image.getSize(url, (width, height) => resolve({ width, height }), reject);
  });
