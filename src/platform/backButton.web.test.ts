import { onBackPress, setNavigatorBack } from './backButton.web';

/** The browser tells of it some time later, and the page then goes back to where it was. */
const pressBack = async () => {
  const isTold = new Promise((resolve) => window.addEventListener('popstate', resolve, { once: true }));
  window.history.back();
  await isTold;
  await new Promise((resolve) => setTimeout(resolve, 100));
};

test('Back asks the newest handler first and the navigator last, and the page stays', async () => {
  const asked: string[] = [];
  const handler = (name: string, handles: boolean) => () => {
    asked.push(name);
    return handles;
  };
  setNavigatorBack(handler('navigator', true));
  const ends = [onBackPress(handler('screen', false)), onBackPress(handler('sheet', true))];
  window.dispatchEvent(new Event('pointerup'));
  const { length } = window.history;

  await pressBack();
  expect(asked.splice(0)).toEqual(['sheet']);

  ends[1]?.();
  await pressBack();
  await pressBack();
  expect(asked.splice(0)).toEqual(['screen', 'navigator', 'screen', 'navigator']);

  window.history.back();
  await pressBack();
  expect(asked.splice(0)).toContain('navigator');
  expect(window.history.state).toEqual({ backEntry: 2 });
  expect(window.history.length).toBe(length);

  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  expect(asked.splice(0)).toEqual(['screen', 'navigator']);
});
