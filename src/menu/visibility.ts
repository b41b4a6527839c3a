import { getCurrentVersion } from '../core/version';
import type { StoredProduct } from './types';

/**
 * Whether a menu list may show the product. Restaurants hide what older versions of the application can't sell;
 * `min_version` names the first one that can, such as "602.07".
 */
export function isShowProduct({ Active, Tags = {} }: Pick<StoredProduct, 'Active' | 'Tags'>): boolean {
  if (!Active) return false;
  if (!Tags.hide_from_mobile_app) return true;
  if (!Tags.min_version) return false;
  const firstVersion = Number.parseInt(Tags.min_version.replace('.', ''), 10);
  return Number.isNaN(firstVersion) || firstVersion < getCurrentVersion();
}
