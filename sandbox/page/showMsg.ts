/** Shows a message of the platform's own, over the game. */
export function showMsg(text: string): void {
  // The headless game has no page to show it on.
  if (typeof document === 'undefined') return;
  const dialog = document.createElement('dialog');
  dialog.id = 'kit-message';
  dialog.style.cssText = 'padding:24px 32px;border:0;border-radius:8px;font:18px/1.6 sans-serif;text-align:center';
  const line = document.createElement('p');
  line.textContent = text;
  const button = document.createElement('button');
  button.textContent = '确定';
  button.style.cssText = 'padding:6px 32px;font:inherit';
  button.onclick = () => dialog.remove();
  dialog.append(line, button);
  document.body.append(dialog);
  dialog.showModal();
}
