import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Modal, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { IsLeaving, Pressable } from '../../platform/Pressable';
import { useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { getTimingAnimation } from '../../ui/animations';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { later } from '../../ui/later';
import { overEverything } from '../../ui/sheets/overEverything';
import { useGiveWay } from '../../ui/sheets/useGiveWay';
import { Icon } from '../../ui/widgets/Icon';
import { authSelector } from '../selectors';

const QRCodeScreen = later(() => import('./QRCodeScreen'), 'QRCodeScreen');

interface QRButtonProps {
  /** A row of the cabinet, in place of an icon in a header. */
  cabinet?: boolean;
  /** Of the icon in a header. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** A guest who isn't signed in wants to be. */
  openCabinetTab?: () => void;
}

/** Shows the code by which a waiter knows the guest. */
export function QRButton({ cabinet, color, style, openCabinetTab }: QRButtonProps) {
  const isSignedIn = useAppSelector(authSelector);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  useGiveWay(isOpen, close);
  const { basic, qrCode } = Theme.dictionary;
  const signIn = () => {
    close();
    openCabinetTab?.();
  };
  return (
    <>
      {cabinet ? (
        <PressSurface onPress={() => setIsOpen(true)} style={styles.row}>
          <Icon name="qr-code" size={24} color={fonts.title.color} />
          <Text style={styles.rowText}>{qrCode.button}</Text>
        </PressSurface>
      ) : (
        <PressSurface
          onPress={() => setIsOpen(true)}
          hitSlop={5}
          accessibilityLabel={qrCode.button}
          style={[styles.icon, style]}
        >
          <Icon name="qr-code" size={ICON_SIZE} color={color} />
        </PressSurface>
      )}
      <Modal
        {...overEverything}
        visible={isOpen}
        animationType={isOpen ? 'none' : 'fade'}
        onRequestClose={close}
      >
        <IsLeaving value={!isOpen}>
          <FadeIn>
            <Pressable role="button" aria-label={basic.close} onPress={close} style={styles.backdrop} />
            {isSignedIn ? (
              <View style={[styles.card, styles.codeCard]}>
                <QRCodeScreen />
              </View>
            ) : (
              <QRCodeAuthAlert onButtonPress={signIn} />
            )}
          </FadeIn>
        </IsLeaving>
      </Modal>
    </>
  );
}

/** In place of the modal's own fade, during which the browser toolkit doesn't hear Escape. */
function FadeIn({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => getTimingAnimation(opacity, 1, true).start(), [opacity]);
  return <Animated.View style={[styles.screen, { opacity }]}>{children}</Animated.View>;
}

/** A touch beside its button goes through to the backdrop. */
function QRCodeAuthAlert({ onButtonPress }: { onButtonPress: () => void }) {
  const { signIn, signInDescription, signInTitle } = Theme.dictionary.qrCode;
  return (
    <View style={[styles.card, styles.invitation]}>
      <Text role="heading" style={[fonts.bigTitle, styles.untouchable]}>
        {signInTitle}
      </Text>
      <Text style={[styles.description, styles.untouchable]}>{signInDescription}</Text>
      <DefaultButton label={signIn} onPress={onButtonPress} />
    </View>
  );
}

const ICON_SIZE = 20;

const { fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    ...shadow,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    padding: sizes.padding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  rowText: { ...fonts.description, flexShrink: 1, color: fonts.title.color },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: sizes.padding },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: getHexOpacity('#000000', 35) },
  card: { width: '100%', borderRadius: radius.card, backgroundColor: uiColors.card },
  codeCard: { maxWidth: 328, minHeight: 400, padding: 3 * sizes.halfPadding },
  invitation: { maxWidth: 480, gap: sizes.padding, padding: 2 * sizes.padding, pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  description: { ...fonts.description, color: fonts.title.color },
});
