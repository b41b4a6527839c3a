/**
 * Lets the guest pass the captcha that a request waits for, and repeats the request. Drawn last in a screen's content,
 * and only while the screen has the focus: each one that is drawn would repeat it.
 */
export function Recpatcha() {
  return null;
}
