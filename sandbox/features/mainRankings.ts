/*
 * Supplies the contests behind several ranking lists. Each gives the player's own value, worked
 * out from the role when the contest is asked for, and what the others score: one number, or a
 * function of the person.
 */
import { AttrType } from '#m/mgr/PlyArT';
import { getB, getR } from '#m/uts/packedNumbers';
import { FuncType } from '#s/m/grade/FuncType';
import { RankType, STAGES_IN_A_REBIRTH } from '#s/m/rank/ids';
import { lineWorth } from '#sandbox/features/growth/lineWorth';
import { fightersOf, formulas } from '#sandbox/features/pet/pets';
import { fightValueOf, sectOf } from '#sandbox/features/sect/roster';
import {
  attrs,
  CAST,
  type Contest,
  feature,
  type Person,
  type Player,
  rowsOf,
  SERVERS,
  tables,
} from '#sandbox/services';
import { rebirthOf } from '#sandbox/world/cast';

const TOP = { pet: 42_000, line: 30_000 };

const LINES = [
  [AttrType.AttrType_HorseFV, FuncType.Horse],
  [AttrType.AttrType_GodFV, FuncType.Weapon],
  [AttrType.AttrType_WingFV, FuncType.Wing],
  [AttrType.AttrType_GuardFV, FuncType.Precious],
  [AttrType.AttrType_WarriorSysFV, FuncType.Warrior],
];

function rebirths(player: Player): Contest {
  const { Level } = attrs(player);
  // Rebirth outweighs break: rebirth 2 with break 3 is worth 2 * STAGES_IN_A_REBIRTH + 3. The
  // order holds as long as a break stays below that constant.
  const worth = (rebirth: number, stage: number) => rebirth * STAGES_IN_A_REBIRTH + stage;
  return { own: worth(getR(Level), getB(Level)), others: (who: Person) => worth(...rebirthOf(who)) };
}

/** Each sect stands by its strongest member. The player's own is the one that he belongs to. */
function sects(player: Player): Contest {
  const membersOf = (id: number) => CAST.filter(({ SectId }) => SectId === id);
  const worth = (id: number) => {
    const sect = sectOf(player, id);
    return sect ? fightValueOf(player, sect) : 0;
  };
  // The player's sect is left out of `people`, for `own` already stands for it. The first cast
  // member of each other sect represents it, and his SectId leads back to the sect's value.
  return {
    own: worth(attrs(player).SectId),
    people: SERVERS.filter(({ id }) => id !== attrs(player).SectId).map(({ id }) => membersOf(id)[0]),
    others: ({ SectId }) => worth(SectId),
  };
}

function realms(player: Player): Contest {
  // The 0 covers an empty table, for which Math.max would give -Infinity.
  const top = Math.max(0, ...rowsOf(tables.Cfg_RealmLevel_Data).map(({ Level }) => Level));
  // The square pulls weaker people down: with a top of 100, a might of 0.5 gives level 25, not 50.
  return { own: attrs(player).RealmLevel, others: ({ might }) => Math.floor(top * might ** 2) };
}

/** The lists of the rankings window beyond fight value, level and equipment. */
export default feature({
  client: 's/m/mainRk',
  // A feature's own ranking is found first.
  step: 'last',
  rankings: [
    {
      type: RankType.Pet,
      param: 0,
      // Only the strongest pet counts; without pets the value is 0.
      contest: (player) => ({
        own: Math.max(0, ...fightersOf(player).map(({ H, A, D }) => formulas.worth([H, A, D]))),
        others: TOP.pet,
      }),
    },
    { type: RankType.Sect, param: 0, contest: sects },
    { param: AttrType.AttrType_Rank_Reborn, contest: rebirths },
    { param: AttrType.AttrType_RealmLevel, contest: realms },
    ...LINES.map(([param, line]) => ({
      param,
      // Adding param sets a different mark for each line, as their params differ.
      contest: (player: Player) => ({ own: lineWorth(player, line), others: TOP.line + param }),
    })),
  ],
});
