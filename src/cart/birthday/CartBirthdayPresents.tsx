import { StyleSheet, View } from 'react-native';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { showComponentBottomSheet } from '../../ui/sheets/listSheet';
import { GiftCartMessage } from '../gifts/GiftCartMessage';
import { removeProductFromCart } from '../lines/thunks';
import { useCartChange } from '../useCartChange';
import { BirthdayPresentsBottomSheet } from './BirthdayPresentsBottomSheet';
import { CartBirthdayItem } from './CartBirthdayItem';
import {
  bdayPresentsEnabledSelector,
  bdayPresentsSelectedPresentSelector,
  showCartBdayPresentsSelector,
} from './selectors';

interface CartBirthdayPresentsProps {
  navigationService: ApplicationNavigationService;
}

/** The guest's birthday present, or the invitation to choose one. */
export function CartBirthdayPresents({ navigationService }: CartBirthdayPresentsProps) {
  const isEnabled = useAppSelector(bdayPresentsEnabledSelector);
  const isShown = useAppSelector(showCartBdayPresentsSelector);
  const present = useAppSelector(bdayPresentsSelectedPresentSelector);
  const dispatch = useAppDispatch();
  const [isLeaving, follow] = useCartChange();
  if (!isEnabled || !isShown) return null;
  const texts = Theme.dictionary.cartBirthdayPresent;
  const openPresents = () =>
    showComponentBottomSheet(navigationService, BirthdayPresentsBottomSheet, {
      title: texts.selectTitle,
      useDefaultScroll: true,
    });
  const remove = present && (() => follow(dispatch(removeProductFromCart(present))));
  return (
    <View style={styles.block}>
      <GiftCartMessage />
      <View style={[styles.card, isLeaving && styles.leaving]}>
        <CartBirthdayItem
          main
          present={present}
          buttonText={present ? texts.cartSelectedPresentButton : texts.cartUnselectedPresentButton}
          onSelectPresentPress={openPresents}
          onRemovePress={isLeaving ? undefined : remove}
        />
      </View>
    </View>
  );
}

const { radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  block: { gap: sizes.padding },
  card: { ...shadow, borderRadius: radius.card, backgroundColor: uiColors.card },
  leaving: { opacity: 0.5 },
});
