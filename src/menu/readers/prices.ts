import { asText, entriesByKey, isRecord, number } from '../../core/outsideData';
import type { PriceTable } from '../discounts/types';

/** Nothing without an answer. Throws when the prices that it speaks of are missing. */
export function readPriceTable(answer: unknown): PriceTable | undefined {
  if (!isRecord(answer)) return undefined;
  const { HasAnyPriceModifier, VersionHash, ProductIdToModifiedPrice } = answer;
  const prices = HasAnyPriceModifier ? entriesByKey(ProductIdToModifiedPrice, readPrice) : {};
  if (!prices) throw new Error('no prices in the answer');
  return { prices, versionHash: asText(VersionHash), updateTime: Date.now() };
}

function readPrice(value: unknown): number | undefined {
  const price = number(value) ?? -1;
  return price >= 0 ? price : undefined;
}
