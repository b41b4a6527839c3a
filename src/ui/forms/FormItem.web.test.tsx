import { drawForTest } from '../../platform/drawForTest';
import { PressSurface } from '../buttons/PressSurface';
import { FormItem } from './FormItem';

test('a row that can’t be pressed leaves the button in it alone', async () => {
  const share = <PressSurface onPress={() => undefined} accessibilityLabel="Поделиться" />;
  await drawForTest(
    <FormItem
      disabled
      item={{ value: 'КОД', ignored: true }}
      onPress={() => undefined}
      rightButtonComponent={share}
    />,
  );
  // Browsers keep every press from what lies in a disabled button.
  const buttons = [...document.querySelectorAll('button')].map((button) => button.getAttribute('aria-label'));
  expect(buttons).toEqual(['Поделиться']);
});
