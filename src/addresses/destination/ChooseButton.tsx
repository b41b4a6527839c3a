import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { stripShadow } from '../../ui/screens/NextFixedBottomButton';

interface ChooseButtonProps {
  label?: string;
  onPress: () => void;
  disabled: boolean;
  loading: boolean;
}

/** Stays below the page, however long its list is. */
export const ChooseButton = ({ label = Theme.dictionary.basic.choose, ...button }: ChooseButtonProps) => (
  <View style={styles.bar}>
    <SafeAreaView edges={['bottom']}>
      <DefaultButton label={label} {...button} style={styles.button} />
    </SafeAreaView>
  </View>
);

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bar: { backgroundColor: uiColors.card, ...stripShadow },
  button: { margin: sizes.padding },
});
