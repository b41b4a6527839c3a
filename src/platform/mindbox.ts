import { NativeModules } from 'react-native';
import { withTimeLimit } from './timeLimit';

export interface MindboxConfiguration {
  endpointId: string;
  domain: string;
  subscribeCustomerIfCreated: boolean;
  shouldCreateCustomer: boolean;
}

/** How long the service may take to name the device, in ms. It keeps silent when it fails, and the start waits for it. */
const ANSWER_LIMIT = 3000;

let isInitialized = false;

export async function initMindbox(configuration: MindboxConfiguration): Promise<void> {
  // Once the package has refused a configuration, it refuses every later one.
  if (!configuration.endpointId || !configuration.domain)
    throw new Error('Mindbox endpoint or domain is missing');
  const sdk = connect();
  await sdk.initialize(configuration);
  if (!sdk.initialized) throw new Error('Mindbox has not started');
  isInitialized = true;
}

export async function getMindboxDeviceUUID(): Promise<string> {
  if (!isInitialized) throw new Error('Mindbox uninitialized');
  const answer = new Promise<string>((resolve) => connect().getDeviceUUID(resolve));
  return withTimeLimit(answer, ANSWER_LIMIT, 'Mindbox has not named the device');
}

export async function updateToken(token: string): Promise<void> {
  if (isInitialized) await connect().updateToken(token);
}

export async function updateNotificationPermissionStatus(granted: boolean): Promise<void> {
  // Only newer versions of the package have this call.
  if (isInitialized) await connect().updateNotificationPermissionStatus?.(granted);
}

interface MindboxPackage {
  readonly initialized: boolean;
  initialize(configuration: MindboxConfiguration): Promise<void>;
  getDeviceUUID(callback: (uuid: string) => void): void;
  updateToken(token: string): Promise<void>;
  updateNotificationPermissionStatus?(granted: boolean): Promise<void>;
}

/** The package throws as soon as it is loaded without its native half. */
function connect(): MindboxPackage {
  if (!NativeModules.MindboxSdk) throw new Error('Mindbox is not part of this build');
  return (require('mindbox-sdk') as typeof import('mindbox-sdk')).default;
}
