import { isValid, type Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { setSprite } from '#m/uts/sprites';

/** Lower values are no titles. */
export const FIRST_TITLE = 1000;
/** Above this the last digit is a flag: odd for an animated title. */
const LAST_PLAIN_ID = 1_000_000;

export function readTitle(value: number): { id: number; animated: boolean } {
  if (value <= LAST_PLAIN_ID) return { id: value, animated: true };
  return { id: Math.floor(value / 10), animated: value % 2 === 1 };
}

export function drawTitle(value: number, holder: Node, animatedAllowed: boolean): void {
  const { id, animated } = readTitle(value);
  holder.clearChildren();
  if (!animated) {
    setSprite(holder.getOrAddComponent(Sprite), `i/m/player/title/${id}`);
  } else if (animatedAllowed && isValid(holder)) {
    holder.removeComponent(Sprite);
    AiaCfg.I.showEffect(`e/player/title/${id}`, holder, 'loop');
  }
}

/** One of the numbers of a cell such as "200:320"; undefined when the cell lacks it. */
export function heightIn(cell: string | undefined, index: number): number | undefined {
  return Number(cell?.split(':')[index]) || undefined;
}
