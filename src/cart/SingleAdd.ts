/** The screen or sheet that a dish is put together in. */
export interface AddingView {
  /** While this is true the button shows its loader. */
  setAdding(isAdding: boolean): void;
  /** Nothing else has been opened over it, and it isn't closing yet. */
  isInFront(): boolean;
  close(): void;
}

/**
 * One wish, one dish. Guests press again when they see nothing happen: while an add is on its way, and after a success
 * until the view has closed, further presses count for nothing. A view closes only itself, and only from the front:
 * whoever has gone on to something else meanwhile isn't thrown out of it.
 */
export class SingleAdd {
  private isTaken = false;
  private hasLeft = false;

  /** @param closeDelay ms from the success to the view's closing, so that the guest sees the button at rest */
  constructor(
    private readonly view: AddingView,
    private readonly closeDelay: number,
  ) {}

  /** @param add must end in one of its callbacks */
  start(add: (onSuccess: () => void, onFailure: () => void) => void): void {
    if (this.isTaken || this.hasLeft) return;
    this.isTaken = true;
    this.view.setAdding(true);
    add(
      () => {
        this.rest();
        setTimeout(() => {
          this.isTaken = false;
          if (!this.hasLeft && this.view.isInFront()) this.view.close();
        }, this.closeDelay);
      },
      () => {
        this.rest();
        this.isTaken = false;
      },
    );
  }

  /** The view has gone. An answer that comes later touches nothing. */
  leave(): void {
    this.hasLeft = true;
  }

  private rest(): void {
    if (!this.hasLeft) this.view.setAdding(false);
  }
}
