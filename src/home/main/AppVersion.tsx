import { StyleSheet, Text } from 'react-native';
import { serverLog } from '../../core/logging';
import { getCurrentVersionString } from '../../core/version';
import { alert } from '../../platform/alert';
import { appVersion } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { Theme } from '../../theme/Theme';

/** The version, small and at the end of the page. A long press tells the installed one. */
export const AppVersion = () => (
  <Pressable onLongPress={showVersion} tabIndex={-1} style={styles.place}>
    <Text style={styles.version}>{getCurrentVersionString()}</Text>
  </Pressable>
);

let isReported = false;

/** Support staff ask the guest for it, and find his session in the server's log by that moment. */
function showVersion(): void {
  if (!isReported) serverLog('User session');
  isReported = true;
  alert(Theme.dictionary.service.appVersion, appVersion);
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  place: { alignSelf: 'flex-end', padding: sizes.padding },
  version: { ...fonts.caption, userSelect: 'none' },
});
