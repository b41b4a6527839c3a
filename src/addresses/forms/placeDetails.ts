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
  const isOffice = known.orderDeliveryType === Org;
  return {
    type: known.orderDeliveryType ?? Unset,
    apartment: isOffice ? '' : apartment,
    office: isOffice ? office || apartment : office,
    doorway,
    floor,
    intercom,
  };
}

/** The guest is asked what kind of place it is. */
export const isTypeAsked = (): boolean => Injector.get(ViewSettingsService).orderDeliveryTypeEnable ?? false;

export const hasFlat = (type: number): boolean => !isTypeAsked() || type === Flat || type === Org;

/** The text that stands in the field of flat and office. */
export const flatOf = ({ type, apartment, office }: PlaceDetails): string =>
  type === Org ? office : apartment;

/** Whether they are enough for a courier. */
export const isComplete = ({ type, apartment }: PlaceDetails): boolean =>
  (!isTypeAsked() || type !== Unset) && (type !== Flat || apartment !== '');

/** As they are sent on, whatever kind of place it is. */
export function answerOf(details: PlaceDetails) {
  const { doorway, floor, intercom } = details;
  return { apartment: flatOf(details), doorway, floor, intercom };
}

export const isHouse = ({ type }: PlaceDetails): boolean => type === House;
