/** Heads and head frames on sprites, for every widget that shows a portrait. */
import type { Sprite } from '#engine';
import { JxZY } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { emptyHolder, loopOn } from './loopingSheet';

const NO_HEAD = 'i/com/g/role_moren';
const PLAIN_FRAME = '3112001';
const FRAME_RATE = 11;

export function showHead(sprite: Sprite | null, animId: string): void {
  setSprite(sprite, animId ? `i/m/roleHead/${animId}` : NO_HEAD);
}

export function showHeadFrame(sprite: Sprite | null, animId: string, moves: boolean): void {
  if (!sprite) return;
  sprite.enabled = !moves;
  if (moves) {
    loopOn(sprite.node, `e/newCht/ui_${animId}`, FRAME_RATE);
    return;
  }
  emptyHolder(sprite.node);
  setSprite(sprite, `i/m/roleHead/${animId || PLAIN_FRAME}`);
}

/** By the id in a server's record. 0 or an unknown one gives the plain picture, as for the next. */
export function showHeadOf(sprite: Sprite | null, headId: number): void {
  showHead(sprite, JxZY(headId).AnimId);
}

export function showHeadFrameOf(sprite: Sprite | null, frameId: number): void {
  const { AnimId, IsJd } = JxZY(frameId);
  showHeadFrame(sprite, AnimId, IsJd !== 0);
}
