import type { StoreVersion } from './storeVersion';

/** A page is always the newest version. */
export async function lookUpStoreVersion(_country: string): Promise<StoreVersion> {
  return { isNeeded: false, storeUrl: '' };
}
