import { onAppStateChange } from './appState';

it('takes a hidden page for an application in the background', () => {
  const visibility = jest.spyOn(document, 'visibilityState', 'get');
  const states: string[] = [];
  const stop = onAppStateChange((state) => states.push(state));
  const turn = (state: DocumentVisibilityState) => {
    visibility.mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  };

  turn('hidden');
  turn('visible');
  stop();
  turn('hidden');

  expect(states).toEqual(['background', 'active']);
});
