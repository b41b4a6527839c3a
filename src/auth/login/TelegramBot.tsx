import { StyleSheet, Text, View } from 'react-native';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { openLink } from '../../platform/links';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';

/** The way to the bot that tells the code. */
export function TelegramBot({ link }: { link: string }) {
  const { authVariantTelegramDescription, openBot } = Theme.dictionary.auth;
  return (
    <View style={styles.block}>
      <Text style={styles.text}>{authVariantTelegramDescription}</Text>
      <TextButton label={openBot} onPress={() => open(link)} />
    </View>
  );
}

async function open(link: string): Promise<void> {
  try {
    await openLink(link);
  } catch (error) {
    // The link leads to the code, and isn't for the log.
    logError(
      'open bot link error',
      messageOf(error).replaceAll(link, () => ''),
    );
    showErrorMessage(Theme.dictionary.updating.cantOpenLink);
  }
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: sizes.padding, marginTop: sizes.padding },
  text: { ...fonts.description, textAlign: 'center' },
});
