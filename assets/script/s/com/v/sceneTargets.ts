/** Choosing a figure on a scene's map, and going for it. */
import type { AiaPly } from '#m/act/AiaPly';
import { isWithin } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';

const REACH_CELLS = 5;

/** The living units that qualify, nearest first; none while the role is not on the map. */
export function unitsByDistance(qualifies: (unit: AiaPly) => boolean): AiaPly[] {
  const own = MapMove.I.meRole;
  if (!own) return [];
  const distance = ({ x, y }: AiaPly) => Math.hypot(x - own.x, y - own.y);
  const stands = ({ isValid, roleModel }: AiaPly) =>
    isValid && !roleModel.isDelayLeave && (roleModel.Hp > 0 || !roleModel.MHp);
  return [...MapMgr.I.mapAllMonster.values()]
    .filter((unit) => stands(unit) && qualifies(unit))
    .sort((a, b) => distance(a) - distance(b));
}

export const isInReach = (figure: AiaPly, cells = REACH_CELLS) =>
  figure.isValid && isWithin(figure.roleCellSerial, MapMove.I.roleCellSerial, cells);

/** The map walks there, and then fights or hands the target back. */
export function goFor({ role, roleModel }: AiaPly): void {
  E.I.onE(EId.On_CHACT_CLICK, role.resourceType, roleModel, true);
}
