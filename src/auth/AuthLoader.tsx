import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import { logError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import { ConfigurationProvider } from '../core/server/ConfigurationProvider';
import { getDomain } from '../core/server/request';
import { useNativeDriver } from '../platform/animation';
import { openLink } from '../platform/links';
import { useAppSelector } from '../store/hooks';
import type { RootState } from '../store/types';
import { getHexOpacity } from '../theme/opacity';
import { Theme } from '../theme/Theme';
import { RaisedButton } from '../ui/buttons/RaisedButton';
import { SimpleButton } from '../ui/buttons/SimpleButton';
import { Loader } from '../ui/widgets/Loader';
import { buttonStyles } from './buttonStyles';
import { startLayout } from './startLayout';
import { stepRouter } from './types';

/** Out of the screen, in points. */
const AWAY = 500;

/** How far the start has come; after a failure, the ways on. */
export function AuthLoader({ onRetry }: { onRetry: () => void }) {
  const isShown = useAppSelector((state) => state.auth.step === stepRouter.INIT);
  // A menu that can't be read again later on leaves the guest's ways into the application as they are.
  const hasFailed = useAppSelector((state) => state.application.initFail) && isShown;
  const status = useAppSelector(statusOf);
  const [translateY] = useState(() => new Animated.Value(AWAY));
  useEffect(() => {
    Animated.spring(translateY, { toValue: isShown ? 0 : AWAY, useNativeDriver }).start();
  }, [isShown, translateY]);

  return (
    <Animated.View
      style={[
        styles.block,
        hasFailed ? startLayout.waysOn : startLayout.progress,
        { transform: [{ translateY }] },
      ]}
      aria-hidden={!isShown}
    >
      {!hasFailed && (
        <View style={styles.loader}>
          <Loader color={uiColors.authLoader || uiColors.authButton} />
        </View>
      )}
      <View style={styles.plate} aria-live="polite">
        <Text style={styles.status}>{status}</Text>
      </View>
      {hasFailed && <WaysOn onRetry={onRetry} />}
    </Animated.View>
  );
}

function statusOf({ application, data }: RootState): string {
  const { auth } = Theme.dictionary;
  if (application.initFail) return auth.loadError;
  if (data.dataLoading) return auth.loadMenu;
  return data.restaurantSettingsLoading ? auth.loadConfig : auth.loadInit;
}

function WaysOn({ onRetry }: { onRetry: () => void }) {
  const provider = ConfigurationProvider.getInstance();
  return (
    <View style={styles.ways}>
      <RaisedButton
        lowerCase
        label={Theme.dictionary.auth.retry}
        backgroundColor={uiColors.authButton}
        textColor={uiColors.onAuthButton}
        labelStyle={buttonStyles.mainLabel}
        onPress={onRetry}
      />
      {!AppConfigService.getInstance().hideOpenSiteButton && (
        <SimpleButton
          label={Theme.dictionary.auth.openSite}
          style={buttonStyles.box}
          textStyle={buttonStyles.label}
          onPress={openSite}
        />
      )}
      {provider.isDebugWithCustomConfig() && (
        <RaisedButton label="Сбросить конфиг" onPress={() => provider.disableDebugClientConfig()} />
      )}
    </View>
  );
}

async function openSite(): Promise<void> {
  try {
    await openLink(getDomain());
  } catch (error) {
    logError('open site error', messageOf(error));
  }
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: sizes.padding, pointerEvents: 'box-none' },
  loader: { height: 40 },
  plate: {
    paddingVertical: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    borderRadius: radius.card,
    backgroundColor: getHexOpacity(colors.background, 40),
    pointerEvents: 'none',
  },
  status: { ...fonts.description, color: uiColors.authOnSkipButton, textAlign: 'center' },
  ways: { width: '100%', maxWidth: 340, gap: sizes.padding },
});
