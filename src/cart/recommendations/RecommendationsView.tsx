import type { StyleProp, ViewStyle } from 'react-native';

interface RecommendationsViewProps {
  /** Of the block, while there is something in it. */
  style?: StyleProp<ViewStyle>;
}

/** Dishes that go well with what is in the cart. */
export const RecommendationsView = (_props: RecommendationsViewProps) => null;
