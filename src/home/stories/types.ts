export interface StoryItem {
  /** By it the device remembers that the guest has seen the story. */
  readonly id?: unknown;
  readonly image: string;
}

/** The stories of a run, as the remote configuration gives them. */
export interface StoriesConfig {
  /** Those that the guest hasn't seen. */
  readonly storiesList: readonly StoryItem[];
  /** How long each one shows, in ms. */
  readonly duration: number;
  /** Taps pause and move on. Without them the stories play to their end. */
  readonly skip: boolean;
  /** Holds back the stories at the start. */
  readonly showOnlyFor: readonly string[];
  /** Points whose choice opens the stories again. */
  readonly terminals: readonly string[];
}

declare module '../../navigation/routeParams' {
  interface ScreenParams {
    Stories: { stories: StoriesConfig; onUnmount: (() => void) | null };
  }
}
