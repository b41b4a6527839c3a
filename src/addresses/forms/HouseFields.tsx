import { type Ref, useRef } from 'react';
import { View } from 'react-native';
import { dismissKeyboard } from '../../platform/keyboard';
import { Theme } from '../../theme/Theme';
import { TextField, type TextFieldHandle } from '../../ui/text/TextField';
import type { FieldPlace } from './AddressFormPage';
import { deliveryAddressFormStyles as form } from './deliveryAddressFormStyles';
import { keyboardType } from './houseKeyboard';
import { isHidden, isRequired } from './placeDetails';

interface HouseFieldsProps {
  /** Of the first field. */
  ref?: Ref<TextFieldHandle>;
  house: string;
  onHouseChange: (house: string) => void;
  corpus: string;
  onCorpusChange: (corpus: string) => void;
  place: FieldPlace;
  disabled?: boolean;
  /** The map knows the house. */
  isHouseFixed?: boolean;
}

/** The number of a house, and of its corpus where the restaurant asks for it. */
export function HouseFields({
  ref,
  house,
  onHouseChange,
  corpus,
  onCorpusChange,
  place,
  disabled,
  isHouseFixed,
}: HouseFieldsProps) {
  const corpusField = useRef<TextFieldHandle>(null);
  const hasCorpus = !isHidden('corpus');
  const { address } = Theme.dictionary;
  return (
    <View style={form.row}>
      <TextField
        {...place}
        ref={ref}
        label={address.house}
        value={house}
        onChangeText={onHouseChange}
        required
        readOnly={isHouseFixed}
        disabled={disabled}
        maxLength={10}
        keyboardType={keyboardType}
        returnKeyType="next"
        onSubmitEditing={() => (hasCorpus ? corpusField.current?.focus() : dismissKeyboard())}
        style={form.field}
      />
      {hasCorpus && (
        <TextField
          {...place}
          ref={corpusField}
          label={address.corpus}
          value={corpus}
          onChangeText={onCorpusChange}
          required={isRequired('corpus')}
          disabled={disabled}
          maxLength={6}
          keyboardType={keyboardType}
          returnKeyType="done"
          onSubmitEditing={dismissKeyboard}
          style={form.field}
        />
      )}
    </View>
  );
}
