import { useRef } from 'react';
import { View } from 'react-native';
import { dismissKeyboard } from '../../platform/keyboard';
import { Theme } from '../../theme/Theme';
import { TextField, type TextFieldHandle } from '../../ui/text/TextField';
import { DeliveryAddressType } from '../types';
import type { FieldPlace } from './AddressFormPage';
import { deliveryAddressFormStyles as form } from './deliveryAddressFormStyles';
import { keyboardType } from './houseKeyboard';
import { flatFieldsOf, type PlaceDetails } from './placeDetails';

interface FlatFieldsProps {
  details: PlaceDetails;
  onChange: (change: Partial<PlaceDetails>) => void;
  /** Of the first field, unless the place is an organisation. */
  flatLabel: string;
  place: FieldPlace;
}

const longest = { apartment: 10, doorway: 2, floor: 2, intercom: 10 };

/** The way from the door of the house to the guest. */
export function FlatFields({ details, onChange, flatLabel, place }: FlatFieldsProps) {
  const inputs = useRef<(TextFieldHandle | null)[]>([]);
  const { address } = Theme.dictionary;
  const isOffice = details.type === DeliveryAddressType.Org;
  const apartment = isOffice ? `${address.office} / ${address.cabinet}` : flatLabel;

  const fields = flatFieldsOf(details).map(({ name, ...field }, index, { length }) => (
    <TextField
      key={name}
      {...place}
      {...field}
      ref={(input) => {
        inputs.current[index] = input;
      }}
      label={name === 'apartment' ? apartment : address[name]}
      onChangeText={(text) => onChange({ [isOffice && name === 'apartment' ? 'office' : name]: text })}
      maxLength={longest[name]}
      keyboardType={keyboardType}
      returnKeyType={index + 1 < length ? 'next' : 'done'}
      onSubmitEditing={() => (index + 1 < length ? inputs.current[index + 1]?.focus() : dismissKeyboard())}
      style={form.field}
    />
  ));
  return [fields.slice(0, 2), fields.slice(2)].map(
    (row) =>
      row[0] && (
        <View key={row[0].key} style={form.row}>
          {row}
        </View>
      ),
  );
}
