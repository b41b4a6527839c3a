import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useAppDispatch } from '../../../store/hooks';
import type { MapPoint } from '../../types';
import { toggleSearch } from '../actions';
import { AddressView } from './AddressView';
import { MapControlBottomButton } from './MapControlBottomButton';
import { MapControlRightButtons } from './MapControlRightButtons';
import { SearchModal } from './SearchModal';

export interface MapControlsProps
  extends Pick<ScreenProps<'Maps'>, 'navigation'>,
    Pick<ScreenProps<'Maps'>['route']['params'], 'saveForm' | 'addressEdit'> {
  /** Leaves the map. */
  onClose: () => void;
  onLocationPress: () => void;
  /** Takes the map to a place that was found for a text. */
  onSuggestAddressPress: (point: MapPoint) => void;
}

/** Everything that lies over the map. Between the controls the map itself is touched. */
export function MapControls({ onLocationPress, ...confirmation }: MapControlsProps) {
  const dispatch = useAppDispatch();
  const openSearch = () => dispatch(toggleSearch(true));
  return (
    <View style={styles.layer}>
      <AddressView onPress={openSearch} />
      <View style={styles.lower}>
        <MapControlRightButtons onLocationPress={onLocationPress} onSearchPress={openSearch} />
        <MapControlBottomButton {...confirmation} />
      </View>
      <SearchModal onSuggestAddressPress={confirmation.onSuggestAddressPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', pointerEvents: 'box-none' },
  lower: { pointerEvents: 'box-none' },
});
