import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import type { ScreenProps } from '../../navigation/routeParams';
import { addressFormCitiesInfoSelector } from '../../restaurants/forms/addressFormCities';
import { useAppSelector } from '../../store/hooks';
import { shouldSelectStreetSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { SelectTextField } from '../../ui/text/SelectTextField';
import type { TextFieldHandle } from '../../ui/text/TextField';
import { addressInactiveCodes } from '../types';
import { AddressFormPage } from './AddressFormPage';
import { DeliveryAddressStreetSelect } from './DeliveryAddressStreetSelect';
import { DeliveryAddressTypeSelect } from './DeliveryAddressTypeSelect';
import { FlatFields } from './FlatFields';
import { HouseFields } from './HouseFields';
import { answerOf, detailsOf, isComplete, isHouse, isHouseComplete, isTypeAsked } from './placeDetails';
import { SHORTEST_STREET } from './useStreetSuggestions';

/** Of a private house. */
const noFlat = { apartment: '', doorway: '', floor: '', intercom: '' };

/** The guest types an address. */
export function DeliveryAddressFormScreen({ navigation, route }: ScreenProps<'ADDRESS_FORM_SCREEN'>) {
  const { address, saveForm } = route.params;
  const { cities, districts } = useAppSelector(addressFormCitiesInfoSelector);
  const mustPickStreet = useAppSelector(shouldSelectStreetSelector);
  const [usesMaps] = useState(() => AppConfigService.getInstance().isUseMaps());

  const [cityId, setCityId] = useState(address?.cityId);
  const [districtId, setDistrictId] = useState(address?.districtId);
  // What there is no choice of is chosen. What was chosen in another city counts no more.
  const city = cities.length === 1 ? cities[0] : cities.find(({ key }) => key === cityId);
  const cityDistricts = (city && districts[city.key]) ?? [];
  const district =
    cityDistricts.length === 1 ? cityDistricts[0] : cityDistricts.find(({ key }) => key === districtId);

  const [street, setStreet] = useState(address?.street ?? '');
  const [pickedStreet, setPickedStreet] = useState(
    address?.inactiveCode === addressInactiveCodes.STREET_ID_NOT_FOUND
      ? undefined
      : address && { name: address.street, cityId: address.cityId },
  );
  // Keyboards add a blank to a word.
  const streetName = street.trim();
  const isStreetPicked = pickedStreet?.name === streetName && pickedStreet.cityId === city?.key;
  const isStreetValid = streetName.length >= SHORTEST_STREET && (!mustPickStreet || isStreetPicked);

  const [house, setHouse] = useState(address?.house ?? '');
  const [corpus, setCorpus] = useState(address?.corpus ?? '');
  const [details, setDetails] = useState(() => detailsOf(address));
  const houseField = useRef<TextFieldHandle>(null);

  const { address: words, addressErrors } = Theme.dictionary;
  const save = () => {
    if (!city || !district) throw new Error('The restaurant has no such city or district any more');
    saveForm({
      city: { id: city.key, value: city.value },
      cityId: city.key,
      district: { id: district.key, value: district.value },
      street,
      house,
      corpus,
      orderDeliveryType: details.type,
      ...(isHouse(details) ? noFlat : answerOf(details)),
    });
  };
  return (
    <AddressFormPage
      title={words.deliveryAddress}
      onClose={navigation.goBack}
      canSave={isStreetValid && isHouseComplete(house, corpus) && isComplete(details)}
      onSave={save}
    >
      {(place) => (
        <>
          {cities.length > 1 && (
            <SelectTextField
              label={AppConfigService.getInstance().customCityFormName || words.chooseCity}
              required
              selectItems={cities}
              selectedItem={city}
              onItemSelect={({ key }) => setCityId(key)}
            />
          )}
          {cityDistricts.length > 1 && (
            <SelectTextField
              label={words.chooseDistrict}
              required
              selectItems={cityDistricts}
              selectedItem={district}
              onItemSelect={({ key }) => setDistrictId(key)}
            />
          )}
          {(city || cities.length === 0) && cityDistricts.length === 0 && (
            <Text role="alert" style={Theme.fonts.error}>
              {addressErrors.areaInactive}
            </Text>
          )}
          <DeliveryAddressStreetSelect
            value={street}
            onChangeText={setStreet}
            isPicked={isStreetPicked}
            onPick={(name) => {
              setStreet(name);
              setPickedStreet({ name, cityId: city?.key });
            }}
            district={district}
            readOnly={usesMaps}
            place={place}
            onSubmitEditing={() => houseField.current?.focus()}
          />
          <HouseFields
            ref={houseField}
            house={house}
            onHouseChange={setHouse}
            corpus={corpus}
            onCorpusChange={setCorpus}
            place={place}
            disabled={!district}
          />
          {isTypeAsked() && (
            <DeliveryAddressTypeSelect
              type={details.type}
              onTypeChange={(type) => setDetails({ ...details, type })}
              disabled={!district}
            />
          )}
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
