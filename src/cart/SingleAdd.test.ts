import { SingleAdd } from './SingleAdd';

const DELAY = 800;

function open() {
  const view = { setAdding: jest.fn(), isInFront: jest.fn(() => true), close: jest.fn() };
  const ends: { succeed: () => void; fail: () => void }[] = [];
  const single = new SingleAdd(view, DELAY);
  const press = () => single.start((succeed, fail) => ends.push({ succeed, fail }));
  return { view, ends, single, press };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('impatient presses buy one dish; after a failure the next press works', () => {
  const { view, ends, press } = open();
  press();
  press();
  expect(ends).toHaveLength(1);
  ends[0]?.fail();
  expect(view.setAdding).toHaveBeenLastCalledWith(false);

  press();
  ends[1]?.succeed();
  press();
  expect(ends).toHaveLength(2);
  jest.advanceTimersByTime(DELAY);
  expect(view.close).toHaveBeenCalledTimes(1);
});

test('what the guest has opened meanwhile stays, and a view that he has left is not touched', () => {
  const covered = open();
  covered.press();
  covered.ends[0]?.succeed();
  covered.view.isInFront.mockReturnValue(false);
  jest.advanceTimersByTime(DELAY);
  expect(covered.view.close).not.toHaveBeenCalled();
  covered.press();
  expect(covered.ends).toHaveLength(2);

  const left = open();
  left.press();
  left.view.setAdding.mockClear();
  left.single.leave();
  left.ends[0]?.succeed();
  jest.advanceTimersByTime(DELAY);
  expect(left.view.setAdding).not.toHaveBeenCalled();
  expect(left.view.close).not.toHaveBeenCalled();
});
