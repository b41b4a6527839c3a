import { ClientSettings } from './settings';

/** An address that begins with "/" lies at the client's own server. */
export function fullAddress(address: string): string {
  const { protocol, domain } = ClientSettings.server;
  return address.startsWith('/') ? `${protocol}://${domain}${address}` : address;
}
