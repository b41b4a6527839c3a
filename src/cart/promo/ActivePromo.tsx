import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { alert } from '../../platform/alert';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';
import { showRemark } from '../dialogs';
import { messageCard } from '../messages/Message';
import type { ClientState } from '../types';

/** In ms. By then the sheet in which the code was entered has closed. */
const REMARK_DELAY = 1600;

interface ActivePromoProps {
  promo: NonNullable<ClientState['Promo']>;
  /** The cart has the focus. */
  inCartNow: boolean;
  /** Its removal is under way. */
  isLeaving?: boolean;
  removePromo: () => void;
}

/** The promo code that the cart holds, and what keeps it from being applied. */
export function ActivePromo({ promo, inCartNow, isLeaving, removePromo }: ActivePromoProps) {
  const { PromoCode: code, IsPromoApplied: isApplied, ErrorMessages: errors = [] } = promo;
  const remark = useEffectEvent(() => {
    if (inCartNow && errors[0]) showRemark(errors[0]);
  });
  useEffect(() => {
    const timer = setTimeout(() => remark(), REMARK_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const { basic, promocode } = Theme.dictionary;
  const askForRemoval = () =>
    alert(promocode.deleteConfirm, '', [
      { text: basic.cancel, style: 'cancel' },
      { text: basic.delete, onPress: removePromo },
    ]);
  return (
    <View style={[messageCard, isLeaving && styles.leaving]}>
      <View style={styles.row}>
        <Text numberOfLines={1} style={[styles.title, isApplied === false && styles.notApplied]}>
          {promocode.label}: <Text style={styles.code}>{code}</Text>
        </Text>
        <TextButton label={basic.cancel} disabled={isLeaving} onPress={askForRemoval} />
      </View>
      {errors.length > 0 && <Text style={styles.errors}>{errors.join('\n')}</Text>}
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.padding },
  title: { ...fonts.title, flex: 1, color: uiColors.onCard },
  leaving: { opacity: 0.5 },
  notApplied: { opacity: 0.6 },
  code: { fontSize: 18, fontWeight: '700' },
  errors: { ...fonts.error, marginTop: sizes.smallPadding },
});
