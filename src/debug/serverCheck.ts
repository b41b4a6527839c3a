import { punycode } from '../core/domain';
import { expectSuccess } from '../core/server/answer';
import type { ServerConfig } from '../core/server/ConfigurationProvider';
import { queryText } from '../core/server/encoding';
import { externalGet } from '../core/server/request';
import type { ServerAnswer } from '../core/server/types';

/** The server knows the access key. */
export const hasRestaurant = (server: ServerConfig): Promise<boolean> =>
  answers(server, '/api/json/restaurant', { ssid: server.ssid });

/** The server has a configuration for the application. */
export const hasConfiguration = (server: ServerConfig): Promise<boolean> =>
  answers(server, '/api/json/appconfig', { ssid: server.ssid, id: server.applicationId });

/** Asks a server that isn't the application's own: the session stays out of it. */
async function answers(
  { protocol, domain }: ServerConfig,
  path: string,
  params: Record<string, string>,
): Promise<boolean> {
  try {
    const url = `${protocol}://${punycode(domain)}${path}?${queryText(params)}`;
    return Boolean(expectSuccess(await externalGet<ServerAnswer>(url)));
  } catch {
    return false;
  }
}
