import { CacheService } from '../../core/CacheService';
import { asRecord } from '../../core/outsideData';

/** Wishes by their names. */
type Wishes = Readonly<Record<string, string>>;

/** Without those that the guest has given up. */
export const textsOf = (wishes: object): Wishes =>
  Object.fromEntries(Object.entries(wishes).filter(([, wish]) => typeof wish === 'string'));

/** Those that the comment holds since an earlier try, perhaps in an earlier run. */
export const getWrittenWishes = async (restaurantId: string): Promise<Wishes> =>
  textsOf(asRecord(await CacheService.getInstance().getWrittenWishes(restaurantId)));

/**
 * The order's comment with the guest's wishes before it, each once and on a line of its own.
 * @param written the wishes that an earlier try has put there; those given up since are taken out
 */
export function commentWithWishes(
  comment: string,
  wishes: readonly string[],
  written: readonly string[],
): string {
  if (wishes.length + written.length === 0) return comment;
  const own = comment.split('\n').filter((line) => !wishes.includes(line) && !written.includes(line));
  return [...new Set(wishes), ...own].join('\n').trim();
}
