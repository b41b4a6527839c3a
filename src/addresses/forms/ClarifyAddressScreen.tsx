import { useState } from 'react';
import { Text } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import type { ScreenProps } from '../../navigation/routeParams';
import { Theme } from '../../theme/Theme';
import { DeliveryAddressType } from '../types';
import { AddressFormPage } from './AddressFormPage';
import { DeliveryAddressTypeSelect } from './DeliveryAddressTypeSelect';
import { FlatFields } from './FlatFields';
import { answerOf, detailsOf, isComplete, isHouse, isTypeAsked } from './placeDetails';

/** Asks for the kind of an address that the order goes to. */
export function ClarifyAddressScreen({ navigation, route }: ScreenProps<'CLARIFY_ADDRESS_SCREEN'>) {
  const { address = 'Unknown address', onSave, ...known } = route.params;
  const [details, setDetails] = useState(() => ({ ...detailsOf(known), office: known.apartment ?? '' }));

  const { address: words } = Theme.dictionary;
  const isChosen = details.type !== DeliveryAddressType.Unset;
  return (
    <AddressFormPage
      title={words.clarifyAddress}
      titleStyle={Theme.fonts.bigTitle}
      onClose={navigation.goBack}
      canSave={isChosen && isComplete(details)}
      onSave={() => onSave({ orderDeliveryType: details.type, ...(!isHouse(details) && answerOf(details)) })}
    >
      {(place) => (
        <>
          <Text style={[Theme.fonts.title, { fontWeight: '500' }]}>{address}</Text>
          <DeliveryAddressTypeSelect
            type={details.type}
            onTypeChange={(type) => setDetails({ ...details, type })}
            typeSelectOnly
            warningMessage={
              AppConfigService.getInstance().clarifyAddressMessage || words.clarifyAddressMessage
            }
          />
          <FlatFields
            details={details}
            onChange={(change) => setDetails({ ...details, ...change })}
            flatLabel={isTypeAsked() ? words.apartmentOnly : words.apartment}
            place={place}
          />
        </>
      )}
    </AddressFormPage>
  );
}
