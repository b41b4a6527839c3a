import { useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { AdditionalProductsList } from './AdditionalProductsList';
import { additionalProductsSelector } from './selectors';
import { fetchAdditionalProducts } from './thunks';

interface AdditionalProductsProps {
  /** Of the block, while there is something in it. */
  style?: StyleProp<ViewStyle>;
}

/** Cutlery, sauces and the like, of which some are free. */
export function AdditionalProducts({ style }: AdditionalProductsProps) {
  const dispatch = useAppDispatch();
  const products = useAppSelector(additionalProductsSelector);
  useEffect(() => {
    dispatch(fetchAdditionalProducts());
  }, [dispatch]);
  if (products.length === 0) return null;
  return (
    <View style={style}>
      <AdditionalProductsList products={products} />
    </View>
  );
}
