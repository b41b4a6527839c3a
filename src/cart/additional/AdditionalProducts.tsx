import type { StyleProp, ViewStyle } from 'react-native';

interface AdditionalProductsProps {
  /** Of the block, while there is something in it. */
  style?: StyleProp<ViewStyle>;
}

/** Cutlery, sauces and the like, of which some are free. */
export const AdditionalProducts = (_props: AdditionalProductsProps) => null;
