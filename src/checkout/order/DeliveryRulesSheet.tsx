import { StyleSheet, Text, View } from 'react-native';
import { DeliveryRules } from '../../addresses/maps/DeliveryRules';
import type { DeliveryRuleLine } from '../../restaurants/delivery/PriceService';
import { Theme } from '../../theme/Theme';
import { ModalBottomSheet } from '../../ui/sheets/ModalBottomSheet';

interface DeliveryRulesSheetProps {
  title: string;
  rules: readonly DeliveryRuleLine[];
  isVisible: boolean;
  close: () => void;
}

/** What delivery to the order's district costs, by the sum of the order. */
export const DeliveryRulesSheet = ({ title, rules, isVisible, close }: DeliveryRulesSheetProps) => (
  <ModalBottomSheet
    isVisible={isVisible}
    closeModal={close}
    showCloseButton
    closeButtonText={Theme.dictionary.basic.close}
  >
    <View style={styles.content}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <DeliveryRules modal priceRules={rules} />
    </View>
  </ModalBottomSheet>
);

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.padding },
  title: { ...fonts.sectionTitle, marginBottom: 15 },
});
