import type { ImageRef } from '../../core/pictures';
import { pictureLink } from '../pictureLink';

interface StickerFields {
  id: string;
  title: string;
  /** Its place in a row: the lightest comes first. */
  weight: number;
  /** Shown on products. Otherwise it is only there to filter by. */
  isShowImage: boolean;
  image: ImageRef;
  tag: StickerTag;
}

/** What makes a product carry the sticker. */
export interface StickerTag {
  /** The key of the products' tags. */
  name: string;
  id: string;
  title: string;
  parentId: string;
}

/** A badge that all products of one tag carry. */
export class Sticker {
  constructor(private readonly fields: StickerFields) {}

  getTagId = (): string => this.fields.tag.name;
  getTag = (): StickerTag => this.fields.tag;
  getTitle = (): string => this.fields.title;
  getWeight = (): number => this.fields.weight;
  isShownOnProducts = (): boolean => this.fields.isShowImage;

  /** The picture's address. */
  getImage = (): string => pictureLink(this.fields.image);
}
