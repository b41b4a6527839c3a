import { leavePage } from './backButton.web';

/** Goes back to the page that the guest came from, or leaves an empty tab: a page can't close a tab that it didn't open. */
export function exitApp(): void {
  if (!leavePage()) window.location.assign('about:blank');
}
