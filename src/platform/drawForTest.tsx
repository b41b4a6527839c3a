import { act, type ReactNode } from 'react';
import { AppRegistry } from 'react-native';

/** What the browser toolkit answers to the start of an application; the phone's types know of no answer. */
interface Drawn {
  unmount(): void;
}

let drawn: Drawn | undefined;

/** For tests of the browser's versions: draws into an empty page and waits until everything has settled. */
export async function drawForTest(content: ReactNode): Promise<void> {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  await act(async () => drawn?.unmount());
  const rootTag = document.createElement('div');
  document.body.replaceChildren(rootTag);
  AppRegistry.registerComponent('test', () => () => content);
  await act(async () => {
    drawn = AppRegistry.runApplication('test', { rootTag }) as unknown as Drawn;
  });
}
