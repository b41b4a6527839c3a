import { ClientSettings } from '../../../client/settings';
import { bundleId, isIOS } from '../../platform/device';
import { canOpenLink } from '../../platform/links';
import { lookUpStoreVersion } from '../../platform/storeVersion';
import { logError } from '../logging';
import { messageOf } from '../outsideData';

/** Whether the store holds a newer version than this one; no when it can't tell. */
export async function isStoreVersionNewer(): Promise<boolean> {
  try {
    return (await lookUpStoreVersion(ClientSettings.settings.country)).isNeeded;
  } catch (error) {
    logError('check store version error', messageOf(error));
    return false;
  }
}

async function storePageUrl(): Promise<string> {
  try {
    return (await lookUpStoreVersion(ClientSettings.settings.country)).storeUrl;
  } catch (error) {
    logError('Failed to get store url', messageOf(error));
    return '';
  }
}

/**
 * The first link to the application's page in the store that this phone can open.
 * @param failure begins the log line of a link that can't even be checked
 */
export async function findStoreLink(
  appStoreLink: string | undefined,
  googlePlayLink: string | undefined,
  failure: string,
): Promise<string | undefined> {
  const storePage = await storePageUrl();
  const links = isIOS
    ? [appStoreLink, storePage.replace(/^itms-apps/, 'https')]
    : [`market://details?id=${bundleId}`, googlePlayLink, storePage];
  for (const link of links) {
    try {
      if (link && (await canOpenLink(link))) return link;
    } catch (error) {
      logError(failure + link, messageOf(error));
    }
  }
}
