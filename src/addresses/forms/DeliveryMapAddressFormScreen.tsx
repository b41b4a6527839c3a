import { useState } from 'react';
import type { ScreenProps } from '../../navigation/routeParams';
import { Theme } from '../../theme/Theme';
import { TextField } from '../../ui/text/TextField';
import { AddressFormPage } from './AddressFormPage';
import { DeliveryAddressTypeSelect } from './DeliveryAddressTypeSelect';
import { FlatFields } from './FlatFields';
import { HouseFields } from './HouseFields';
import { answerOf, detailsOf, isComplete, isHouseComplete, isTypeAsked } from './placeDetails';

/** The guest says of a place on the map what the map doesn't know. */
export function DeliveryMapAddressFormScreen({ navigation, route }: ScreenProps<'MAP_ADDRESS_FORM_SCREEN'>) {
  const { address, typedHouse = '', saveForm } = route.params;
  const [house, setHouse] = useState(address.house ?? typedHouse);
  const [corpus, setCorpus] = useState(address.corpus);
  const [details, setDetails] = useState(() => detailsOf(address));

  const { address: words } = Theme.dictionary;
  return (
    <AddressFormPage
      title={words.deliveryAddress}
      onClose={navigation.goBack}
      canSave={isHouseComplete(house, corpus) && isComplete(details)}
      onSave={() => saveForm({ house, corpus, orderDeliveryType: details.type, ...answerOf(details) })}
    >
      {(place) => (
        <>
          <TextField label={words.street} value={address.street} readOnly />
          <HouseFields
            house={house}
            onHouseChange={setHouse}
            corpus={corpus}
            onCorpusChange={setCorpus}
            place={place}
            isHouseFixed={Boolean(address.house)}
          />
          {isTypeAsked() && (
            <DeliveryAddressTypeSelect
              type={details.type}
              onTypeChange={(type) => setDetails({ ...details, type })}
            />
          )}
          <FlatFields
            details={details}
            onChange={(change) => setDetails({ ...details, ...change })}
            flatLabel={words.apartment}
            place={place}
          />
        </>
      )}
    </AddressFormPage>
  );
}
