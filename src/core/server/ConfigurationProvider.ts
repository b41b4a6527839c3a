import { AppIdentity, ClientSettings } from '../../../client/settings';
import { restart } from '../../platform/restart';
import { CacheService } from '../CacheService';

/** The server that the application talks to. */
export interface ServerConfig {
  readonly protocol: string;
  /** Host of the client's main server; a restaurant may have its own. */
  readonly domain: string;
  /** The access key. All requests carry it but those that send a sign-in code or sign in the older way. */
  readonly ssid: string;
  /** Names this application in the server's remote configuration. */
  readonly applicationId: string;
}

const buildConfig: ServerConfig = {
  protocol: ClientSettings.server.protocol,
  domain: ClientSettings.server.domain,
  ssid: ClientSettings.server.ssid,
  applicationId: AppIdentity.applicationId,
};

/** In ms. Gives the guest's last tap time to be seen before everything goes. */
const CHANGE_DELAY = 300;
const RESET_DELAY = 500;

/**
 * Which server this run talks to: the build's, or the one that support staff chose in debug mode.
 * A choice holds from the next start on, so it always ends in a restart.
 */
export class ConfigurationProvider {
  private static instance: ConfigurationProvider | undefined;

  isDebug = false;
  serverConfig = buildConfig;

  private readonly cache = new CacheService();

  static getInstance(): ConfigurationProvider {
    ConfigurationProvider.instance ??= new ConfigurationProvider();
    return ConfigurationProvider.instance;
  }

  /** In debug mode takes the cached profile, if there is one, for the rest of the run. */
  async setConfig(isDebug = false): Promise<void> {
    if (!isDebug) return;
    this.isDebug = true;
    this.serverConfig = (await this.cache.getDebugServerConfig()) ?? this.serverConfig;
  }

  isDebugWithCustomConfig(): boolean {
    const { protocol, domain, ssid, applicationId } = this.serverConfig;
    return (
      this.isDebug &&
      (protocol !== buildConfig.protocol ||
        domain !== buildConfig.domain ||
        ssid !== buildConfig.ssid ||
        applicationId !== buildConfig.applicationId)
    );
  }

  changeClient(profile: ServerConfig): Promise<void> {
    return restartAfter(CHANGE_DELAY, this.cache.cacheDebugServerConfig(profile));
  }

  disableDebugClientConfig(): Promise<void> {
    return restartAfter(RESET_DELAY, this.cache.cacheDebugServerConfig());
  }

  forceDisableDebug(): Promise<void> {
    return restartAfter(RESET_DELAY, this.cache.cacheDebugServerConfig(), this.cache.cacheIsDebugMode(false));
  }
}

/** Restarts once the cache has written, but not before the delay is over. */
async function restartAfter(delay: number, ...writes: readonly Promise<unknown>[]): Promise<void> {
  await Promise.all([...writes, new Promise((resolve) => setTimeout(resolve, delay))]);
  await restart();
}
