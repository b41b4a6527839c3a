import { onKeyboardHidden, onKeyboardShown } from './keyboard';
import { windowSize } from './screenSize';

test('the keyboard is what covers the page, not a browser bar and not an enlarged page', () => {
  const viewport = Object.assign(new EventTarget(), { height: 0, offsetTop: 0, scale: 1 });
  Object.assign(window, { innerHeight: 700, visualViewport: viewport });
  Object.defineProperty(document.body, 'clientHeight', { value: 700 });
  const heard: unknown[] = [];
  onKeyboardShown((keyboard) => heard.push(keyboard));
  const end = onKeyboardHidden(() => heard.push('hidden'));
  const resize = (height: number, scale = 1) => {
    Object.assign(viewport, { height, scale });
    viewport.dispatchEvent(new Event('resize'));
    return heard.splice(0);
  };
  const moveTo = (offsetTop: number) => {
    Object.assign(viewport, { offsetTop });
    viewport.dispatchEvent(new Event('scroll'));
    return heard.splice(0);
  };

  expect(resize(650)).toEqual([]);
  expect(resize(350, 2)).toEqual([]);
  expect(resize(400)).toEqual([{ height: 300, top: 400, duration: 0 }]);
  expect(resize(400)).toEqual([]);
  expect(windowSize().height).toBe(700);
  const next = jest.fn();
  onKeyboardShown(next)();
  expect(next).toHaveBeenCalledWith({ height: 300, top: 400, duration: 0 });
  // Browsers move the visible part down to the field.
  expect(moveTo(250)).toEqual([{ height: 50, top: 650, duration: 0 }]);
  expect(moveTo(300)).toEqual([{ height: 0, top: 700, duration: 0 }]);
  // Safari enlarges the page for a field of small letters, and leaves it so.
  expect(resize(350, 8 / 7)).toEqual([]);
  expect(resize(612.5, 8 / 7)).toEqual(['hidden']);
  end();
  resize(400);
  expect(resize(700)).toEqual([]);
});
