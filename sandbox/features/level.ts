import { feature, type Player } from '#sandbox/feature';
import { Cfg_RoleLevel, TOP_LEVEL } from '#table/stage';
import { onGranted } from './bag';
import { attrs, setAttrs } from './role';

/** A tenth of a fresh role. */
export const PER_LEVEL = { Hp: 100, Atk: 10, Def: 5, FightValue: 120 };

/** Adds to the role's strength, so that what equipment and others have added stays. */
export function raiseLevel(player: Player, Level: number, Exp = 0): void {
  const role = attrs(player);
  const names = ['Hp', 'Atk', 'Def', 'FightValue'] as const;
  const grown = names.map((name) => [name, role[name] + PER_LEVEL[name] * (Level - role.Level)]);
  setAttrs(player, { ...Object.fromEntries(grown), Level, Exp });
}

onGranted((player) => {
  let { Level, Exp } = attrs(player);
  while (Level < TOP_LEVEL && Exp >= Cfg_RoleLevel[Level - 1].Exp) Exp -= Cfg_RoleLevel[Level++ - 1].Exp;
  if (Level > attrs(player).Level) raiseLevel(player, Level, Exp);
});

/** Turns experience into levels. The page's `?level=20` sets the level. */
export default feature({
  onVisit(player, { level }) {
    if (Number(level) >= 1) raiseLevel(player, Math.min(Math.floor(Number(level)), TOP_LEVEL));
  },
});
