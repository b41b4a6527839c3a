import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { screenSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../buttons/IconButton';
import { SheetModal } from './SheetModal';

const { sizes, uiColors } = Theme;

/** The panel's largest share of the screen's height. */
export const PULL_DOWN_MODAL_MAX_HEIGHT_PERC = 0.8;
export const PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING = 2 * sizes.padding;

interface PullDownModalProps {
  /** The owner's wish. Its owner must clear it when the sheet has closed itself, or can't open it again. */
  isVisible?: boolean;
  /** A swipe down closes the sheet. */
  swipable?: boolean;
  onBackdropPress?: () => void;
  onSwipeComplete?: () => void;
  /** The sheet has gone. */
  onHide?: () => void;
  /** Neither the backdrop nor the back button closes the sheet. */
  unclosable?: boolean;
  showCloseButton?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Hears how high the content is. */
  onLayoutHeight?: (height: number) => void;
  children?: ReactNode;
}

/** A sheet that follows its owner's wish and closes itself. */
export function PullDownModal({
  isVisible = false,
  swipable,
  onBackdropPress,
  onSwipeComplete,
  onHide,
  unclosable,
  showCloseButton,
  contentStyle,
  onLayoutHeight,
  children,
}: PullDownModalProps) {
  const [wish, setWish] = useState(isVisible);
  const [isOpen, setIsOpen] = useState(isVisible);
  if (wish !== isVisible) {
    setWish(isVisible);
    setIsOpen(isVisible);
  }

  const close = () => {
    if (unclosable) return;
    onBackdropPress?.();
    setIsOpen(false);
  };
  const finishSwipe = () => {
    onSwipeComplete?.();
    setIsOpen(false);
  };

  const { height } = screenSize();
  return (
    <SheetModal
      isVisible={isOpen}
      backdropOpacity={0.4}
      onBackdropPress={close}
      onBackPress={close}
      onSwipeComplete={swipable ? finishSwipe : undefined}
      swipeThreshold={50}
      onHide={onHide}
      onPanelLayout={(event) =>
        onLayoutHeight?.(event.nativeEvent.layout.height - 2 * PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING)
      }
      panelStyle={[
        styles.panel,
        { maxHeight: PULL_DOWN_MODAL_MAX_HEIGHT_PERC * height, minHeight: 0.25 * height },
        contentStyle,
      ]}
      header={
        <>
          <View style={styles.strip}>
            <View style={styles.handle} />
          </View>
          {showCloseButton && (
            <IconButton
              iconName="ios-close"
              iconSize={24}
              containerSize={40}
              iconColor={Theme.fonts.caption.color}
              accessibilityLabel={Theme.dictionary.basic.close}
              onPress={close}
              style={styles.closeButton}
            />
          )}
        </>
      }
    >
      <View style={styles.content}>{children}</View>
    </SheetModal>
  );
}

const styles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    backgroundColor: uiColors.card,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  content: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: PULL_DOWN_MODAL_CONTENT_VERTICAL_PADDING,
  },
  strip: {
    position: 'absolute',
    top: sizes.padding,
    width: '100%',
    height: 10,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  handle: { width: 30, height: 3, backgroundColor: uiColors.divider },
  closeButton: { position: 'absolute', top: 5, right: 5 },
});
