import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { logWarn } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import type { IconSet, IconSetName } from './iconSets';

/**
 * With its font a set weighs up to a megabyte and a half, more than the application. Guests load those that they see
 * icons of.
 */
const loaders: Record<IconSetName, () => Promise<{ default: IconSet }>> = {
  AntDesign: () => import('@expo/vector-icons/AntDesign'),
  Entypo: () => import('@expo/vector-icons/Entypo'),
  EvilIcons: () => import('@expo/vector-icons/EvilIcons'),
  Feather: () => import('@expo/vector-icons/Feather'),
  FontAwesome: () => import('@expo/vector-icons/FontAwesome'),
  FontAwesome5: () => import('@expo/vector-icons/FontAwesome5'),
  Fontisto: () => import('@expo/vector-icons/Fontisto'),
  Foundation: () => import('@expo/vector-icons/Foundation'),
  Ionicons: async () => ({ default: Ionicons }),
  MaterialCommunityIcons: () => import('@expo/vector-icons/MaterialCommunityIcons'),
  MaterialIcons: () => import('@expo/vector-icons/MaterialIcons'),
  Octicons: () => import('@expo/vector-icons/Octicons'),
  SimpleLineIcons: () => import('@expo/vector-icons/SimpleLineIcons'),
  Zocial: () => import('@expo/vector-icons/Zocial'),
};

const loaded = new Map<IconSetName, IconSet>([['Ionicons', Ionicons]]);

async function load(name: IconSetName): Promise<void> {
  const { default: set } = await loaders[name]();
  await set.loadFont?.();
  loaded.set(name, set);
}

export function useIconSet(name: IconSetName): IconSet | undefined {
  const set = loaded.get(name);
  const [, setArrived] = useState<IconSetName>();
  useEffect(() => {
    if (set) return;
    let isShown = true;
    load(name).then(
      () => isShown && setArrived(name),
      // The icon's place stays empty.
      (error) => logWarn(`Icons of ${name} can't be loaded`, messageOf(error)),
    );
    return () => {
      isShown = false;
    };
  }, [name, set]);
  return set;
}

export const loadIconFonts = (): Promise<void> => Ionicons.loadFont();
