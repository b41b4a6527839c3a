import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../../ui/buttons/IconButton';
import { browserInput } from '../../ui/text/browserInput';
import { Loader } from '../../ui/widgets/Loader';

/** The server takes no longer ones. */
const LONGEST_CODE = 16;

interface ReferralInputProps {
  loading: boolean;
  code: string;
  onChange: (code: string) => void;
  onSendButtonPress: () => void;
}

/** Takes the code that the guest has thought of. */
export function ReferralInput({ loading, code, onChange, onSendButtonPress }: ReferralInputProps) {
  const send = () => {
    if (!loading && code !== '') onSendButtonPress();
  };
  const { basic, referral } = Theme.dictionary;
  return (
    <View style={styles.row}>
      <View style={styles.prefix}>
        <Text style={fonts.title}>R -</Text>
      </View>
      <TextInput
        value={code}
        onChangeText={onChange}
        onSubmitEditing={send}
        placeholder={referral.yourCode}
        placeholderTextColor={fonts.placeholder.color}
        accessibilityLabel={referral.yourCode}
        maxLength={LONGEST_CODE}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="off"
        spellCheck={false}
        blurOnSubmit={false}
        returnKeyType="send"
        keyboardAppearance={lightTheme ? 'light' : 'dark'}
        selectionColor={uiColors.button}
        style={styles.input}
      />
      <View style={styles.action}>
        {loading ? (
          <Loader size="small" />
        ) : (
          <IconButton
            iconName="ios-send"
            iconSize={18}
            disabled={code === ''}
            accessibilityLabel={basic.apply}
            onPress={send}
            style={code === '' && styles.faint}
          />
        )}
      </View>
    </View>
  );
}

const { colors, fonts, lightTheme, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'stretch',
    height: 45,
    borderWidth: 1,
    borderColor: colors.onBackground10,
    borderRadius: radius.card,
  },
  prefix: {
    flex: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderColor: colors.onBackground10,
  },
  input: { ...fonts.title, flex: 7, minWidth: 0, paddingHorizontal: sizes.padding, ...browserInput },
  action: { flex: 1, minWidth: 40, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.3 },
});
