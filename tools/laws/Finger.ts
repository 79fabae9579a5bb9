import { type Node, touches } from '#engine';
import { shown, textOf } from '#tools/browser/Sight';
import type { Swaps } from '../headless/Swaps';

/** What follows later is no answer to the tap. */
const ANSWER_SECONDS = 1;

/** Knows what the player has tapped last. */
export class Finger {
  /** All that has been played. */
  seconds = 0;
  /** The words on the last button. */
  words = '';
  private tappedAt = -Infinity;

  constructor(swaps: Swaps) {
    const begin = touches.begin.bind(touches);
    swaps.set(touches, {
      begin: (...args: Parameters<typeof begin>) => {
        this.look(touches.hitTest(args[0]));
        begin(...args);
      },
    });
  }

  get hasJustTapped(): boolean {
    return this.seconds - this.tappedAt <= ANSWER_SECONDS;
  }

  private look(button: Node | null): void {
    this.tappedAt = this.seconds;
    this.words = button ? shown(button).map(textOf).filter(Boolean).join(' ') : '';
  }
}
