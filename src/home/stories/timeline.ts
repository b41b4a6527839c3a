/**
 * The progress of a player is one number from 0 to the number of stories: 1.5 is the middle of the second one.
 */

/** In ms. Whoever presses longer holds the story. */
export const LONG_PRESS = 200;

/** Where a short press on the left half leads: to the beginning of the story before. */
export function previousStory(progress: number, count: number): number {
  if (progress < 2) return 0;
  return progress === count ? count - 2 : Math.floor(progress) - 1;
}

/** Where a short press on the right half leads; null at the last story, which closes the player. */
export const nextStory = (progress: number, count: number): number | null =>
  progress > count - 1 ? null : Math.floor(progress) + 1;

/** Which story shows. */
export const storyAt = (progress: number, count: number): number => Math.min(Math.floor(progress), count - 1);
