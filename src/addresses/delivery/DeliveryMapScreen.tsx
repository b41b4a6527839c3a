import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { AppConfigService } from '../../core/AppConfigService';
import { ContactsAndPayment } from '../../restaurants/contacts/ContactsAndPayment';
import { isLandscapeSelector, isOneStageCartSelector, organizationIdSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { DeliveryAreas } from './DeliveryAreas';
import { DeliveryMapView } from './DeliveryMapView';
import { isMapEmptySelector } from './selectors';

interface Props extends ApplicationScreenProps {
  isLandscape: boolean;
  isMapHidden?: boolean;
  isMapEmpty: boolean;
}

/** Of the screen's height, while the phone stands upright. */
const MAP_SHARE = 0.65;

class DeliveryMap extends ApplicationScreen<Props, { height?: number }> {
  /** Upright and lying, the map stays at the same place: drawn anew, it would be another page. */
  override renderScreen(): ReactNode {
    const { isLandscape, isMapHidden, isMapEmpty } = this.props;
    const { height } = this.state;
    const hasRoom = !isMapHidden && !isMapEmpty;
    const mapStyle = isLandscape ? styles.mapColumn : { height: MAP_SHARE * (height ?? 0) };
    const information = (
      <>
        <DeliveryAreas />
        <ContactsAndPayment />
      </>
    );
    return (
      <SafeAreaView
        edges={['left', 'right']}
        onLayout={({ nativeEvent }) => this.setState({ height: nativeEvent.layout.height })}
        style={styles.screen}
      >
        <ScrollView
          scrollEnabled={!isLandscape}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={isLandscape && [styles.columns, { height }]}
        >
          <View style={hasRoom ? mapStyle : styles.noMap}>
            {!isMapHidden && height !== undefined && <DeliveryMapView />}
          </View>
          {isLandscape ? (
            <ScrollView keyboardShouldPersistTaps="handled" style={styles.informationColumn}>
              {information}
            </ScrollView>
          ) : (
            information
          )}
        </ScrollView>
      </SafeAreaView>
    );
  }
}

/** Where the restaurant delivers and on what terms, how to reach it and how to pay. */
export const DeliveryMapScreen = connect((state: RootState) => ({
  isLandscape: isLandscapeSelector(state),
  isMapHidden:
    AppConfigService.getInstance().hideDeliveryMap ||
    // Their zones lie under the organization's id.
    (!isOneStageCartSelector(state) && !organizationIdSelector(state)),
  isMapEmpty: isMapEmptySelector(state),
}))(DeliveryMap);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  columns: { flexDirection: 'row' },
  mapColumn: { flex: 6 },
  // A list grows by a share of its own.
  informationColumn: { flexGrow: 4, flexBasis: 0 },
  noMap: { height: 0 },
});
