import { guarded } from '../core/guard';
import { keyboard } from '../input/keyboard';
import { stage } from '../scene/Stage';
import { isTyping, listenToPointer } from './pointer';
import { Screen } from './Screen';
import { openTyping } from './typing';

/** The browser's frames jitter; one that comes this much early still counts, or 30 a second would become 20. */
const EARLY_MS = 4;
/** So long after a field has lost the focus a phone's keyboard has gone, and after a turn an iPhone's apps know the new size. */
const SETTLED_MS = 1000;
/** Of a phone's height a keyboard leaves a window less than this, and the bars of a browser more. */
const MOST_KEPT = 0.75;

/** Puts the scene on a canvas that fills the window, and turns the stage's clock from now on. */
export async function startEngine({ canvas }: { canvas: HTMLCanvasElement }): Promise<Screen> {
  const screen = await Screen.open(canvas);
  let displayWidth = window.screen.width;

  function measureWindow(): void {
    const { width, height } = stage.windowSize;
    const hasKeyboard = isTyping() && innerHeight < window.screen.height * MOST_KEPT;
    // A phone's keyboard takes height from the window, which must not shrink the game.
    if (hasKeyboard && innerWidth === width && innerHeight <= height) return;
    // Nor may it after a turn. How high the window really is shows only once the keyboard has gone.
    const isTurned = window.screen.width !== displayWidth;
    displayWidth = window.screen.width;
    stage.windowSize = { width: innerWidth, height: hasKeyboard && isTurned ? window.screen.height : innerHeight };
    stage.emit('window-resize');
    screen.fit();
  }

  let lastFrame = performance.now();
  function frame(now: number): void {
    requestAnimationFrame(frame);
    const elapsed = now - lastFrame;
    if (elapsed < 1000 / stage.frameRate - EARLY_MS) return;
    lastFrame = now;
    stage.step(elapsed / 1000);
    guarded('drawing', () => screen.draw());
  }

  window.addEventListener('resize', measureWindow);
  let settling: ReturnType<typeof setTimeout> | undefined;
  // Only after the last change: a keyboard that has just grown may still be on its way down.
  const measureLater = () => {
    clearTimeout(settling);
    settling = setTimeout(() => {
      const { width, height } = stage.windowSize;
      if (innerWidth !== width || innerHeight !== height) measureWindow();
    }, SETTLED_MS);
  };
  // Caught on its way down: the field that loses the focus goes from the page.
  for (const change of ['resize', 'blur']) window.addEventListener(change, measureLater, { capture: true });
  stage.on('resize', () => screen.fit());
  keyboard.open = (request) => openTyping(screen, request);
  listenToPointer(screen);
  measureWindow();
  requestAnimationFrame(frame);
  return screen;
}
