import { mapsLibrary } from '../../../client/maps';
import { systemName } from '../../platform/device';
import { logError } from '../logging';
import { queryText } from '../server/encoding';
import { RequestError } from '../server/http';
import { externalGet } from '../server/request';

/** Whether the maps service takes the key: it gives its library only for a good one. Never fails. */
export async function checkMapsApiKeyValid(apikey: string): Promise<boolean> {
  if (!apikey) return false;
  const language = { lang: 'ru_RU' };
  try {
    const { status } = await externalGet(`${mapsLibrary}?${queryText({ apikey, ...language })}`);
    return status === 200;
  } catch (error) {
    // A browser hides answers that aren't meant for our pages. The map's own page will find out.
    if (systemName === 'web' && error instanceof RequestError && error.status === undefined) return true;
    // The address is logged without the key.
    logError(`checkIsKeyValid error with path ${mapsLibrary}?${queryText(language)}`, error);
    return false;
  }
}
