import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { stripShadow } from '../../ui/screens/NextFixedBottomButton';

interface ChooseButtonProps {
  label?: string;
  onPress: () => void;
  disabled: boolean;
}

/** Stays below the page, however long its list is. */
export function ChooseButton({ label = Theme.dictionary.basic.choose, ...button }: ChooseButtonProps) {
  const inset = useSafeAreaInsets().bottom;
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(inset, sizes.padding) }]}>
      <DefaultButton label={label} {...button} />
    </View>
  );
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bar: { padding: sizes.padding, backgroundColor: uiColors.card, ...stripShadow },
});
