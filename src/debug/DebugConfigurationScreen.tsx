import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { latest } from '../core/latest';
import { ConfigurationProvider, type ServerConfig } from '../core/server/ConfigurationProvider';
import { Theme } from '../theme/Theme';
import { TextButton } from '../ui/buttons/TextButton';
import { CardView } from '../ui/widgets/CardView';
import { MenuItem } from '../ui/widgets/MenuItem';
import { InputField } from './InputField';
import { PresetServerProfiles } from './PresetServerProfiles';
import { hasConfiguration, hasRestaurant } from './serverCheck';

/** Access keys and application ids are GUIDs. */
const GUID_LENGTH = 36;

const emptyProfile: ServerConfig = { protocol: 'https', domain: '', ssid: '', applicationId: '' };

const isReadyToCheck = ({ protocol, domain, ssid, applicationId }: ServerConfig) =>
  protocol.length >= 4 &&
  domain.length >= 6 &&
  ssid.length === GUID_LENGTH &&
  applicationId.length === GUID_LENGTH;

/** Points the application at another restaurant's server, from the next start on. */
export function DebugConfigurationScreen() {
  const [profile, setProfile] = useState(emptyProfile);
  const [isConnected, setIsConnected] = useState(false);
  const [isConfigured, setIsConfigured] = useState(false);
  const [isChecking, setIsChecking] = useState(false);
  const [beginCheck] = useState(latest);

  const edit = (field: keyof ServerConfig) => (value: string) => {
    if (value === profile[field]) return;
    // A running check would answer for the profile as it was.
    beginCheck();
    setIsChecking(false);
    setProfile({ ...profile, [field]: value });
    if (field === 'applicationId') setIsConfigured(false);
    else setIsConnected(false);
  };

  const check = async () => {
    const isLatest = beginCheck();
    setIsChecking(true);
    const hasConnection = isConnected || (await hasRestaurant(profile));
    if (!isLatest()) return;
    setIsConnected(hasConnection);
    if (hasConnection) {
      const hasConfig = await hasConfiguration(profile);
      if (!isLatest()) return;
      setIsConfigured(hasConfig);
    }
    setIsChecking(false);
  };

  const changeClient = (chosen: ServerConfig) => ConfigurationProvider.getInstance().changeClient(chosen);
  // The configuration may have been confirmed for the server before.
  const isConfirmed = isConnected && isConfigured && !isChecking;
  const canCheck = !isChecking && isReadyToCheck(profile);
  const presets = Object.entries(PresetServerProfiles).sort(([one], [other]) => (one < other ? -1 : 1));

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <Text style={Theme.fonts.sectionTitle}>Ручная настройка:</Text>
      <InputField label="Протокол" value={profile.protocol} onChange={edit('protocol')} maxLength={5} />
      <InputField label="Домен" value={profile.domain} onChange={edit('domain')} inputMode="url" />
      <InputField
        label="SSID"
        value={profile.ssid}
        onChange={edit('ssid')}
        maxLength={GUID_LENGTH}
        inputMode="none"
      />
      <InputField
        label="ID МП для конфига"
        value={profile.applicationId}
        onChange={edit('applicationId')}
        maxLength={GUID_LENGTH}
        inputMode="none"
      />
      <View style={styles.checkRow}>
        <Indicator label="Соединение" isConfirmed={isConnected} />
        <Indicator label="Конфиг" isConfirmed={isConfigured} />
        {isConfirmed ? (
          <TextButton label="Установить" onPress={() => changeClient(profile)} textStyle={styles.button} />
        ) : (
          <TextButton
            label="Проверить"
            onPress={check}
            disabled={!canCheck}
            textStyle={canCheck ? styles.button : styles.disabledButton}
          />
        )}
      </View>
      <Text style={[Theme.fonts.sectionTitle, styles.presets]}>Предустановки:</Text>
      <CardView>
        {presets.map(([name, preset]) => (
          <MenuItem key={name} label={name} withLeftPadding onPress={() => changeClient(preset)} />
        ))}
        {presets.length === 0 && <Text style={styles.noPresets}>Не найдено</Text>}
      </CardView>
    </ScrollView>
  );
}

function Indicator({ label, isConfirmed }: { label: string; isConfirmed: boolean }) {
  const { error, success } = Theme.colors;
  return <Text style={[Theme.fonts.title, { color: isConfirmed ? success : error }]}>{label}</Text>;
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  content: { padding: sizes.padding, gap: sizes.padding },
  checkRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 1.5 * sizes.padding },
  button: { ...fonts.title, color: uiColors.button },
  disabledButton: { ...fonts.title, color: fonts.placeholder.color, textDecorationLine: 'none' },
  presets: { marginTop: sizes.padding },
  noPresets: { ...fonts.caption, padding: sizes.padding },
});
