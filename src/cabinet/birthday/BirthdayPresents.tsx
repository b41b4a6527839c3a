import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CartBirthdayPresents } from '../../cart/birthday/CartBirthdayPresents';
import { bdayPresentsSettingsSelector, showCartBdayPresentsSelector } from '../../cart/birthday/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import type { NavigationObject } from '../../navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { restaurantGmtOffsetSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { ownInk } from '../ownInk';
import { getPresentHint } from './presentHint';
import { getSelectedPresent } from './thunks';

/** The guest's birthday present as the cart has it, or why there is none to choose. */
export function BirthdayPresents() {
  const settings = useAppSelector(bdayPresentsSettingsSelector);
  const mayChoose = useAppSelector(showCartBdayPresentsSelector);
  const gmt = useAppSelector(restaurantGmtOffsetSelector);
  const navigation = useNavigation() as unknown as NavigationObject;
  const navigationService = useMemo(() => new ApplicationNavigationService(navigation), [navigation]);
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getSelectedPresent());
  }, [dispatch]);

  if (!settings?.BirthdayGiftIsEnabled) return null;
  if (!mayChoose) return <BirthdayPresentsMessage message={getPresentHint(settings, gmt)} />;
  const { removeBirthdayPresentSectionTitle } = AppConfigService.getInstance();
  return (
    <View style={styles.block}>
      {!removeBirthdayPresentSectionTitle && (
        <Text role="heading" style={[styles.listTitle, ownInk()]}>
          {Theme.dictionary.birthDay.presentListTitle}
        </Text>
      )}
      <CartBirthdayPresents navigationService={navigationService} />
    </View>
  );
}

function BirthdayPresentsMessage({ message }: { message: string }) {
  return (
    <CardView contentStyle={styles.card}>
      <Text role="heading" style={fonts.title}>
        {Theme.dictionary.birthDay.emptyProfileTitle}
      </Text>
      {message !== '' && <Text style={fonts.caption}>{message}</Text>}
    </CardView>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  block: { gap: sizes.padding },
  listTitle: { ...fonts.title, textAlign: 'center' },
  card: { gap: sizes.smallPadding, padding: sizes.padding },
});
