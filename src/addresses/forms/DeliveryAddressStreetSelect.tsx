import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { staysWithin } from '../../platform/focus';
import type { DistrictEntry } from '../../restaurants/forms/addressFormCities';
import { useAppSelector } from '../../store/hooks';
import { shouldSelectStreetSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import type { Suggestion } from '../../ui/text/SuggestTextField';
import { TextField, type TextFieldHandle } from '../../ui/text/TextField';
import type { FieldPlace } from './AddressFormPage';
import { SHORTEST_STREET, useStreetSuggestions } from './useStreetSuggestions';

interface DeliveryAddressStreetSelectProps {
  value: string;
  onChangeText: (text: string) => void;
  /** The text is a street of the server's list. */
  isPicked: boolean;
  onPick: (street: string) => void;
  district?: DistrictEntry;
  readOnly?: boolean;
  place: FieldPlace;
  onSubmitEditing: () => void;
}

/** The street, from the server's list where the restaurant has one. */
export function DeliveryAddressStreetSelect({
  value,
  onChangeText,
  isPicked,
  onPick,
  district,
  readOnly,
  place,
  onSubmitEditing,
}: DeliveryAddressStreetSelectProps) {
  const mustBePicked = useAppSelector(shouldSelectStreetSelector);
  const [isInside, setIsInside] = useState(false);
  const name = value.trim();
  const { streets, isLoading, failedText } = useStreetSuggestions(
    name,
    district,
    mustBePicked && isInside && !isPicked,
  );
  const field = useRef<TextFieldHandle>(null);
  const pick = ({ value: street }: Suggestion) => {
    onPick(street);
    // A keyboard's focus was on the suggestion, which goes.
    field.current?.focus();
  };

  const { address, warnings } = Theme.dictionary;
  const hasFailed = name !== '' && failedText === name;
  const mustStillBePicked = mustBePicked && name !== '' && !isPicked && !isInside && district !== undefined;
  const complaint = hasFailed
    ? warnings.networkRequestError
    : mustStillBePicked && address.streetMustBeSelected;
  return (
    <View
      onBlur={(event) => {
        if (!staysWithin(event)) setIsInside(false);
      }}
    >
      <TextField
        ref={field}
        label={address.street}
        value={value}
        onChangeText={onChangeText}
        required
        minLength={mustBePicked ? undefined : SHORTEST_STREET}
        maxLength={50}
        disabled={!district}
        readOnly={readOnly}
        focusPlaceholder={address.streetPlaceholder}
        suggests={streets}
        loading={isLoading}
        onSuggestPress={pick}
        rootRef={place.rootRef}
        onFocus={(y) => {
          setIsInside(true);
          place.onFocus(y);
        }}
        returnKeyType="next"
        onSubmitEditing={onSubmitEditing}
      />
      {complaint && (
        <Text role="alert" style={[Theme.fonts.error, { margin: Theme.sizes.smallPadding }]}>
          {complaint}
        </Text>
      )}
    </View>
  );
}
