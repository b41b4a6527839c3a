import { CacheService } from '../../core/CacheService';
import { navigate } from '../../navigation/navigationRef';
import type { ScreenParams } from '../../navigation/routeParams';
import { StoriesService } from './StoriesService';

jest.mock('../../navigation/navigationRef', () => ({
  navigate: jest.fn(),
  navigationRef: { isReady: () => true },
}));
jest.mock('../../core/ImageService');

const story = (id: string) => ({ id, image: `/${id}.jpg` });
const config = (...ids: string[]) => ({ version: 1, storiesList: ids.map(story), terminals: ['POINT'] });

const cache = CacheService.getInstance();
const remember = jest.spyOn(cache, 'cacheViewedStoriesIds').mockResolvedValue(undefined);
jest.spyOn(cache, 'getViewedStoriesIds').mockResolvedValue(['a', 'b']);

const close = () => {
  const [, params] = jest.mocked(navigate).mock.lastCall ?? [];
  (params as ScreenParams['Stories'] | undefined)?.onUnmount?.();
};

test('a run keeps its first stories; they open at the start and for their point, but never twice at a time', async () => {
  await StoriesService.validate(config('a', 'b', 'c'));
  await StoriesService.validate(config('d'));
  const service = new StoriesService();
  const onUnmount = jest.fn();
  expect(service.show({ onUnmount })).toBe(true);
  expect(service.showOnTerminalSelect(null, 'POINT')).toBe(false);
  expect(navigate).toHaveBeenCalledTimes(1);
  close();
  expect(onUnmount).toHaveBeenCalledTimes(1);

  expect(service.showOnTerminalSelect(null, 'OTHER')).toBe(false);
  for (let choice = 0; choice < 2; choice++) {
    expect(service.showOnTerminalSelect(null, 'POINT')).toBe(true);
    close();
  }

  service.cacheViewedStories();
  expect(remember).toHaveBeenCalledWith(['c']);
});
