import { type Row, rowsOf } from '#m/cfg/Config';
import { DAY } from '#m/uts/timeUnits';
import { feature, type Player, slice } from '#sandbox/feature';
import { secondsOf } from '#sandbox/services/days';
import { tables } from '#sandbox/services/tables';
import { ITEM } from '#table/items';
import { grant } from './bag';
import { raiseLevel } from './level';
import { serverAge } from './login';
import { attrs, setAttrs } from './role';

type Limit = keyof Row<'Cfg_Client_Func_Data'>;

/** A veteran's level: below the top, so that there are levels left to gain. */
const LEAST_LEVEL = 100;
const CARD_DAYS = 30;
const PURSE = [
  { IId: ITEM.jade, N: 100_000 },
  { IId: ITEM.ingot, N: 1_000_000 },
  { IId: ITEM.silver, N: 50_000_000 },
];

const standing = slice(() => ({ isVeteran: false }));

export const isVeteran = (player: Player) => standing(player).isVeteran;

/** The most that any function asks for. */
export function highestLimit(limit: Limit): number {
  return Math.max(0, ...rowsOf(tables.Cfg_Client_Func_Data).map((row) => Number(row[limit])));
}

/** Meets every limit of the function table, but the stages, which the stage line sees to. */
function meetLimits(player: Player): void {
  const rebirths = rowsOf(tables.Cfg_Client_Func_Data).map((row) => row.Reborn * 1_000_000 + row.Break * 10_000);
  const role = attrs(player);
  setAttrs(player, {
    Level: Math.max(0, ...rebirths) + 1,
    VipLevel: Math.max(role.VipLevel, highestLimit('LimitVIP')),
    Recharge: Math.max(role.Recharge, highestLimit('LimitMoney')),
    HistoryTaskId: Math.max(role.HistoryTaskId, highestLimit('LimitTask') + 1),
    FeiShengId: Math.max(role.FeiShengId, tables.Cfg_King_Suit_Data[highestLimit('FeiSheng')]?.FeiShengId ?? 0),
    MonthCard: highestLimit('MontyCard') ? secondsOf(player) + CARD_DAYS * DAY : role.MonthCard,
    LifeCard: highestLimit('LifeCard') ? 1 : role.LifeCard,
  });
  raiseLevel(player, Math.max(LEAST_LEVEL, highestLimit('LimitLv')));
}

function ageServer(player: Player): void {
  const age = serverAge(player);
  age.ServerOpenAge = Math.max(age.ServerOpenAge, highestLimit('LimitDay'));
  age.UnionServerOpenAge = Math.max(age.UnionServerOpenAge, age.ServerOpenAge);
  age.MergeServerOpenAge = Math.max(age.MergeServerOpenAge, highestLimit('MergeDay'));
}

/** `?veteran=1`: every function is open and the purse is full. Each feature adds its share in `onVeteran`, once. */
export default feature({
  // Before the other keys of the query, which then have the last word.
  step: 'first',
  visits: [
    { title: 'A veteran: everything is open, and the bag has all it takes', query: { veteran: 1 } },
    { title: 'A new player, from the creation of the role', query: { new: 1 } },
  ],
  onVisit(player, query) {
    if (query.veteran !== '1' || isVeteran(player)) return;
    standing(player).isVeteran = true;
    if (!query.day) ageServer(player);
    player.quietly(() => {
      meetLimits(player);
      grant(player, PURSE);
      player.runHooks('onVeteran');
    });
  },
});
