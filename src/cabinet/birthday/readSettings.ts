import { asRecord, flag, number, text, type UnknownRecord } from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import { optionalEntries } from '../../core/server/answer';
import { cleanString } from '../../core/text';
import type { BirthdayPresent, BirthdayPresentsSettings } from './types';

/**
 * The time in ms at which the device's clock shows what the server has written in seconds, as if it were UTC. By then
 * the device may have gone to summer time, or back.
 */
function byDeviceClock(sent: unknown): number | null {
  const seconds = number(sent);
  if (seconds === undefined) return null;
  const written = new Date(seconds * 1000);
  const midnight = new Date(written.getUTCFullYear(), written.getUTCMonth(), written.getUTCDate());
  return midnight.setHours(written.getUTCHours(), written.getUTCMinutes(), written.getUTCSeconds());
}

export function readSettings(sent: UnknownRecord): BirthdayPresentsSettings {
  const Enabled = flag(sent.Enabled);
  const CanOrderFrom = Enabled === false ? null : byDeviceClock(sent.CanOrderFrom);
  return {
    Enabled,
    BirthdayGiftIsEnabled: flag(sent.BirthdayGiftIsEnabled),
    ClientDataFilled: flag(sent.ClientDataFilled),
    DailyLimitReached: flag(sent.DailyLimitReached),
    AnnualLimitReached: flag(sent.AnnualLimitReached),
    InBirthdayPeriod: flag(sent.InBirthdayPeriod),
    CanOrderGiftFrom: number(sent.CanOrderGiftFrom),
    CanOrderGiftTo: number(sent.CanOrderGiftTo),
    CanOrderFrom,
    CanOrderTo: Enabled === false ? null : byDeviceClock(sent.CanOrderTo),
    CanOrderNow:
      Enabled === false ? flag(sent.CanOrderNow) : CanOrderFrom !== null && CanOrderFrom < Date.now(),
    Presents: optionalEntries('birthday presents', sent.Presents, readPresent),
  };
}

function readPresent({ ProductID, Product: product }: UnknownRecord): BirthdayPresent | undefined {
  const id = text(ProductID);
  if (!id) return undefined;
  const { ID, Name, Description, SmallImageURL } = asRecord(product);
  return {
    ProductID: id,
    Product: {
      ID: text(ID) || id,
      Name: text(Name),
      Description: cleanString(Description) ?? '',
      SmallImageURL: readImage(SmallImageURL),
    },
  };
}
