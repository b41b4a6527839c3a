/** The pictures with news that the restaurant shows its guests. */
export class StoriesService {
  /** Opens the stories that belong to a point; false when it has none. */
  showOnTerminalSelect(_onUnmount: (() => void) | null, _terminalId: string | null): boolean {
    return false;
  }
}
