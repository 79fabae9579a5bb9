import type { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/AiaCfg';

/** Makes the beast the holder's only figure. One that stands there already goes on playing. */
export function showBeast(holder: Node, resId: number): void {
  const [shown] = holder.children;
  if (shown instanceof AiaCom && shown.resourceID === resId) return;
  holder.clearChildren();
  holder.addChild(new AiaCom(resId, ACTION_RES_TYPE.BEAST, ACTION_DIRECT.RIGHT_DOWN, ACTION_TYPE.STAND));
}
