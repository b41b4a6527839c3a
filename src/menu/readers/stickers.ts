import { isRecord, needed, number, records, text, type UnknownRecord } from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import { Sticker } from '../stickers/Sticker';
import type { StickerMap } from '../stickers/types';

/** The stickers in use. Of several with one tag the last one counts. Nothing without a list. */
export function readStickers(answer: unknown): StickerMap | null {
  if (!Array.isArray(answer)) return null;
  const stickers: Record<string, Sticker> = Object.create(null);
  for (const sent of records(answer, (one) => one)) {
    if (sent.Active !== true) continue;
    const sticker = readSticker(sent);
    stickers[sticker.getTagId()] = sticker;
  }
  return stickers;
}

function readSticker({ ID, Title, Weight, ShowPic, Image, Tag }: UnknownRecord): Sticker {
  const title = text(Title);
  const tag = needed(isRecord(Tag) ? Tag : undefined, 'Tag', title);
  return new Sticker({
    id: text(ID),
    title,
    weight: number(Weight) ?? 0,
    isShowImage: ShowPic === true,
    image: needed(readImage(Image), 'Image', title),
    tag: { name: text(tag.Name), id: text(tag.ID), title: text(tag.Title), parentId: text(tag.ParentID) },
  });
}
