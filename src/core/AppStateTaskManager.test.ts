import type { ApplicationState } from '../platform/appState';
import { AppStateTaskManager, Task } from './AppStateTaskManager';

let move: (...states: ApplicationState[]) => void;
jest.mock('../platform/appState', () => ({
  onAppStateChange: (listener: (state: ApplicationState) => void) => {
    move = (...states) => states.forEach(listener);
    return () => undefined;
  },
}));

let manager: AppStateTaskManager;
beforeEach(() => {
  manager = new AppStateTaskManager();
});
afterEach(() => manager.dispose());

test('a resume task runs once, at the first return from the background', () => {
  const work = jest.fn();
  manager.addResumeTask(new Task('key', () => work('replaced')));
  manager.addResumeTask(new Task('key', () => work('last')));

  move('inactive', 'active');
  expect(work).not.toHaveBeenCalled();

  move('inactive', 'background', 'inactive', 'active', 'background', 'active');
  expect(work.mock.calls).toEqual([['last']]);
});

test('a task that queues itself again waits for the next move, and a failing one stops no other', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const work: jest.Mock = jest.fn(() => manager.addBackgroundTask(new Task('again', work)));
  const repeated = jest.fn();
  manager.addBackgroundTask(new Task('broken', () => Promise.reject(new Error('no'))));
  manager.addBackgroundTask(new Task('again', work));
  manager.addBackgroundTask(new Task('repeated', repeated, true));

  move('background');
  expect(work).toHaveBeenCalledTimes(1);
  move('active', 'background');
  expect(work).toHaveBeenCalledTimes(2);
  expect(repeated).toHaveBeenCalledTimes(2);
});

test('there is one manager', () => {
  expect(new AppStateTaskManager()).toBe(manager);
});
