import { drawForTest } from '../../platform/drawForTest';
import { PressSurface } from '../buttons/PressSurface';
import { FormItem } from './FormItem';

test('a row that isn’t pressed itself leaves the button in it alone', async () => {
  const share = <PressSurface onPress={() => undefined} accessibilityLabel="Поделиться" />;
  await drawForTest(<FormItem item={{ value: 'КОД' }} rightButtonComponent={share} />);
  // Browsers keep every press from what lies in a disabled button, and screen readers tell that it is one.
  const buttons = [...document.querySelectorAll('button')].map((button) => button.getAttribute('aria-label'));
  expect(buttons).toEqual(['Поделиться']);
  expect(document.querySelector('[aria-disabled]')).toBeNull();
});
