import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { logError } from '../../../core/logging';
import { messageOf } from '../../../core/outsideData';
import { ApplicationNavigationService } from '../../../navigation/ApplicationNavigationService';
import { freeFromChoice } from '../../../navigation/backRules';
import { RouteNames } from '../../../navigation/routeNames';
import { alert } from '../../../platform/alert';
import { useNativeDriver } from '../../../platform/animation';
import { dismissKeyboard } from '../../../platform/keyboard';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { showErrorMessage } from '../../../theme/flashMessages';
import { Theme } from '../../../theme/Theme';
import { RaisedButton } from '../../../ui/buttons/RaisedButton';
import type { AddressEditForm, MapAddressForm } from '../../types';
import { MapService } from '../MapService';
import { getMapStreetForm } from '../mapStreetForm';
import { CONFIRMATION_HEIGHT } from '../page/MapView';
import { addressStatus, type MapPickedAddress } from '../types';
import type { MapControlsProps } from './MapControls';
import { isComplete } from './pickedAddress';
import { findHouse, makeAddress, type PickedPlace } from './thunks';

/** Confirms the place under the marker, and asks for what the map doesn't know of it. */
export function MapControlBottomButton({
  navigation,
  saveForm,
  addressEdit,
  onClose,
  onSuggestAddressPress,
}: Omit<MapControlsProps, 'onLocationPress'>) {
  const dispatch = useAppDispatch();
  const maps = useAppSelector((state) => state.maps);
  const [isChecking, setIsChecking] = useState(false);
  /** What the guest has said of his address last. */
  const details = useRef<Partial<AddressEditForm> | undefined>(addressEdit?.address.toEditForm());
  const detailsPoint = useRef(addressEdit?.address.getCoords());
  /** What stands under the marker now; nothing once the map is closed. */
  const current = useRef<MapPickedAddress>(null);
  useEffect(() => {
    current.current = maps.isAddressPending ? null : maps.address;
    return () => {
      current.current = null;
    };
  }, [maps.address, maps.isAddressPending]);

  const { address: words, basic } = Theme.dictionary;
  const { getAddressStatus } = new MapService();
  const report = (error: unknown) => {
    logError('create map address error', messageOf(error));
    showErrorMessage(words.savingError);
    freeFromChoice();
  };

  /** The geocoder may know the house that the map doesn't. False while the guest has to look whether it is his. */
  const isHouseConfirmed = async (form: MapAddressForm, place: MapPickedAddress) => {
    setIsChecking(true);
    const house = await dispatch(findHouse(form, place)).finally(() => setIsChecking(false));
    // The guest has gone on meanwhile.
    if (current.current !== place) return false;
    if (!house || String(house) === String(place.coords)) return true;
    onSuggestAddressPress(house);
    // What the guest has typed is of that place now.
    detailsPoint.current = house;
    dismissKeyboard();
    alert(words.found, words.checkRequired);
    return false;
  };

  const save = async (form: MapAddressForm, place: PickedPlace) => {
    details.current = form;
    detailsPoint.current = place.address.coords;
    const isHouseKnown = getAddressStatus(place.address) !== addressStatus.WITHOUT_HOUSE;
    try {
      if (!isHouseKnown && !(await isHouseConfirmed(form, place.address))) return;
    } catch (error) {
      // The map stays, and with it what the guest has typed: the next press tries again.
      if (current.current === place.address) report(error);
      return;
    }
    try {
      const address = dispatch(makeAddress(form, place));
      if (addressEdit) addressEdit.method(addressEdit.address, address);
      else saveForm?.(address);
    } catch (error) {
      report(error);
    }
    onClose();
  };

  const openForm = (place: PickedPlace) => {
    const isSamePlace = String(place.address.coords) === String(detailsPoint.current);
    new ApplicationNavigationService(navigation).navigate(RouteNames.MAP_ADDRESS_FORM_SCREEN, {
      address: getMapStreetForm(place.address, details.current),
      typedHouse: isSamePlace ? details.current?.house : undefined,
      saveForm: (form) => {
        save(form, place);
      },
    });
  };
  const press = () => {
    const { address, mapCity, mapDistrict } = maps;
    const status = getAddressStatus(address);
    if (!address || status === addressStatus.INVALID) {
      alert(basic.error, words.invalid);
      return;
    }
    const place = { address, mapCity, mapDistrict };
    if (status === addressStatus.VALID) {
      openForm(place);
      return;
    }
    alert(words.notOnTheMap, words.notOnTheMapPrompt, [
      { text: words.specifyManually, onPress: () => openForm(place) },
      { text: basic.cancel, style: 'cancel' },
    ]);
  };

  const [shift] = useState(() => new Animated.Value(150));
  useEffect(() => {
    const entrance = Animated.spring(shift, { toValue: 0, delay: 1000, useNativeDriver });
    entrance.start();
    return () => entrance.stop();
  }, [shift]);

  return (
    <Animated.View style={[styles.bar, { transform: [{ translateY: shift }] }]}>
      <RaisedButton
        label={basic.nextStep}
        onPress={press}
        disabled={!isComplete(maps)}
        loading={isChecking}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { height: CONFIRMATION_HEIGHT, justifyContent: 'center', paddingHorizontal: Theme.sizes.padding },
});
