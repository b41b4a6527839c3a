import type { ReactElement } from 'react';

export interface ScreenLayoutProps {
  children: ReactElement;
  route: { key: string };
  navigation: { getState: () => { routes: readonly { key: string }[] } };
  options: { presentation?: string };
}

/** What the stacks put around their screens. Phones need nothing: their own navigators move the screens. */
export const screenLayout: ((props: ScreenLayoutProps) => ReactElement) | undefined = undefined;

/** The same for the tabs. */
export const tabLayout: ((props: Pick<ScreenLayoutProps, 'children'>) => ReactElement) | undefined =
  undefined;
