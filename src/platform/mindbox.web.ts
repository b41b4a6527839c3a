import type { MindboxConfiguration } from './mindbox';
import { record } from './recorder';

export async function initMindbox(configuration: MindboxConfiguration): Promise<void> {
  record('mindbox', 'init', configuration);
}

export async function getMindboxDeviceUUID(): Promise<string> {
  throw new Error('Mindbox uninitialized');
}

export async function updateToken(token: string): Promise<void> {
  record('mindbox', 'updateToken', token);
}

export async function updateNotificationPermissionStatus(granted: boolean): Promise<void> {
  record('mindbox', 'updateNotificationPermissionStatus', granted);
}
