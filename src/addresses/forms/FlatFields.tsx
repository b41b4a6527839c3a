import { useRef } from 'react';
import { View } from 'react-native';
import { dismissKeyboard } from '../../platform/keyboard';
import { Theme } from '../../theme/Theme';
import { TextField, type TextFieldHandle } from '../../ui/text/TextField';
import { DeliveryAddressType } from '../types';
import type { FieldPlace } from './AddressFormPage';
import { deliveryAddressFormStyles as form } from './deliveryAddressFormStyles';
import { keyboardType } from './houseKeyboard';
import { flatOf, hasFlat, type PlaceDetails } from './placeDetails';

interface FlatFieldsProps {
  details: PlaceDetails;
  onChange: (change: Partial<PlaceDetails>) => void;
  /** Of the first field, unless the place is an organisation. */
  flatLabel: string;
  place: FieldPlace;
}

/** The way from the door of the house to the guest. */
export function FlatFields({ details, onChange, flatLabel, place }: FlatFieldsProps) {
  const doorway = useRef<TextFieldHandle>(null);
  const floor = useRef<TextFieldHandle>(null);
  const intercom = useRef<TextFieldHandle>(null);
  if (!hasFlat(details.type)) return null;

  const { address } = Theme.dictionary;
  const isOffice = details.type === DeliveryAddressType.Org;
  const common = { ...place, keyboardType, style: form.field };
  return (
    <>
      <View style={form.row}>
        <TextField
          {...common}
          label={isOffice ? `${address.office} / ${address.cabinet}` : flatLabel}
          value={flatOf(details)}
          onChangeText={(text) => onChange(isOffice ? { office: text } : { apartment: text })}
          required={details.type === DeliveryAddressType.Flat}
          maxLength={10}
          returnKeyType="next"
          onSubmitEditing={() => doorway.current?.focus()}
        />
        <TextField
          {...common}
          ref={doorway}
          label={address.doorway}
          value={details.doorway}
          onChangeText={(text) => onChange({ doorway: text })}
          maxLength={2}
          returnKeyType="next"
          onSubmitEditing={() => floor.current?.focus()}
        />
      </View>
      <View style={form.row}>
        <TextField
          {...common}
          ref={floor}
          label={address.floor}
          value={details.floor}
          onChangeText={(text) => onChange({ floor: text })}
          maxLength={2}
          returnKeyType="next"
          onSubmitEditing={() => intercom.current?.focus()}
        />
        <TextField
          {...common}
          ref={intercom}
          label={address.intercom}
          value={details.intercom}
          onChangeText={(text) => onChange({ intercom: text })}
          maxLength={10}
          returnKeyType="done"
          onSubmitEditing={dismissKeyboard}
        />
      </View>
    </>
  );
}
