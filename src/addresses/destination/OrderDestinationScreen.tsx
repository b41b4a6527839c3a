import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import type { ScreenProps } from '../../navigation/routeParams';
import { OrderTypeSelect } from '../../restaurants/destination/OrderTypeSelect';
import { forOrderType, orderTypes } from '../../store/enums';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import { wishPlace } from '../lastWish';
import { AddressSelectBanner } from './AddressSelectBanner';
import { AuthLink } from './AuthLink';
import { ChooseButton } from './ChooseButton';
import { type AddressListHandle, DestinationAddressList } from './DestinationAddressList';
import { TerminalsList } from './TerminalsList';
import { useAddressChoice } from './useAddressChoice';
import { usePointChoice } from './usePointChoice';

/** The guest says how he gets his order, and where. */
export function OrderDestinationScreen({ navigation }: ScreenProps<'OrderDestination'>) {
  const [navigationService] = useState(() => new ApplicationNavigationService(navigation));
  const orderType = useAppSelector(orderTypeSelector);
  const address = useAddressChoice();
  const point = usePointChoice();
  const addressList = useRef<AddressListHandle>(null);
  const [isScrollEnabled, setScrollEnabled] = useState(true);
  const dispatch = useAppDispatch();
  // Without its districts and points the restaurant would seem to be closed.
  useEffect(() => {
    dispatch({ type: 'RESTAURANT_NEEDED' });
  }, [dispatch]);

  const { address: words, basic } = Theme.dictionary;
  const setTitle = (type: number | undefined) => {
    const { deliveryAddress: delivery, pickupAddress: pickup, hallAddress: hall } = words;
    navigation.setOptions({ title: forOrderType(type, { delivery, pickup, hall }) ?? '' });
  };

  const isDelivery = orderType === orderTypes.delivery;
  const inHall = orderType === orderTypes.hall;
  const isKnown = isDelivery || inHall || orderType === orderTypes.pickup;
  const choice = isDelivery ? address : point;
  const confirm = async () => {
    wishPlace();
    // An address shows at once, and the server's work goes on behind the screens that follow.
    if (isDelivery) address.confirm();
    else await point.confirm();
    // The guest may have gone elsewhere meanwhile.
    if (navigation.isFocused()) navigation.goBack();
  };
  return (
    <View style={styles.screen}>
      <ScrollView
        scrollEnabled={isScrollEnabled}
        onScrollBeginDrag={() => addressList.current?.closeRows()}
        contentContainerStyle={[styles.content, point.isSending && styles.untouchable]}
      >
        <View style={styles.top}>
          {AppConfigService.getInstance().addressSelectBanner ? (
            <AddressSelectBanner />
          ) : (
            <Text style={[Theme.fonts.description, cardOnOwnGround()]}>
              {words.orderDestinationDescription}
            </Text>
          )}
          <AuthLink navigationService={navigationService} />
          <OrderTypeSelect onChanged={setTitle} />
        </View>
        {isDelivery && (
          <DestinationAddressList
            ref={addressList}
            navigationService={navigationService}
            choice={address}
            setScrollEnabled={setScrollEnabled}
          />
        )}
        {isKnown && !isDelivery && <TerminalsList choice={point} inHall={inHall} />}
      </ScrollView>
      {isKnown && (
        <ChooseButton
          label={!isDelivery && point.isCurrent ? basic.close : basic.choose}
          onPress={confirm}
          disabled={!choice.chosen}
          loading={point.isSending}
        />
      )}
    </View>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 2 * sizes.padding },
  untouchable: { pointerEvents: 'none' },
  top: { padding: sizes.padding, paddingBottom: 0, gap: sizes.padding },
});
