import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '../../navigation/routeParams';
import { later } from '../../ui/later';
import { Loader } from '../../ui/widgets/Loader';

const StoriesPlayer = later(() => import('./StoriesPlayer'), 'StoriesPlayer', { isExtra: true });

/** In ms. Nobody is kept from ordering by a player that doesn't come. */
const LONGEST_WAIT = 8000;

/** However the player closes, be it before its script has come: whoever waits for its end goes on. */
export function StoriesScreen(screen: ScreenProps<'Stories'>) {
  const leave = useRef(screen.route.params.onUnmount);
  useEffect(() => () => leave.current?.(), []);

  const [isPlaying, setIsPlaying] = useState(false);
  const giveUp = useEffectEvent(() => screen.navigation.goBack());
  useEffect(() => {
    if (isPlaying) return;
    const limit = setTimeout(() => giveUp(), LONGEST_WAIT);
    return () => clearTimeout(limit);
  }, [isPlaying]);
  return (
    <>
      {!isPlaying && <Loader style={StyleSheet.absoluteFill} />}
      <StoriesPlayer {...screen} onStart={() => setIsPlaying(true)} />
    </>
  );
}
