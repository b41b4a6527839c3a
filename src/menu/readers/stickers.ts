import { isRecord, type UnknownRecord } from '../../core/outsideData';
import { entries, number, text } from '../../restaurants/readers/values';
import { Sticker } from '../stickers/Sticker';
import type { StickerMap } from '../stickers/types';
import { readImage } from './values';

/** The stickers in use. Of several with one tag the last one counts. Nothing without a list. */
export function readStickers(answer: unknown): StickerMap | null {
  if (!Array.isArray(answer)) return null;
  const active = answer.filter((sent) => isRecord(sent) && sent.Active === true);
  const stickers: Record<string, Sticker> = Object.create(null);
  for (const sticker of entries('stickers', active, readSticker)) stickers[sticker.getTagId()] = sticker;
  return stickers;
}

function readSticker({ ID, Title, Weight, ShowPic, Image, Tag }: UnknownRecord): Sticker | undefined {
  const image = readImage(Image);
  if (!image || !isRecord(Tag) || !text(Tag.Name)) return undefined;
  return new Sticker({
    id: text(ID),
    title: text(Title),
    weight: number(Weight) ?? 0,
    isShowImage: ShowPic === true,
    image,
    tag: { name: text(Tag.Name), id: text(Tag.ID), title: text(Tag.Title), parentId: text(Tag.ParentID) },
  });
}
