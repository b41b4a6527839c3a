import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { DeliveryAddressType } from '../types';

/** What the guest says of a place beyond its house. Flat and office are two texts in one field. */
export interface PlaceDetails {
  /** A `DeliveryAddressType`. */
  type: number;
  apartment: string;
  office: string;
  doorway: string;
  floor: string;
  intercom: string;
}

type Known = Partial<Omit<PlaceDetails, 'type'>> & { orderDeliveryType?: number };

const { Flat, House, Org, Unset } = DeliveryAddressType;

/** The details that a form begins with. Saved addresses keep the office of an organisation as their flat. */
export function detailsOf(known: Known = {}): PlaceDetails {
  const { apartment = '', office = '', doorway = '', floor = '', intercom = '' } = known;
  const { orderDeliveryType: type = Unset } = known;
  const isOffice = type === Org;
  return {
    // A form that doesn't ask for the kind has the fields of a flat, and whoever fills them in has one.
    type: type === House && !isTypeAsked() ? Unset : type,
    apartment: isOffice ? '' : apartment,
    office: isOffice ? office || apartment : office,
    doorway,
    floor,
    intercom,
  };
}

/** The guest is asked what kind of place it is. */
export const isTypeAsked = (): boolean => Injector.get(ViewSettingsService).orderDeliveryTypeEnable ?? false;

const hasFlat = (type: number): boolean => !isTypeAsked() || type === Flat || type === Org;

/** The text that stands in the field of flat and office. */
const flatOf = ({ type, apartment, office }: PlaceDetails): string => (type === Org ? office : apartment);

/** The way from the door of the house to the guest, in the order in which he is asked for it. */
const flatFields = ['apartment', 'doorway', 'floor', 'intercom'] as const;
type Field = (typeof flatFields)[number] | 'corpus';

/** Restaurants leave out what their couriers don't need. */
export const isHidden = (field: Field): boolean =>
  Injector.get(ViewSettingsService)[`${field}Hidden`] ?? false;

/** What is left out is never required. */
export const isRequired = (field: Field): boolean =>
  !isHidden(field) && (Injector.get(ViewSettingsService)[`${field}Required`] ?? false);

/** The fields that the restaurant shows for this kind of place. */
export const flatFieldsOf = (details: PlaceDetails) =>
  (hasFlat(details.type) ? flatFields : [])
    .filter((name) => !isHidden(name))
    .map((name) => ({
      name,
      value: name === 'apartment' ? flatOf(details) : details[name],
      required: isRequired(name) || (name === 'apartment' && details.type === Flat),
    }));

/** Whether they are enough for a courier. */
export const isComplete = (details: PlaceDetails): boolean =>
  (!isTypeAsked() || details.type !== Unset) &&
  flatFieldsOf(details).every(({ required, value }) => !required || isFilled(value));

/** Whether the same holds for the house. */
export const isHouseComplete = (house: string, corpus: string): boolean =>
  isFilled(house) && (!isRequired('corpus') || isFilled(corpus));

const isFilled = (text: string) => text.trim() !== '';

/** As they are sent on, whatever kind of place it is. */
export function answerOf(details: PlaceDetails): Record<(typeof flatFields)[number], string> {
  const { doorway, floor, intercom } = details;
  return { apartment: flatOf(details), doorway, floor, intercom };
}

export const isHouse = ({ type }: PlaceDetails): boolean => type === House;
