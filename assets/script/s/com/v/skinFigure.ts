/** How the figure of a line's or a partner's skin stands on a page. */
import type { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import type { Keyed } from '#m/cfg/Config';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { getSkinOffsetYById } from '#s/m/grade/gradeSkins';
import { ZORVAN_WEAPONS } from '#s/m/grade/lines';
import type { SInfo } from '#s/m/skin/SInfo';

/** Things that are drawn about their middle hover; the rest stand on their feet. */
const HOVERING = { y: 135, scale: 1.15 };
const STANDING = { y: 0, scale: 1.12 };
const POSES: Keyed<typeof STANDING> = {
  [FuncType.Horse]: { y: 0, scale: 1.3 },
  [FuncType.Wing]: { y: -70, scale: 1.45 },
  [FuncType.RoleEquip]: { y: 0, scale: 1.2 },
  [FuncType.HeroSknExt]: { y: 0, scale: 1.25 },
  [FuncType.FairyCx]: { y: 0, scale: 1 },
  [FuncType.FairyBoy]: { y: 0, scale: 1.3 },
  [FuncType.DrgTrain]: { y: 0, scale: 1 },
  ...Object.fromEntries(
    [FuncType.Weapon, FuncType.Precious, FuncType.FaQi, ...ZORVAN_WEAPONS].map((type) => [type, HOVERING]),
  ),
};

const drawn = new WeakMap<Node, string>();

/** The holder lies at its parent's origin, where the feet belong. The same figure again costs nothing. */
export function showSkinFigure(
  holder: Node,
  type: number,
  { id, aId, goldCInfo: line }: Pick<SInfo, 'id' | 'aId' | 'goldCInfo'>,
): void {
  const look = String([type, aId, line?.Status && [line.Grade, line.Level]]);
  if (drawn.get(holder) === look) return;
  drawn.set(holder, look);
  Object.assign(holder, POSES[type] ?? STANDING);
  GradUI.getAvatar(holder, type, aId, { isOne: true, offsetY: getSkinOffsetYById(id), dir: ACTION_DIRECT.SHOW });
  const [actor] = holder.children;
  if (actor instanceof AiaCom) GradUI.setSkinExtAni(actor, id, type, line);
}
