import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useEffect, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { ScreenLayoutProps } from './screenLayout';

/** A browser's navigator shows the next screen from one moment to the other. This lets it slide in a little. */
export function screenLayout({ children, route, navigation, options }: ScreenLayoutProps): ReactElement {
  const isFirst = navigation.getState().routes[0]?.key === route.key;
  const isSheet = options.presentation === 'transparentModal';
  const isPushed = (options.presentation ?? 'card') === 'card';
  const from = isPushed ? 'translateX(32px)' : 'translateY(48px)';
  return <Scene from={isFirst || isSheet ? undefined : from}>{children}</Scene>;
}

export const tabLayout = ({ children }: Pick<ScreenLayoutProps, 'children'>) => (
  <Scene isTab>{children}</Scene>
);

function Scene({ from, isTab, children }: { from?: string; isTab?: boolean; children: ReactElement }) {
  const view = useRef<View>(null);
  const start = useRef(from);
  useLayoutEffect(() => {
    if (!start.current || window.matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    // Not a style: that would play again each time the screen comes back from under another.
    const element = view.current as unknown as HTMLElement;
    element.animate([{ opacity: 0, transform: start.current }, { opacity: 1 }], {
      duration: 220,
      easing: 'cubic-bezier(0.2, 0, 0, 1)',
    });
  }, []);

  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? undefined : shutAway(view.current, isTab)), [isFocused, isTab]);
  return (
    <View ref={view} style={{ flex: 1 }}>
      {children}
    </View>
  );
}

/**
 * The navigators hide other tabs and what lies under a sheet from screen readers, but not from the Tab key.
 * Gives what opens the screen again; the focus is then where it was.
 */
function shutAway(view: View | null, isTab = false): () => void {
  const element = view as unknown as HTMLElement;
  // A tab has no header. While a screen lies over all tabs, the nearest hidden element would hold them all.
  const screen = isTab ? element : element.closest('[aria-hidden]');
  const held = screen?.querySelector<HTMLElement>(':focus-visible:not(input, textarea)');
  screen?.setAttribute('inert', '');
  return () => {
    screen?.removeAttribute('inert');
    if (document.activeElement === document.body) held?.focus({ preventScroll: true });
  };
}
