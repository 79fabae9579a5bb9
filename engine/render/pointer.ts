import { touches } from '../input/Touches';
import { stage } from '../scene/Stage';
import type { Screen } from './Screen';

/** A wheel that counts in lines is taken to mean lines of this height. */
const LINE_HEIGHT = 32;

/** Hands the first finger or the left mouse button, the wheel and the keys to the scene. */
export function listenToPointer(screen: Screen): void {
  const { canvas } = screen;
  let followed: number | null = null;
  /** By so many CSS pixels the picture has sunk under the finger, whose touch has closed a phone's keyboard. */
  let sunk = 0;
  const pointOf = ({ clientX, clientY }: MouseEvent) => screen.toWorld({ x: clientX, y: clientY + sunk });

  canvas.style.touchAction = 'none';
  canvas.addEventListener('pointerdown', (event) => {
    if (!event.isPrimary || event.button !== 0) return;
    // Keeps the browser's own click from taking the focus from an edit box that this tap is about to open.
    event.preventDefault();
    const { lifted } = screen;
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    sunk = lifted - screen.lifted;
    followed = event.pointerId;
    canvas.setPointerCapture(followed);
    touches.begin(pointOf(event), event.timeStamp);
  });
  canvas.addEventListener('pointermove', (event) => {
    if (event.pointerId === followed) touches.move(pointOf(event), event.timeStamp);
  });
  canvas.addEventListener('pointerup', (event) => {
    if (event.pointerId !== followed) return;
    followed = null;
    touches.end(pointOf(event), event.timeStamp);
    sunk = 0;
  });
  canvas.addEventListener('pointercancel', (event) => {
    if (event.pointerId !== followed) return;
    followed = null;
    touches.cancel();
    sunk = 0;
  });
  canvas.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      const unit = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 / screen.zoom : LINE_HEIGHT;
      touches.wheel(pointOf(event), (event.deltaY || event.deltaX) * unit);
    },
    { passive: false },
  );
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  window.addEventListener('keydown', (event) => {
    if (!isTyping()) stage.emit('keydown', event.code);
  });
}

export function isTyping(): boolean {
  return document.activeElement?.matches('input, textarea') ?? false;
}
