/*
 * Plays the part of the native web view: the tests mount the connected screen with fake timers,
 * then call the handlers found on the view's props as the phone would. A load is reported as a new
 * address followed by the end of loading, and the clock is then moved on by hand. What counts is
 * the text on the screen and the calls that reach the navigation and link mocks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { openLink } from '../../platform/links';
import { Theme } from '../../theme/Theme';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { WebViewScreen } from './WebViewScreen';

// The mock gives a promise, as an async function does, and records the address without opening
// anything.
jest.mock('../../platform/links', () => ({ openLink: jest.fn(async () => {}) }));
jest.useFakeTimers();

const site = 'https://cafe.example';

function open(params: object) {
  const navigation = navigationForTest();
  render(
    <Provider store={storeWith({})}>
      <WebViewScreen navigation={navigation} route={{ name: 'Privacy', params }} />
    </Provider>,
  );
  return navigation;
}

/**
 * Read anew at each call, since a redraw may have replaced the handlers and the source.
 */
const page = () => screen.UNSAFE_getByType('WebView' as never).props;
const loads = (url: string) =>
  act(() => {
    page().onNavigationStateChange({ url });
    page().onLoad({ nativeEvent: { url } });
    jest.advanceTimersByTime(250);
  });
const { basic, updating, warnings } = Theme.dictionary;

test('the page lies under a loader until it is there, and a page that never comes can be asked for again', () => {
  open({ link: `${site}/mobile-privacy`, appColors: true });
  screen.getByText(updating.loading);
  // No load is reported in these 15 seconds, so the loader gives way to the error.
  act(() => jest.advanceTimersByTime(15_000));
  expect(screen.queryByText(updating.loading)).toBeNull();
  screen.getByText(warnings.networkRequestError);

  fireEvent.press(screen.getByText(basic.onceMore.toUpperCase()));
  screen.getByText(updating.loading);
  expect(page().source).toEqual({ uri: `${site}/mobile-privacy` });
  loads(page().source.uri);
  expect(screen.queryByText(updating.loading)).toBeNull();
  // A minute is well past the 15 seconds that brought the error above: a finished load must have
  // ended that wait.
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.queryByText(warnings.networkRequestError)).toBeNull();
});

test("a page that isn't a payment ends none, whatever its address says", () => {
  const navigation = open({ link: `${site}/order/complete/7` });
  loads(`${site}/order/complete/7`);
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(screen.queryByText(updating.loading)).toBeNull();
});

test("a payment ends on the shop's page, though a browser doesn't tell the address of another host", () => {
  const navigation = open({ link: site, isOnlinePayment: true, orderId: '7' });
  // Without an address a load can't end the payment. Later the address comes by the navigation
  // event alone, and the next load still carries none.
  act(() => page().onLoad({ nativeEvent: {} }));
  expect(navigation.navigate).not.toHaveBeenCalled();
  act(() => page().onNavigationStateChange({ url: `${site}/order/complete/7` }));
  act(() => page().onLoad({ nativeEvent: {} }));
  expect(navigation.navigate.mock.calls.map(([name]) => name)).toEqual(['Payment', 'OrderComplete']);
});

test("a bank's page that the phone has ended meanwhile can be asked for again", () => {
  open({ link: site, isOnlinePayment: true, orderId: '7' });
  loads(`${site}/pay`);
  expect(screen.queryByText(warnings.networkRequestError)).toBeNull();
  act(() => page().onRenderProcessGone());
  // getByText throws when the text is absent, so this press also proves that the retry is offered.
  fireEvent.press(screen.getByText(basic.onceMore.toUpperCase()));
  loads(`${site}/pay`);
  expect(screen.queryByText(warnings.networkRequestError)).toBeNull();
});

test('links of a dialler go to the system, those to the account sign-in go nowhere', () => {
  open({ link: site });
  const { onShouldStartLoadWithRequest: ask } = page();
  const addresses = ['tel:+79990000000', 'https://passport.yandex.ru/auth', `${site}/mobile-rules`];
  // False keeps the view from loading an address, true lets it go on.
  expect(addresses.map((url) => ask({ url }))).toEqual([false, false, true]);
  // Waiting timers run first, so that a link opened with a delay is counted too.
  act(() => jest.runOnlyPendingTimers());
  expect(jest.mocked(openLink).mock.calls).toEqual([['tel:+79990000000']]);
});
