import { asText, isRecord, list, number, ownField, texts } from '../../core/outsideData';
import type { StoriesConfig, StoryItem } from './types';

/** The highest version of the stories' format that this application knows. */
const STORIES_VERSION = 1;

const DEFAULT_DURATION = 4000;

/** An animation without a sound length would never end, and the guest with it. */
const readDuration = (duration: unknown) =>
  typeof duration === 'number' && duration >= 0 && duration < Number.POSITIVE_INFINITY
    ? duration
    : DEFAULT_DURATION;

/**
 * The stories to play; nothing where there are none, or where they are not sound as a whole.
 * @param restaurant the configuration may hold stories for each restaurant
 * @param viewedIds of stories that the guest has seen
 */
export function readStories(
  config: unknown,
  restaurant: string | undefined,
  viewedIds: readonly unknown[],
): StoriesConfig | undefined {
  if (!isRecord(config)) return undefined;
  const sent = config.storiesList ? config : ownField(config, restaurant ?? '');
  if (!isRecord(sent)) return undefined;

  const version = number(sent.version);
  const entries = list(sent.storiesList);
  if (!version || version > STORIES_VERSION || !entries) return undefined;

  const storiesList: StoryItem[] = [];
  for (const entry of entries) {
    const image = isRecord(entry) && asText(entry.image);
    if (!image) return undefined;
    if (!entry.id || !viewedIds.includes(entry.id)) storiesList.push({ id: entry.id, image });
  }
  if (storiesList.length === 0) return undefined;

  return {
    storiesList,
    duration: readDuration(sent.duration),
    skip: typeof sent.skip === 'boolean' ? sent.skip : true,
    showOnlyFor: texts(sent.showOnlyFor),
    terminals: texts(sent.terminals),
  };
}
