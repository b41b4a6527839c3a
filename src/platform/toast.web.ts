/** As long as a short toast stays on an Android phone, in ms. */
const SHORT = 2000;

export function showToast(text: string): void {
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.textContent = text;
  toast.style.cssText =
    'position:fixed;z-index:1000;left:50%;bottom:80px;transform:translateX(-50%);max-width:80%;' +
    'padding:12px 20px;border-radius:24px;background:#323232;color:#fff;font:14px sans-serif;pointer-events:none';
  document.body.append(toast);
  setTimeout(() => toast.remove(), SHORT);
}
