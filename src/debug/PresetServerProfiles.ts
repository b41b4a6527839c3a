import { asText, isRecord } from '../core/outsideData';
import type { ServerConfig } from '../core/server/ConfigurationProvider';

/**
 * Reads `{"name": {"domain": "…", "ssid": "…", "applicationId": "…"}}`. An entry that lacks one of the three is left out.
 * A mistake in the text costs the presets, not the application's start.
 */
export function readServerProfiles(json: string | undefined): Readonly<Record<string, ServerConfig>> {
  if (!json) return {};
  let sent: unknown;
  try {
    sent = JSON.parse(json);
  } catch {
    console.warn('EXPO_PUBLIC_PRESET_SERVERS is no JSON');
  }
  const profiles = Object.entries(isRecord(sent) ? sent : {}).flatMap(([name, server]) => {
    const { domain, ssid, applicationId } = isRecord(server) ? server : {};
    const profile = {
      protocol: 'https',
      domain: asText(domain) ?? '',
      ssid: asText(ssid) ?? '',
      applicationId: asText(applicationId) ?? '',
    };
    return Object.values(profile).every(Boolean) ? [[name, profile] as const] : [];
  });
  return Object.fromEntries(profiles);
}

/** Other restaurants' servers that support staff may need to reach. Only a build's own settings name them. */
export const PresetServerProfiles = readServerProfiles(process.env.EXPO_PUBLIC_PRESET_SERVERS);
