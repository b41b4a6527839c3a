import type { Address } from './Address';
import type { answerOf } from './forms/placeDetails';
import type { MapStreetForm } from './maps/mapStreetForm';
import type { AddressForm, MapAddressForm, MapPoint, StoredAddress } from './types';

/** What the guest says when his order's address lacks its kind. Of a private house only the kind. */
export interface ClarifiedAddress extends Partial<Pick<StoredAddress, AskedDetails>> {
  /** A `DeliveryAddressType`. */
  orderDeliveryType: number;
}

type AskedDetails = keyof ReturnType<typeof answerOf>;

declare module '../navigation/routeParams' {
  interface ScreenParams {
    /** Opened to add an address with `saveForm`, to change one with the other two. */
    Maps: {
      saveForm?: (address: Address) => void;
      addressEdit?: { address: Address; method: (before: Address, changed: Address) => void };
      /** Where the map goes as soon as it is drawn. */
      defaultCoords?: MapPoint | null;
    };
    /** Without an `address` the guest adds one. */
    ADDRESS_FORM_SCREEN: { address?: StoredAddress; saveForm: (form: AddressForm) => void };
    MAP_ADDRESS_FORM_SCREEN: {
      address: MapStreetForm;
      /** What the guest has typed before for a house that isn't on the map. */
      typedHouse?: string;
      saveForm: (form: MapAddressForm) => void;
    };
    /** With all that it asks for: what it doesn't know it answers empty. */
    CLARIFY_ADDRESS_SCREEN: Pick<StoredAddress, AskedDetails> & {
      /** In one line. */
      address?: string;
      onSave: (answer: ClarifiedAddress) => void;
    };
  }
}
