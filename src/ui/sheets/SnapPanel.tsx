import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { panelBase, useVerticalDrag } from './useVerticalDrag';

/** For how many seconds a thrown panel flies on before it looks for a place to rest. */
const TOSS = 0.8;

export interface SnapPanelHandle {
  snapTo: (index: number) => void;
}

interface SnapPanelProps {
  ref?: Ref<SnapPanelHandle>;
  /** The panel's offset from its open place, downwards. Whatever else moves with the panel is bound to it. */
  position: Animated.Value;
  /** The offsets at which the panel rests. */
  snapPoints: readonly number[];
  /** The least offset to which it can be pulled. */
  topLimit?: number;
  draggable?: boolean;
  /** Off for content that scrolls: then only the header moves the panel. */
  contentDraggable?: boolean;
  /** The panel has come to rest. */
  onSnap?: (index: number) => void;
  header?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A panel that is dragged up and down and rests at given places. */
export function SnapPanel({
  ref,
  position,
  snapPoints,
  topLimit = Math.min(...snapPoints),
  draggable = true,
  contentDraggable = true,
  onSnap,
  header,
  style,
  children,
}: SnapPanelProps) {
  const snapTo = (index: number, velocity = 0) => {
    const toValue = snapPoints[index];
    if (toValue === undefined) return;
    Animated.spring(position, {
      toValue,
      velocity,
      stiffness: 260,
      damping: 32,
      mass: 1,
      overshootClamping: true,
      // Ends the movement when the eye has seen its end.
      restDisplacementThreshold: 1,
      restSpeedThreshold: 20,
      useNativeDriver,
    }).start(({ finished }) => {
      if (finished) onSnap?.(index);
    });
  };
  useImperativeHandle(ref, () => ({ snapTo }));

  const drag = useVerticalDrag({
    position,
    topLimit,
    enabled: draggable,
    content: contentDraggable ? 'afterLists' : 'never',
    onRelease: (offset, velocity) => snapTo(nearestPoint(snapPoints, offset + TOSS * velocity), velocity),
  });

  return (
    <Animated.View {...drag.panel} style={[panelBase, style, { transform: [{ translateY: position }] }]}>
      <View style={{ zIndex: 1 }} {...drag.header}>
        {header}
      </View>
      <View style={{ flexShrink: 1 }}>{children}</View>
    </Animated.View>
  );
}

export function nearestPoint(points: readonly number[], offset: number): number {
  const distances = points.map((point) => Math.abs(point - offset));
  return distances.indexOf(Math.min(...distances));
}
