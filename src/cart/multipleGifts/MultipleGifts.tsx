import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { SimpleButton } from '../../ui/buttons/SimpleButton';
import { giftsSelector, isGiftsEnabled, selectedGiftIdSelector } from './selectors';

/** In ms: the guest sees the cart first. */
const OPENING_DELAY = 1000;

interface MultipleGiftsProps {
  /** The guest has nothing but the cart before him. */
  inCartNow: boolean;
  navigationService: ApplicationNavigationService;
}

/** The way to the choice of one gift among several. Once, the choice also opens by itself. */
export function MultipleGifts({ inCartNow, navigationService }: MultipleGiftsProps) {
  const isEnabled = useAppSelector(isGiftsEnabled);
  const gifts = useAppSelector(giftsSelector);
  const selectedId = useAppSelector(selectedGiftIdSelector);
  const [isPressed, setIsPressed] = useState(false);
  const [hasOpened, setHasOpened] = useState(false);
  if (!isEnabled && hasOpened) setHasOpened(false);
  if (!inCartNow && isPressed) setIsPressed(false);

  // Whether the cart holds one of the gifts is known only with their list.
  const opensItself = gifts !== null && !selectedId && !hasOpened;
  const isOpening = isEnabled && inCartNow && (isPressed || opensItself);
  useEffect(() => {
    if (!isOpening) return;
    // A guest who has gone elsewhere meanwhile isn't pulled back.
    const opening = setTimeout(() => {
      setIsPressed(false);
      setHasOpened(true);
      navigationService.navigate(RouteNames.MULTIPLE_GIFTS_SCREEN);
    }, OPENING_DELAY);
    return () => clearTimeout(opening);
  }, [isOpening, navigationService]);

  if (!isEnabled) return null;
  const { changeGift, selectGiftButton } = Theme.dictionary.menu;
  return (
    <SimpleButton
      label={selectedId ? changeGift : selectGiftButton}
      onPress={() => setIsPressed(true)}
      hitSlop={8}
      style={!selectedId && styles.invitation}
      textStyle={!selectedId && styles.invitationLabel}
    />
  );
}

const { colors } = Theme;

const styles = StyleSheet.create({
  invitation: { backgroundColor: colors.primary },
  invitationLabel: { color: colors.onPrimary },
});
