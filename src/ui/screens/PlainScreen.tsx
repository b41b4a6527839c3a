import { useNavigation, useNavigationState, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../buttons/DefaultButton';
import { SimpleSelectBottomSheet } from '../sheets/SimpleSelectBottomSheet';
import { Icon } from '../widgets/Icon';

/** Stands for a screen that this build doesn't have. */
export function PlainScreen() {
  const { goBack } = useNavigation();
  const isFirst = useNavigationState(({ index }) => index === 0);
  const { headerTitle } = (useRoute().params ?? {}) as { headerTitle?: string };
  return (
    <View style={styles.screen}>
      {headerTitle && <Text style={[Theme.fonts.bigTitle, styles.text]}>{headerTitle}</Text>}
      <PlainNotice />
      {!isFirst && <DefaultButton outline label={Theme.dictionary.basic.goBack} onPress={goBack} />}
    </View>
  );
}

/** The same within a sheet. */
export function PlainNotice() {
  return (
    <View style={styles.notice}>
      <Icon name="restaurant-outline" size={44} color={Theme.uiColors.button} />
      <Text style={[Theme.fonts.description, styles.text]}>
        {Theme.dictionary.warnings.functionalityUnavailable}
      </Text>
    </View>
  );
}

/** The same as a whole sheet. */
export const PlainSheet = (input: Record<string, unknown>) => (
  <SimpleSelectBottomSheet {...input} CustomView={PlainNotice} />
);

const { colors, sizes } = Theme;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.padding,
    padding: 2 * sizes.padding,
    backgroundColor: colors.background,
  },
  notice: { alignItems: 'center', gap: sizes.padding, padding: sizes.padding },
  text: { maxWidth: 320, textAlign: 'center' },
});
