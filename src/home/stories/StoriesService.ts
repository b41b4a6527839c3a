import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { ImageService } from '../../core/ImageService';
import { onError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { navigate, navigationRef } from '../../navigation/navigationRef';
import { readStories } from './readStories';
import type { StoriesConfig } from './types';

interface ShowOptions {
  /** Called when the player closes. */
  onUnmount?: () => void;
  /** The point that cooks the order, where the guest has chosen one. */
  selectedTerminal?: string | null;
}

/** What the first construction brought, also when that was nothing. The stories stay the same for a whole run. */
let held: { readonly stories: StoriesConfig | undefined } | undefined;
let isPlayerOpen = false;

/** Pictures with news, which fill the screen one after the other. */
export class StoriesService {
  constructor(stories?: StoriesConfig) {
    held ??= { stories };
  }

  /** Takes the configuration's stories. Only those count that a run brings first. */
  static async validate(config: unknown): Promise<void> {
    if (!config) return;
    try {
      const viewedIds = (await CacheService.getInstance().getViewedStoriesIds()) ?? [];
      const stories = readStories(config, globals.api.restaurant, viewedIds);
      // The address under which the player asks for a picture, or each one would be loaded twice.
      ImageService.preloadImages(stories?.storiesList.map(({ image }) => `${image}?webp`) ?? []);
      new StoriesService(stories);
    } catch (error) {
      onError('Stories validate error', messageOf(error));
    }
  }

  /** Opens the player at the start, if there is something to play. Answers whether it does. */
  show({ onUnmount, selectedTerminal }: ShowOptions = {}): boolean {
    const { showOnlyFor = [] } = held?.stories ?? {};
    const isWanted =
      showOnlyFor.length === 0 || (showOnlyFor.includes('terminalMustSelect') && !selectedTerminal);
    return isWanted && open(onUnmount);
  }

  /** Opens the player for a guest who has chosen a point that it is meant for. */
  showOnTerminalSelect(onUnmount: (() => void) | null, terminalId: string | null): boolean {
    const isListed = !!terminalId && !!held?.stories?.terminals.includes(terminalId);
    return isListed && open(onUnmount);
  }

  /** Remembers the stories of this run as seen, in place of those of earlier runs. */
  cacheViewedStories(): void {
    const ids = held?.stories?.storiesList.flatMap(({ id }) => (id ? [id] : [])) ?? [];
    if (ids.length > 0) CacheService.getInstance().cacheViewedStoriesIds(ids);
  }
}

/** A player that is open keeps what it was opened with: whoever waits for its end must hear of it. */
function open(onUnmount: (() => void) | null = null): boolean {
  const stories = held?.stories;
  if (!stories || isPlayerOpen) return false;
  isPlayerOpen = true;
  const onClose = () => {
    isPlayerOpen = false;
    onUnmount?.();
  };
  const play = () => navigate('Stories', { stories, onUnmount: onClose });
  if (navigationRef.isReady()) {
    play();
  } else {
    // At the start the home screen is there before the navigator that holds it.
    const stop = navigationRef.addListener('ready', () => {
      stop();
      play();
    });
  }
  return true;
}
