import { AppConfigService } from '../../core/AppConfigService';
import { fakeServer } from '../../core/server/fakeServer';
import { storeWith } from '../storeWith';
import { readConfiguration } from './configuration';

const mockFetch = jest.fn();
jest.mock('../../addresses/thunks', () => ({ fetchAddresses: () => async () => mockFetch() }));

test('the addresses are read again when maps are known only after the start', async () => {
  const answers = { '/api/json/appconfig': { config: { mapsApiKey: 'key' } } };
  fakeServer(answers);
  const store = storeWith({ application: { dataLoaded: true } });
  for (const times of [1, 1]) {
    await store.dispatch(readConfiguration());
    expect(mockFetch).toHaveBeenCalledTimes(times);
  }
  expect(AppConfigService.getInstance().isUseMaps()).toBe(true);
});
