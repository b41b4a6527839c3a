import { onKeyboardHidden, onKeyboardShown } from './keyboard';

test('the keyboard is what covers the page, not a browser bar and not an enlarged page', () => {
  const viewport = Object.assign(new EventTarget(), { height: 0, scale: 1 });
  Object.assign(window, { innerHeight: 700, visualViewport: viewport });
  const heard: object[] = [];
  onKeyboardShown((keyboard) => heard.push(keyboard));
  const end = onKeyboardHidden((keyboard) => heard.push(keyboard));
  const resize = (height: number, scale = 1) => {
    Object.assign(viewport, { height, scale });
    viewport.dispatchEvent(new Event('resize'));
    return heard.splice(0);
  };

  expect(resize(650)).toEqual([]);
  expect(resize(350, 2)).toEqual([]);
  expect(resize(400)).toEqual([{ height: 300, top: 400, duration: 0 }]);
  expect(resize(400)).toEqual([]);
  expect(resize(700)).toEqual([{ height: 0, top: 700, duration: 0 }]);
  end();
  resize(400);
  expect(resize(700)).toEqual([]);
});
