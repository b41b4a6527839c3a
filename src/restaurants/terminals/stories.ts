import { StoriesService } from '../../home/stories/StoriesService';

/** In ms. The guest sees his choice settle before the point's stories open. */
const STORIES_DELAY = 1500;

/** The guest has chosen this point, or an address that it cooks for. */
export function showStoriesOf(terminalId: string | null): void {
  setTimeout(() => new StoriesService().showOnTerminalSelect(null, terminalId), STORIES_DELAY);
}
