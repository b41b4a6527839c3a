import { flag, isRecord, number, text, type UnknownRecord } from '../../core/outsideData';
import { entries, optionalEntries } from '../../core/server/answer';
import type { DeliveryAndPay, DeliveryArea, GlobalMessage, RestaurantContact } from '../types';

/** What the restaurant offers, and how it can be paid. */
export function readDeliveryAndPay(answer: unknown): DeliveryAndPay | undefined {
  if (!isRecord(answer)) return undefined;
  return {
    EnableDeliveryCourier: flag(answer.EnableDeliveryCourier),
    EnableSelfService: flag(answer.EnableSelfService),
    EnableInHall: flag(answer.EnableInHall),
    EnableCashCourier: flag(answer.EnableCashCourier),
    EnablePayCardCourier: flag(answer.EnablePayCardCourier),
    EnablePayCardOnline: flag(answer.EnablePayCardOnline),
    DeliveryFree: flag(answer.DeliveryFree),
    DeliveryAreas: optionalEntries('delivery areas', answer.DeliveryAreas, readArea),
  };
}

const readArea = (sent: UnknownRecord): DeliveryArea => ({
  ID: text(sent.ID),
  Name: text(sent.Name),
  Active: flag(sent.Active),
  SortWeight: number(sent.SortWeight) ?? 0,
  Color: text(sent.Color),
  CitiesInclude: text(sent.CitiesInclude),
  MinDeliveryPrice:
    typeof sent.MinDeliveryPrice === 'number' ? sent.MinDeliveryPrice : text(sent.MinDeliveryPrice),
});

/** By position in the server's list, or by the keys of its record. Throws when there is neither. */
export function readContacts(answer: unknown): Readonly<Record<string, RestaurantContact>> {
  const sent = isRecord(answer) ? answer.Contacts : undefined;
  if (!isRecord(sent)) return Object.fromEntries(Object.entries(entries('contacts', sent, readContact)));
  const contacts = Object.entries(sent).filter((entry): entry is [string, UnknownRecord] =>
    isRecord(entry[1]),
  );
  return Object.fromEntries(contacts.map(([key, contact]) => [key, readContact(contact)]));
}

const readContact = (sent: UnknownRecord): RestaurantContact => ({
  ID: text(sent.ID),
  Name: text(sent.Name),
  Active: flag(sent.Active),
  Address: text(sent.Address),
  WorkTime: text(sent.WorkTime),
  ContactEmail: text(sent.ContactEmail),
  ContactPhone: text(sent.ContactPhone),
});

export const readGlobalMessage = (answer: unknown): GlobalMessage | undefined =>
  isRecord(answer)
    ? { isAllTerminalsDisabled: flag(answer.allTerminalsDisabled) ?? false, message: text(answer.message) }
    : undefined;
