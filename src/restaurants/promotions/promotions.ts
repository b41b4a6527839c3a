/*
 * Turns the server's list of promotions into typed records, filling in defaults for absent fields
 * and building picture addresses. Each entry is read by `readPromotion`, with one image service
 * shared by the whole list. The result holds every readable promotion, running or not; choosing
 * those that run is left to `getActiveActions`.
 */
import { ImageService } from '../../core/ImageService';
import { flag, isRecord, number, text, type UnknownRecord } from '../../core/outsideData';
import type { ImageSource } from '../../core/pictures';
import { entries, optionalEntries } from '../../core/server/answer';
import type { Activity, PromoAction } from './types';

/** The restaurant's promotions, with addresses for their pictures. Throws when there is no list. */
export function readPromotions(answer: unknown): readonly PromoAction[] {
  // Made anew, since the width of banners follows the window.
  const images = new ImageService();
  return entries('promotions', answer, (sent) => readPromotion(sent, images));
}

function readPromotion(sent: UnknownRecord, images: ImageService): PromoAction | undefined {
  const ID = text(sent.ID);
  // A promotion can't be told apart without an ID, so it isn't read further.
  if (!ID) return undefined;
  // The record is preferred to the bare path, since it can name the server that holds the file.
  const picture = image(sent.ImageSmallEventInfo) ?? image(sent.ImageSmallEvent);
  // Without dates both become 0: the promotion has begun, and is over unless it is perpetual.
  // `Active` is left out when it isn't a record, and then the promotion never runs.
  return {
    ID,
    Title: text(sent.Title),
    Teaser: text(sent.Teaser),
    Description: text(sent.Description),
    DescriptionMobile: text(sent.DescriptionMobile),
    Weight: number(sent.Weight) ?? 0,
    IsShownAtMain: flag(sent.IsShownAtMain) ?? false,
    EnableShowActionOnlyAsBanner: flag(sent.EnableShowActionOnlyAsBanner) ?? false,
    Tags: optionalEntries('tags', sent.Tags, ({ LabelKey }) => ({ LabelKey: text(LabelKey) })),
    ...(isRecord(sent.Active) && { Active: readActivity(sent.Active) }),
    DateBegin: number(sent.DateBegin) ?? 0,
    DateEnd: number(sent.DateEnd) ?? 0,
    Perpetual: flag(sent.Perpetual) ?? false,
    ImageSmallEventOrigin: images.getBaseLink(picture),
    ImageSmallEventCrop: images.getBannerImage(picture),
    ImageMobileBanner: images.getBannerImage(
      image(sent.ImageMobileBannerInfo) ?? image(sent.ImageMobileBanner),
    ),
  };
}

/**
 * An absent `Enable` becomes 0, which is `Disabled`. An empty schedule has no weekday on, so hours
 * never match.
 */
const readActivity = (sent: UnknownRecord): Activity => ({
  Enable: number(sent.Enable) ?? 0,
  BeginTime: number(sent.BeginTime) ?? 0,
  EndTime: number(sent.EndTime) ?? 0,
  Schedule: Array.isArray(sent.Schedule) ? sent.Schedule.map(Boolean) : [],
});

/** A record with the server that holds the file, or the bare path. */
function image(sent: unknown): ImageSource | undefined {
  // An empty path becomes undefined, so that `??` moves on to the other field.
  if (typeof sent === 'string') return sent || undefined;
  return isRecord(sent) && text(sent.Path)
    ? { Path: text(sent.Path), Domain: text(sent.Domain) || undefined }
    : undefined;
}
