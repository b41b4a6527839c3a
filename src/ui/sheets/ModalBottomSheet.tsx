import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useWindowInsets } from '../../platform/windowInsets';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../buttons/TextButton';
import { SheetModal } from './SheetModal';

interface ModalBottomSheetProps {
  isVisible?: boolean;
  /** The guest wants the sheet to go; it stays until `isVisible` is cleared. */
  closeModal?: () => void;
  title?: string;
  showCloseButton?: boolean;
  closeButtonText?: string;
  swipeThreshold?: number;
  /** Swipes move the sheet even where they begin on a list in it. */
  swipeFix?: boolean;
  avoidKeyboard?: boolean;
  noPaddingBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Of the panel. */
  rootStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet over the screen, for as long as its owner says so. */
export function ModalBottomSheet({
  isVisible = false,
  closeModal,
  title,
  showCloseButton,
  closeButtonText = Theme.dictionary.basic.close,
  swipeThreshold,
  swipeFix,
  avoidKeyboard,
  noPaddingBottom,
  style,
  rootStyle,
  children,
}: ModalBottomSheetProps) {
  const inset = useWindowInsets()?.bottom ?? sizes.padding;
  const close = () => closeModal?.();
  return (
    <SheetModal
      isVisible={isVisible}
      backdropOpacity={0.1}
      onBackdropPress={close}
      // A keyboard has no other way out. On Android the back button leaves these sheets alone.
      onBackPress={Platform.OS === 'web' ? close : undefined}
      onSwipeComplete={close}
      swipeThreshold={swipeThreshold}
      dragsOverLists={swipeFix}
      avoidKeyboard={avoidKeyboard}
      style={style}
      panelStyle={[styles.panel, { paddingBottom: noPaddingBottom ? 0 : inset }, rootStyle]}
      header={
        <>
          <View style={styles.strip}>
            <View style={styles.handle} />
          </View>
          {title !== undefined && (
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
          )}
          {showCloseButton && (
            <TextButton
              label={closeButtonText}
              onPress={close}
              hitSlop={0}
              style={styles.closeButton}
              animatedStyle={styles.closeArea}
            />
          )}
        </>
      }
    >
      <View style={styles.content}>{children}</View>
    </SheetModal>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    backgroundColor: uiColors.card,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  strip: { height: sizes.padding / 2, alignItems: 'center' },
  handle: {
    marginTop: sizes.padding / 2,
    width: 35,
    height: 6,
    borderRadius: 3,
    backgroundColor: uiColors.divider,
  },
  title: {
    ...fonts.description,
    margin: sizes.padding,
    textAlign: 'center',
    fontWeight: '500',
    color: uiColors.onCard,
  },
  closeButton: { position: 'absolute', top: sizes.padding / 2, right: sizes.padding },
  // As high as the title, or as the first line without one, and the room around it.
  closeArea: { height: 2 * sizes.padding + 16, justifyContent: 'center' },
  content: { paddingVertical: sizes.padding, marginBottom: sizes.padding, flexShrink: 1 },
});
