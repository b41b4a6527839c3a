import type { Dictionary } from '../src/theme/dictionary/dictionary';
import { type DesignSettings, design } from './design';

/**
 * Where the restaurant's server is. Where `.env` doesn't name it, the browser version talks to the address that it was
 * opened from, and a developer's phone to the demo restaurants on his machine. A released phone has no server then.
 * The variables are written out in full: the bundler puts their values in place of exactly these texts.
 */
function serverAddress(): { protocol: string; domain: string } {
  const domain = process.env.EXPO_PUBLIC_SERVER_DOMAIN;
  if (domain) return { protocol: process.env.EXPO_PUBLIC_SERVER_PROTOCOL || 'https', domain };
  if (process.env.EXPO_OS === 'web' && typeof window !== 'undefined' && window.location?.host) {
    return { protocol: window.location.protocol.replace(':', ''), domain: window.location.host };
  }
  return { protocol: 'http', domain: process.env.NODE_ENV === 'production' ? '' : 'localhost:4000' };
}

export interface ClientSettingsRecord {
  readonly server: {
    readonly protocol: string;
    /** Host of the client's server until a restaurant with a host of its own is chosen. */
    readonly domain: string;
    /** The access key. All requests carry it but those that send a sign-in code or sign in the older way. */
    readonly ssid: string;
  };
  readonly settings: {
    /**
     * The default language, and the country that sign-in requests name. Prices have the currency of the language, unless
     * the restaurant names the tenge.
     */
    readonly country: 'RU' | 'UA';
    /** Least lengths that `validateAddress` asks for. No form does: there the restaurant's settings decide. */
    readonly validation?: {
      readonly address?: { readonly floor: number; readonly apartment: number; readonly doorway: number };
    };
    /** The cart offers no promo code. */
    readonly hidePromo?: boolean;
    /** The server domain whose products have tall pictures and cards to match. */
    readonly specialLayoutDomain?: string;
  };
  readonly design: DesignSettings;
}

export const ClientSettings: ClientSettingsRecord = {
  server: {
    ...serverAddress(),
    ssid: process.env.EXPO_PUBLIC_SERVER_KEY || '',
  },
  settings: {
    country: 'RU',
    validation: { address: { floor: 0, apartment: 0, doorway: 0 } },
  },
  design,
};

/** Names this application to the server's remote configuration; also that configuration's first values. */
export const AppIdentity = {
  applicationId: process.env.EXPO_PUBLIC_APPLICATION_ID || '',
  appVersion: 16,
};

export interface VersionRecord {
  /** Version of the code: 60206 is shown as 602.06. */
  readonly sourceVersion: number;
  /** Build step, in hundredths; 0.01 when absent. */
  readonly versionBuild?: number;
  readonly nativeVersion: number;
  readonly packagesVersion: number;
  readonly podsVersion: number;
}

export const VersionInfo: VersionRecord = {
  sourceVersion: 60206,
  versionBuild: 0.01,
  nativeVersion: 17,
  packagesVersion: 30,
  podsVersion: 30,
};

type PartialTexts<T> = { readonly [K in keyof T]?: T[K] extends object ? PartialTexts<T[K]> : T[K] };

/** What this client says or rounds differently: single texts by language, and corner radii by name. */
export const ClientOverride: {
  readonly dictionary?: { readonly [language: string]: PartialTexts<Dictionary> };
  readonly radius?: { readonly [name: string]: number };
} = {};
