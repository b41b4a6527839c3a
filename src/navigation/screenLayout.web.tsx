import { type ReactElement, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { ScreenLayoutProps } from './screenLayout';

/** A browser's navigator shows the next screen from one moment to the other. This lets it slide in a little. */
export function screenLayout({ children, route, navigation, options }: ScreenLayoutProps): ReactElement {
  const isFirst = navigation.getState().routes[0]?.key === route.key;
  const isSheet = options.presentation === 'transparentModal';
  if (isFirst || isSheet) return children;
  const isPushed = (options.presentation ?? 'card') === 'card';
  return <Entrance from={isPushed ? 'translateX(32px)' : 'translateY(48px)'}>{children}</Entrance>;
}

function Entrance({ from, children }: { from: string; children: ReactElement }) {
  const view = useRef<View>(null);
  const start = useRef(from);
  useLayoutEffect(() => {
    if (window.matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    // Not a style: that would play again each time the screen comes back from under another.
    const element = view.current as unknown as HTMLElement;
    element.animate([{ opacity: 0, transform: start.current }, { opacity: 1 }], {
      duration: 220,
      easing: 'cubic-bezier(0.2, 0, 0, 1)',
    });
  }, []);
  return (
    <View ref={view} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
