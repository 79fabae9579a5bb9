import type { Typing, TypingRequest } from '../input/keyboard';
import { stage } from '../scene/Stage';
import type { Screen } from './Screen';

/** Design pixels that stay free between the field and a phone's keyboard. */
const ROOM_BELOW = 20;
/** The code of a key that an input method has taken. Safari ends the spelling before it tells of the Enter that did so. */
const TAKEN = 229;

/** Lays a real input element over the canvas: only that gets input methods and a phone's keyboard right. */
export function openTyping(screen: Screen, request: TypingRequest): Typing {
  const field: HTMLInputElement | HTMLTextAreaElement = document.createElement(
    request.multiline ? 'textarea' : 'input',
  );
  if (field instanceof HTMLInputElement) field.type = request.password ? 'password' : 'text';
  if (request.numeric) field.inputMode = 'numeric';
  field.value = request.text;
  field.placeholder = request.placeholder;
  field.autocomplete = 'off';
  field.spellcheck = false;
  // Else an iPhone begins account names with a capital letter, and makes words of them that it knows.
  field.autocapitalize = 'off';
  field.setAttribute('autocorrect', 'off');
  field.style.cssText = 'position:fixed;margin:0;padding:0;border:0;outline:0;background:none;resize:none';
  field.style.color = request.color.toString();
  field.style.textAlign = request.align;
  field.style.fontFamily = request.fontFamily ? `"${request.fontFamily}", sans-serif` : 'sans-serif';

  function follow(): void {
    const { x, y, width, height } = request.box();
    screen.keepInSight(y - ROOM_BELOW);
    const corner = screen.toWindow({ x, y: y + height });
    field.style.left = `${corner.x}px`;
    field.style.top = `${corner.y}px`;
    field.style.width = `${width * screen.zoom}px`;
    field.style.height = `${height * screen.zoom}px`;
    field.style.fontSize = `${request.fontSize * screen.zoom}px`;
    // Behind the canvas it keeps the focus, and neither shows through a message box nor takes its taps.
    field.style.zIndex = request.isCovered() ? '-1' : '';
  }

  const listening = new AbortController();
  const listen = <Type extends keyof HTMLElementEventMap>(
    type: Type,
    handler: (event: HTMLElementEventMap[Type]) => void,
  ) => (field as HTMLElement).addEventListener(type, handler, { signal: listening.signal });
  // While an input method is at work the field holds its spelling, which must be neither cut nor reported.
  let composing = false;
  listen('compositionstart', () => {
    composing = true;
  });
  listen('compositionend', () => {
    composing = false;
    request.changed(field.value);
  });
  listen('input', () => {
    if (!composing) request.changed(field.value);
  });
  listen('keydown', (event) => {
    if (event.key === 'Enter' && !composing && event.keyCode !== TAKEN && !request.multiline) request.returned();
  });
  listen('blur', () => {
    // Safari may leave an unfinished spelling without a word.
    if (composing) request.changed(field.value);
    request.ended();
  });

  follow();
  stage.on('frame-end', follow);
  document.body.append(field);
  // Inside a frame only the browser knows of a phone's keyboard, and has to bring the field in sight.
  field.focus({ preventScroll: self === top });

  return {
    setText(text) {
      if (field.value !== text) field.value = text;
    },
    close() {
      listening.abort();
      stage.off('frame-end', follow);
      // Else only some browsers tell that the focus has gone.
      field.blur();
      field.remove();
      screen.lift(0);
    },
  };
}
