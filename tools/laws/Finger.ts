import { type Node, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { type Meaning, meaningOf } from '#m/ui/meaning';
import type { Swaps } from '#tests/headless/Swaps';
import { shown, textOf } from '#tools/browser/Sight';
import { Seen } from './Seen';

/** What follows later is no answer to the tap. */
const ANSWER_SECONDS = 1;
/** Whoever taps again sooner has not read what the page says now. */
const READING_SECONDS = 0.5;
const QUESTION = /是否|[？?]/;
/** Of what may be bought from now on, as often as it lacks. */
const UNIT_PRICE = /单价/;

/** Knows what the player has tapped last, and what he was asked there. */
export class Finger {
  /** All that has been played. */
  seconds = 0;
  tappedAt = -Infinity;
  /** It goes on tapping. */
  isHurried = false;
  /** The words on the last button. */
  words = '';
  /** The question that it has answered, or nothing. */
  question = '';
  /** The window in which he has tapped, as it was then. */
  seen?: Seen;
  /** The prices that the button itself takes. */
  prices: Meaning['costs'] = [];
  /** The questions in which he was told what one piece costs. */
  readonly offers: Seen[] = [];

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
    const view = button && viewOf(button);
    this.seen = view ? new Seen(view) : undefined;
    const texts = this.seen?.words ?? '';
    this.prices = button ? meaningOf(button).costs : [];
    this.isHurried = this.seconds - this.tappedAt < READING_SECONDS;
    this.tappedAt = this.seconds;
    this.words = button ? textsOf(button) : '';
    this.question = QUESTION.test(texts) ? texts : '';
    if (this.seen && UNIT_PRICE.test(this.question)) this.offers.push(this.seen);
  }
}

export const textsOf = (node: Node) => shown(node).map(textOf).filter(Boolean).join(' ');

/** The window or popup that holds the node. */
function viewOf(node: Node): Node | undefined {
  const layers = GmMgr.current?.node.children ?? [];
  let view: Node | null = node;
  while (view && !layers.includes(view.parent!)) view = view.parent;
  return view ?? undefined;
}
