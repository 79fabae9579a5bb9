import { getL } from '#m/uts/packedNumbers';
import { feature, type Player } from '#sandbox/feature';
import { Cfg_RoleLevel, TOP_LEVEL } from '#table/stage';
import { attrs, setAttrs } from './role';
import { refreshStrength, sumOf } from './strength';

/** What each level adds: a tenth of the attributes of a fresh role. */
export const PER_LEVEL = { Attr_1: 100, Attr_2: 10, Attr_3: 5 };

/** The level without rebirth and break, which travel in the same attribute. */
export const levelOf = (player: Player) => getL(attrs(player).Level);

/** Sets the level; rebirth and break stay. */
export function raiseLevel(player: Player, level: number, Exp = 0): void {
  const wanted = Math.min(Math.floor(level), TOP_LEVEL);
  setAttrs(player, { Level: attrs(player).Level - levelOf(player) + wanted, Exp });
  refreshStrength(player);
}

/** Experience becomes levels. */
export function turnIntoLevels(player: Player): void {
  let level = levelOf(player);
  let { Exp } = attrs(player);
  while (level < TOP_LEVEL && Exp >= Cfg_RoleLevel[level - 1].Exp) Exp -= Cfg_RoleLevel[level++ - 1].Exp;
  if (level > levelOf(player)) raiseLevel(player, level, Exp);
}

/** The role's level. The page's `?level=20` sets the level. */
export default feature({
  strength: (player) => sumOf(PER_LEVEL, levelOf(player) - 1),
  onVisit(player, { level }) {
    if (Number(level) >= 1) raiseLevel(player, Number(level));
  },
});
