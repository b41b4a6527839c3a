import { getAnalyticsInstanceId, logAnalyticsEvent } from './analytics';
import { appMetrica } from './appMetrica';
import { getMindboxDeviceUUID, initMindbox, updateToken } from './mindbox';
import { getPushToken, onPushMessage, requestPushPermission } from './push';

describe('a phone build without the outside services', () => {
  it('goes without push messages and analytics', async () => {
    expect(await requestPushPermission()).toBe(false);
    expect(await getPushToken()).toBe('');
    onPushMessage(() => undefined);
    await logAnalyticsEvent('app_open');
    expect(await getAnalyticsInstanceId()).toBeUndefined();
    expect(appMetrica).toBeUndefined();
  });

  it('says so when Mindbox is asked for', async () => {
    const configuration = {
      endpointId: 'endpoint',
      domain: 'example.com',
      subscribeCustomerIfCreated: true,
      shouldCreateCustomer: true,
    };
    await expect(initMindbox(configuration)).rejects.toThrow('not part of this build');
    await expect(getMindboxDeviceUUID()).rejects.toThrow('Mindbox uninitialized');
    await updateToken('token');
  });
});
