import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '../../navigation/routeParams';
import { later } from '../../ui/later';
import { Loader } from '../../ui/widgets/Loader';

const StoriesPlayer = later(() => import('./StoriesPlayer'), 'StoriesPlayer', { isExtra: true });

/** In ms. Nobody is kept from ordering by a player that doesn't come. */
const PLAYER_LIMIT = 8000;

/** However the player closes, be it before its script has come: whoever waits for its end goes on. */
export function StoriesScreen({ navigation, route }: ScreenProps<'Stories'>) {
  const { onUnmount, stories } = route.params;
  const leave = useRef(onUnmount);
  useEffect(() => () => leave.current?.(), []);

  // Not `goBack`: a bank's page may have come over the player, and would be closed in its place.
  const close = () =>
    navigation.dispatch(({ key }) => ({ ...StackActions.pop(), source: route.key, target: key }));

  const [isPlaying, setIsPlaying] = useState(false);
  const giveUp = useEffectEvent(close);
  useEffect(() => {
    if (isPlaying) return;
    const limit = setTimeout(() => giveUp(), PLAYER_LIMIT);
    return () => clearTimeout(limit);
  }, [isPlaying]);
  return (
    <>
      {!isPlaying && <Loader style={StyleSheet.absoluteFill} />}
      <StoriesPlayer stories={stories} onStart={() => setIsPlaying(true)} onEnd={close} />
    </>
  );
}
