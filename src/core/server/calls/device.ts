import { systemName } from '../../../platform/device';
import { getCurrentVersionString } from '../../version';
import { LONGEST_WAIT } from '../answerInTime';
import { post } from '../request';

/** The server's codes for where its guests come from. */
const MOBILE_APPLICATION = 2;
const hardwareTypes = { web: 0, android: 1, ios: 2 };

/** The server's code for the service that delivers push messages. */
const PUSH_SERVICE = 2;

export const setStateSource = (mindboxDeviceUUID?: string) =>
  post('/api/json/setStateSource', {
    mobileApp: true,
    version: getCurrentVersionString(),
    guestTerminalSoftwareType: MOBILE_APPLICATION,
    guestTerminalHardwareType: hardwareTypes[systemName],
    ...(mindboxDeviceUUID && { mindboxDeviceUUID }),
  });

export const postDeviceInfo = (deviceInfo: object) => post('/api/json/deviceInfo', deviceInfo);

export const postPushNotificationToken = (token: string, deviceInfo?: object) =>
  post('/api/json/pushregistration', { registrationId: token, service: PUSH_SERVICE, ...deviceInfo });

export const removePushNotificationToken = (deviceInfo?: object) =>
  post('/api/json/pushregistration', { service: PUSH_SERVICE, registrationId: '', ...deviceInfo });

/** A silent server is what most lines tell of. They don't wait for long, or they would keep the guest's requests out. */
export const errorLog = (message: string, tag: string, level: string, navigatorInfo?: unknown) =>
  post(
    '/api/log',
    { Level: level, Msg: message, Tag: tag, ...(navigatorInfo ? { NavigatorInfo: navigatorInfo } : {}) },
    {},
    LONGEST_WAIT,
  );
