import type { StyleProp, ViewStyle } from 'react-native';

interface GiftIconProps {
  /** Where it stands on its parent. */
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

/** Marks what is a gift. */
export const GiftIcon = (_props: GiftIconProps) => null;
