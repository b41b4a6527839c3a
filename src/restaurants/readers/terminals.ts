import { flag, isRecord, number, text, type UnknownRecord } from '../../core/outsideData';
import { entries } from '../../core/server/answer';
import type { Terminal } from '../types';

/** The points where orders are cooked. Throws when there is no list. */
export const readTerminals = (answer: unknown): readonly Terminal[] =>
  entries('terminals', answer, readTerminal);

function readTerminal(sent: UnknownRecord): Terminal | undefined {
  const ID = text(sent.ID);
  if (!ID) return undefined;
  return {
    ID,
    Name: text(sent.Name),
    Address: text(sent.Address),
    City: text(sent.City),
    Active: flag(sent.Active),
    CanOrderSelfService: flag(sent.CanOrderSelfService),
    IsTemporarilyNonActive: flag(sent.IsTemporarilyNonActive),
    TemporarilyUnavailableForDelivery: flag(sent.TemporarilyUnavailableForDelivery),
    NotWorkingOnScheduleNow: flag(sent.NotWorkingOnScheduleNow),
    DepartmentID: text(sent.DepartmentID),
    RestaurantID: text(sent.RestaurantID),
    OrganizationID: text(sent.OrganizationID),
    ...(isRecord(sent.InHallSetting) && {
      InHallSetting: {
        ...sent.InHallSetting,
        HallTablesNumber: number(sent.InHallSetting.HallTablesNumber) ?? 0,
      },
    }),
    SelfServiceSetting: sent.SelfServiceSetting,
    DeliverySetting: sent.DeliverySetting,
    PayTypeSort: sent.PayTypeSort,
  };
}
