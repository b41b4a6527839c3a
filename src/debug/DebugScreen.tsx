import { useNavigation, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { brandColors } from '../../client/palette';
import { ClientSettings, VersionInfo } from '../../client/settings';
import { AppConfigService } from '../core/AppConfigService';
import { Injector } from '../core/Injector';
import { ConfigurationProvider } from '../core/server/ConfigurationProvider';
import { WebimLogger } from '../home/chat/WebimLogger';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import { appVersion } from '../platform/device';
import { ViewSettingsService } from '../restaurants/viewSettings';
import { setDebugMode } from '../store/application/thunks';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { DefaultButton } from '../ui/buttons/DefaultButton';
import { RaisedButton } from '../ui/buttons/RaisedButton';
import { MenuItem } from '../ui/widgets/MenuItem';
import { DebugSection, TitledCard } from './DebugSection';
import { PackageManifest } from './PackageManifest';
import { debugDataSelector } from './selectors';
import { useDeliveryPolygons } from './useDeliveryPolygons';

/** What the build and the server have set for this run. */
const configurations: readonly { label: string; read: () => object }[] = [
  { label: 'Базовый конфиг', read: () => ClientSettings },
  { label: 'Дизайн', read: () => brandColors },
  { label: 'Данные о версии', read: () => ({ applicationVersion: appVersion, ...VersionInfo }) },
  { label: 'Конфиг с сервера', read: AppConfigService.getInstance },
  { label: 'Настройки ресторана', read: () => Injector.get(ViewSettingsService).sent },
  { label: 'Подключенные пакеты и версии', read: () => PackageManifest },
  { label: 'Локализация', read: () => Theme.dictionary },
  { label: 'Логгеры', read: () => ({ WebimChat: WebimLogger.getLogs() }) },
];

/** Support staff's view into a running application. */
export function DebugScreen() {
  const navigation = useNavigation();
  const route = useRoute();
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { data } = useAppSelector(debugDataSelector, haveSameTexts);
  const polygons = useDeliveryPolygons();
  const { navigate } = useMemo(
    () => new ApplicationNavigationService(navigation, route),
    [navigation, route],
  );

  const leaveDebugMode = () => {
    dispatch(setDebugMode(false));
    ConfigurationProvider.getInstance().forceDisableDebug();
  };
  const jsonItem = (label: string, read: () => object) => (
    <MenuItem
      key={label}
      label={label}
      withLeftPadding
      onPress={() => navigate(RouteNames.DEBUG_JSON, { json: read() })}
    />
  );

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <DefaultButton
        label="Сменить конфигурацию"
        onPress={() => navigate(RouteNames.DEBUG_CONFIGURATION_SCREEN)}
      />
      {data.map((section) => (
        <DebugSection key={section.label} {...section} />
      ))}
      {polygons && <TitledCard title="Конфигурация карт">{jsonItem('Терминалы', () => polygons)}</TitledCard>}
      <TitledCard title="Конфиг приложения">
        {configurations.map(({ label, read }) => jsonItem(label, read))}
      </TitledCard>
      <TitledCard title="Данные">
        {Object.keys(store.getState()).map((slice) =>
          jsonItem(slice, () => store.getState()[slice as keyof RootState]),
        )}
      </TitledCard>
      <RaisedButton label="Отключить режим дебага" onPress={leaveDebugMode} style={styles.leave} />
    </ScrollView>
  );
}

type DebugData = ReturnType<typeof debugDataSelector>;

/** The data is made anew for each action, and is nearly always the same. */
const haveSameTexts = (one: DebugData, other: DebugData) => JSON.stringify(one) === JSON.stringify(other);

const { sizes } = Theme;

const styles = StyleSheet.create({
  content: { padding: sizes.padding, paddingBottom: 3 * sizes.padding },
  leave: { marginTop: 2 * sizes.padding },
});
