import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import { copyText } from '../../platform/clipboard';
import { isIOS } from '../../platform/device';
import { triggerLight } from '../../platform/haptics';
import { canOpenLink, openLink } from '../../platform/links';
import { showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { TextButton } from '../../ui/buttons/TextButton';

/** Takes the place of an application that has grown too old, and shows where the new one is. */
export function BlockerScreen({ route }: ScreenProps<'Blocker'>) {
  const { title, message, button, storeUrls } = route.params;
  const link = isIOS ? storeUrls?.appStore : storeUrls?.googlePlay;
  const storeName = isIOS ? 'AppStore' : 'GooglePlay';
  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.texts}>
        <Text style={[Theme.fonts.bigTitle, styles.centred]}>
          {title || Theme.dictionary.updating.required}
        </Text>
        <Text style={[Theme.fonts.title, styles.centred]}>{message.replace('<LINK>', () => link ?? '')}</Text>
        {link && (
          <TextButton label={Theme.dictionary.appBlocker.linkCopyButton} onPress={() => copyLink(link)} />
        )}
      </View>
      {link && (
        <DefaultButton
          label={button.replace('<STORE>', storeName) || Theme.dictionary.updating.update}
          onPress={() => openStore(link)}
          style={styles.storeButton}
        />
      )}
    </SafeAreaView>
  );
}

async function copyLink(link: string): Promise<void> {
  triggerLight();
  if (await copyText(link)) showSuccessMessage(Theme.dictionary.appBlocker.linkCopied);
}

async function openStore(link: string): Promise<void> {
  try {
    if (await canOpenLink(link)) await openLink(link);
  } catch {
    const { appBlocker, basic } = Theme.dictionary;
    alert(basic.error, appBlocker.linkError, [{ text: basic.ok }]);
  }
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', padding: sizes.padding, backgroundColor: uiColors.card },
  texts: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.padding,
    padding: sizes.padding,
    maxWidth: 480,
  },
  centred: { textAlign: 'center' },
  storeButton: { width: '100%', maxWidth: 480 },
});
