/** Guests double-tap. A second press within this time, in ms, is taken for the same press. */
const TAP_GUARD = 300;

/** For what must not happen twice for one wish, where the button is ready again before the second tap. */
export class TapGuard {
  private lastPressTime = Number.NEGATIVE_INFINITY;

  /** False for a press that belongs to the last one. */
  accepts(): boolean {
    const now = performance.now();
    if (now - this.lastPressTime < TAP_GUARD) return false;
    this.lastPressTime = now;
    return true;
  }
}
