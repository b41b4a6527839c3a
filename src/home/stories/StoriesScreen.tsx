import { useEffect, useRef } from 'react';
import type { ScreenProps } from '../../navigation/routeParams';
import { later } from '../../ui/later';

const StoriesPlayer = later(() => import('./StoriesPlayer'), 'StoriesPlayer');

/** However the player closes, be it before its script has come: whoever waits for its end goes on. */
export function StoriesScreen(screen: ScreenProps<'Stories'>) {
  const leave = useRef(screen.route.params.onUnmount);
  useEffect(() => () => leave.current?.(), []);
  return <StoriesPlayer {...screen} />;
}
