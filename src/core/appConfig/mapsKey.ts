import { mapsLibrary } from '../../../client/maps';
import { logError } from '../logging';
import { queryText } from '../server/encoding';
import { externalGet } from '../server/request';

/** Whether the maps service takes the key: it gives its library only for a good one. Never fails. */
export async function checkMapsApiKeyValid(apikey: string): Promise<boolean> {
  if (!apikey) return false;
  const language = { lang: 'ru_RU' };
  try {
    const { status } = await externalGet(`${mapsLibrary}?${queryText({ apikey, ...language })}`);
    return status === 200;
  } catch (error) {
    // The address is logged without the key.
    logError(`checkIsKeyValid error with path ${mapsLibrary}?${queryText(language)}`, error);
    return false;
  }
}
