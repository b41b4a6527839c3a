import { type ComponentProps, useState } from 'react';
import { Modal } from 'react-native';
import { KeyboardResize } from '../../platform/keyboardResize';
import { overEverything } from './overEverything';
import { CLOSED, OPEN, Sheet } from './Sheet';
import { useGiveWay } from './useGiveWay';

/** In points a second: a panel that is thrown down faster goes, however short its way was. */
const FLING = 800;

interface SheetModalProps
  extends Pick<
    ComponentProps<typeof Sheet>,
    | 'avoidKeyboard'
    | 'backdropOpacity'
    | 'children'
    | 'dragsOverLists'
    | 'header'
    | 'onBackdropPress'
    | 'onPanelLayout'
    | 'panelStyle'
    | 'style'
  > {
  isVisible: boolean;
  /** Without it Android's back button does nothing. */
  onBackPress?: () => void;
  /** The guest has swiped the sheet down. Without it the sheet stays where it is. */
  onSwipeComplete?: () => void;
  /** How far a swipe must go, in points. */
  swipeThreshold?: number;
  /** The sheet has gone. */
  onHide?: () => void;
}

/** A sheet over everything else, which comes and goes as its owner says. */
export function SheetModal({
  isVisible,
  onBackPress,
  onSwipeComplete,
  swipeThreshold = 100,
  onHide,
  ...surface
}: SheetModalProps) {
  const [isShown, setIsShown] = useState(isVisible);
  if (isVisible && !isShown) setIsShown(true);
  useGiveWay(isVisible, surface.onBackdropPress);
  return (
    <Modal {...overEverything} visible={isShown} onRequestClose={onBackPress}>
      <KeyboardResize>
        <Sheet
          {...surface}
          isOpen={isVisible}
          draggable={onSwipeComplete !== undefined}
          restAfter={(offset, velocity) => {
            if (offset > swipeThreshold || velocity > FLING) onSwipeComplete?.();
            // The owner's answer turns the panel round again.
            return OPEN;
          }}
          onSnap={(index) => {
            if (index !== CLOSED) return;
            setIsShown(false);
            onHide?.();
          }}
        />
      </KeyboardResize>
    </Modal>
  );
}
