/*
 * Draws a link in a browser document and checks that Tab can reach it and Enter opens it once.
 */
import { act } from 'react';
import { drawForTest } from '../../platform/drawForTest';
import { TextLink } from './TextLink';

test('a link in a text is reached and opened by the keyboard', async () => {
  const open = jest.fn();
  const title = 'Акции';
  await drawForTest(<TextLink onPress={open}>{title}</TextLink>);
  const link = document.querySelector<HTMLElement>('[role=link]');
  expect(link?.tabIndex).toBe(0);
  act(() => {
    // React listens at the root, so the event must bubble.
    link?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
  });
  expect(open).toHaveBeenCalledTimes(1);
});
