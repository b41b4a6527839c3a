import { render, screen } from '@testing-library/react-native';
import { Icon } from './Icon';
import { loadIconFonts } from './iconSets';

jest.unmock('./Icon');

beforeAll(loadIconFonts);

const glyph = () => screen.queryByText(/./, { includeHiddenElements: true })?.props;

test.each([
  ['ios-warning', undefined, 'warning'],
  ['ios-arrow-forward', 'ios', 'chevron-forward'],
  ['md-arrow-back', 'Material', 'arrow-back'],
  ['ios-more', '', 'ellipsis-horizontal'],
])('%s is drawn by its new name', (name, type, newName) => {
  render(<Icon name={name} type={type} />);
  const old = glyph();
  expect(old).toBeDefined();
  render(<Icon name={newName} />);
  expect(glyph()).toEqual(old);
});

test.each(['no-such-glyph', 'constructor', ''])('the unknown name "%s" leaves its place empty', (name) => {
  render(<Icon name={name} />);
  expect(glyph()).toBeUndefined();
  expect(screen.toJSON()).toMatchObject({ props: { style: { width: 24, height: 24 } } });
});
