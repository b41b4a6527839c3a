import storage from '@react-native-async-storage/async-storage';
import type { ComponentType } from 'react';
import type { AppStateStatus } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { send } from '../../demo/askForTest';
import { startDemo } from '../../demo/server';

// A package of the demo's file plug-in that the test runner can't load as it is; only downloads need it.
jest.mock('content-disposition', () => ({ create: () => 'attachment' }));
jest.unmock('../platform/alert');
jest.unmock('../ui/widgets/Icon');
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/** In ms. By then screens and sheets have come, and the guest has seen them. */
const REACTION = 400;

/** In ms. On a busy machine the first transform of a part takes its time. */
const LONGEST_WAIT = 20_000;

/** A new phone with the whole application, as `index.ts` starts it, and demo restaurants for it alone. */
export async function phoneForTest() {
  await storage.clear();
  const server = await startDemo({ latency: 0 });
  process.env.EXPO_PUBLIC_SERVER_PROTOCOL = 'http';
  process.env.EXPO_PUBLIC_SERVER_DOMAIN = new URL(server.url).host;

  const underWay = new Set<Promise<unknown>>();
  const askDemo: typeof fetch = async (url, { method, body, headers } = {}) => {
    // No test talks to another machine.
    if (new URL(String(url)).hostname !== 'localhost') throw new Error('Not on this machine');
    const sent = { ...headers } as Record<string, string>;
    const asked = send(String(url), method, String(body ?? ''), LONGEST_WAIT, sent);
    underWay.add(asked);
    const { status, text } = await asked.finally(() => underWay.delete(asked));
    return new Response(text, { status });
  };

  // Each start has modules of its own, and the library must work with the same toolkit.
  let toolkit: typeof import('react-native');
  let library: typeof import('@testing-library/react-native');

  /** What is still being asked would count as lost, and be asked for again. */
  const end = async () => {
    library?.cleanup();
    while (underWay.size > 0) {
      await Promise.allSettled(underWay);
      await new Promise((resolve) => setTimeout(resolve));
    }
  };

  /** The last of them, since the screens below are still there. */
  const find = async (text: string | RegExp) => (await library.screen.findAllByText(text)).at(-1);

  return {
    server,
    find,

    /** Starts the application anew. Only what it has kept on the device is still there. */
    start: async () => {
      await end();
      jest.resetModules();
      toolkit = require('react-native');
      library = require('@testing-library/react-native/pure');
      library.configure({ asyncUtilTimeout: LONGEST_WAIT });
      const { Alert, AppRegistry, Image } = toolkit;
      jest.spyOn(Alert, 'alert').mockImplementation();
      // The test runner's own answers in an older way.
      jest.spyOn(Image, 'getSize').mockImplementation((_, tell) => tell?.(300, 200) as never);
      const register = jest.spyOn(AppRegistry, 'registerComponent');
      require('../../index');
      globalThis.fetch = askDemo;
      const Application = register.mock.lastCall?.[1]() as ComponentType;
      library.render(<Application />);
    },

    press: async (text: string | RegExp) => {
      await find(text);
      await new Promise((resolve) => setTimeout(resolve, REACTION));
      library.fireEvent.press(await find(text));
    },

    type: async (label: string, text: string) =>
      library.fireEvent.changeText((await library.screen.findAllByLabelText(label)).at(-1), text),

    /** Answers the system's dialog, once it says this. */
    answer: async (text: string, button: string) => {
      const dialog = () => jest.mocked(toolkit.Alert.alert).mock.lastCall;
      await library.waitFor(() => expect(dialog()).toContain(text));
      await library.act(async () =>
        dialog()?.[2]
          ?.find((one) => one.text === button)
          ?.onPress?.(),
      );
    },

    /** The web view in front. */
    page: async (): Promise<WebViewProps> => {
      const views = () => library.screen.UNSAFE_getAllByType('WebView' as unknown as ComponentType);
      return (await library.waitFor(views)).at(-1)?.props;
    },

    /** The guest turns to another application, or comes back. */
    turn: (state: AppStateStatus) =>
      library.act(async () => {
        for (const [, listener] of jest.mocked(toolkit.AppState.addEventListener).mock.calls) listener(state);
      }),

    close: async () => {
      await end();
      await server.close();
    },
  };
}
