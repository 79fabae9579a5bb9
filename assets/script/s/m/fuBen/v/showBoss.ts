import type { Node } from '#engine';
import { AiaPly } from '#m/act/AiaPly';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';

/** Makes that figure the holder's only child. The same one again costs nothing. */
export function showBoss(holder: Node, animId: number | string | undefined): void {
  const name = `boss${animId}`;
  if (holder.getChildByName(name)) return;
  holder.clearChildren();
  if (animId) holder.addChild(new AiaPly(Number(animId), ACTION_RES_TYPE.PET, ACTION_DIRECT.LEFT_DOWN), 0, name);
}
