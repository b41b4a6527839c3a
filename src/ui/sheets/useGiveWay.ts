import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { isIOS } from '../../platform/device';

/**
 * Closes a `Modal` when its screen is left. iOS takes it away, without a word, for whatever else comes over the screen,
 * such as a link's page: its owner would think it open, and never open it again.
 */
export function useGiveWay(isOpen: boolean, close?: () => void): void {
  const navigation = use(NavigationContext);
  const giveWay = useEffectEvent(() => isOpen && close?.());
  useEffect(() => (isIOS ? navigation?.addListener('blur', () => giveWay()) : undefined), [navigation]);
}
