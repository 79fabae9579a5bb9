/** A fairy on her stand, with what accompanies her. */
import type { Node } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';

const drawn = new WeakMap<Node, number>();

/** The same figure again costs nothing; 0 takes it away. */
export function showFairy(holder: Node, type: FuncType, animId: number): void {
  if (drawn.get(holder) === animId) return;
  drawn.set(holder, animId);
  if (animId) GradUI.getAvatar(holder, type, animId, { isOne: true, dir: ACTION_DIRECT.SHOW });
  else holder.clearChildren();
}

export function showCompanions(stand: { node_trump: Node; node_circle: Node }, artifactSkin: number, circle: number) {
  showFairy(stand.node_trump, FuncType.FaQi, artifactSkin && Number(CfgPse.I.getTableSkinAnimID(artifactSkin)));
  showFairy(stand.node_circle, FuncType.CircleTx, circle && Number(CfgPse.I.getFaZhengAnimID(circle)));
}
