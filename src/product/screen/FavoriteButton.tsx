/*
 * A round bookmark button that adds a dish to the favourites or takes it out. Whether it is marked
 * is read from the store on each render, and a press dispatches the opposite change. Removal also
 * keeps a local flag that dims and disables the button while the request runs.
 */
import { useState } from 'react';
import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { addProductToFavorites, removeProductFromFavorites } from '../../menu/favorites/thunks';
import { favoriteProductsSelector } from '../../menu/selectors';
import type { StoredProduct } from '../../menu/types';
import { triggerLight } from '../../platform/haptics';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';

interface FavoriteButtonProps {
  product: Pick<StoredProduct, 'ID'>;
  style?: StyleProp<ViewStyle>;
}

/** Marks a dish as one of the guest's favourites. It shows what the list holds, not what was pressed. */
export function FavoriteButton({ product: { ID }, style }: FavoriteButtonProps) {
  const dispatch = useAppDispatch();
  const isFavorite = useAppSelector(favoriteProductsSelector).includes(ID);
  // True while a removal is under way. The store can't tell this, since it holds just the list.
  const [isLeaving, setIsLeaving] = useState(false);
  const toggle = async () => {
    if (isFavorite) {
      setIsLeaving(true);
      // Awaited so that the button stays disabled until the removal has finished; a second press
      // can't send another one meanwhile.
      await dispatch(removeProductFromFavorites(ID));
      setIsLeaving(false);
      return;
    }
    // The tap is felt at once, before the store changes. Adding isn't awaited, so the button stays
    // enabled.
    triggerLight();
    dispatch(addProductToFavorites(ID));
  };
  return (
    <PressSurface
      role="checkbox"
      checked={isFavorite}
      disabled={isLeaving}
      accessibilityLabel={Theme.dictionary.favorites.label}
      onPress={toggle}
      style={[styles.button, isFavorite && styles.favorite, isLeaving && styles.leaving, style]}
    >
      <Icon
        name={isFavorite ? 'bookmark' : 'bookmark-outline'}
        size={18}
        color={isFavorite ? colors.onAccent : uiColors.onCard}
      />
    </PressSurface>
  );
}

const { colors, shadow, sizes, uiColors } = Theme;

/**
 * Width and height alike; half of it, 15, as the corner radius makes the button a circle.
 */
const SIZE = 30;

const styles = StyleSheet.create({
  button: {
    ...shadow,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: uiColors.card,
    // The phones' own headers keep this distance by themselves.
    marginRight: Platform.OS === 'web' ? sizes.padding : 0,
  },
  favorite: { backgroundColor: colors.accent },
  leaving: { opacity: 0.5 },
});
