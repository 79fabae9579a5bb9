/*
 * Works out which functions of the game a player may use and keeps their ids, joined by `|`, in
 * the role's OpenFunc. Each table row is tested against the role's attributes and the server's
 * age. A changed list is stored first and then announced, one new function at a time, through
 * onOpened. This runs from the afterChange hook, and from onAttrs when level, stage or first
 * recharge change.
 */
import { type Row, rowsOf } from '#m/cfg/Config';
import { compareRebornBreak, getB, getL, getR } from '#m/uts/packedNumbers';
import { StageFn } from '#s/m/stage/ids';
import { feature, type Player } from '#sandbox/feature';
import { secondsOf } from '#sandbox/services/days';
import { tables } from '#sandbox/services/tables';
import { serverAge } from './login';
import { attrs, setAttrs } from './role';
import { isVeteran } from './veteran';

function reaches(player: Player, row: Row<'Cfg_Client_Func_Data'>): boolean {
  const role = attrs(player);
  const age = serverAge(player);
  // Only a row with LimitUnionDay 1, on a merged server, measures its LimitDay by
  // UnionServerOpenAge. A veteran skips LimitDay alone; MergeDay still holds for him.
  const isMerged = row.LimitUnionDay === 1 && age.MergeServerOpenAge > 0;
  return (
    getL(role.Level) >= row.LimitLv &&
    compareRebornBreak(getR(role.Level), getB(role.Level), row.Reborn, row.Break) >= 0 &&
    role.CurrStage >= row.LimitStage &&
    (!row.LimitTask || role.HistoryTaskId > row.LimitTask) &&
    role.VipLevel >= row.LimitVIP &&
    role.Recharge >= row.LimitMoney &&
    role.FeiShengId >= (tables.Cfg_King_Suit_Data[row.FeiSheng]?.FeiShengId ?? 0) &&
    (!row.MontyCard || role.MonthCard >= secondsOf(player)) &&
    (!row.LifeCard || role.LifeCard > 0) &&
    ((isMerged ? age.UnionServerOpenAge : age.ServerOpenAge) >= row.LimitDay || isVeteran(player)) &&
    age.MergeServerOpenAge >= row.MergeDay
  );
}

/** Whether the player may use a function. One without a row has no limit. */
export function isOpen(player: Player, functionId: number): boolean {
  const row = tables.Cfg_Client_Func_Data[functionId];
  // A first recharge opens autoStage even where the limits of its row are not met.
  return !row || reaches(player, row) || (functionId === StageFn.autoStage && attrs(player).FirstRechargeDate !== '');
}

function updateOpenFunctions(player: Player): void {
  const open = rowsOf(tables.Cfg_Client_Func_Data).filter(({ Id }) => isOpen(player, Id));
  const list = open.map(({ Id }) => Id).join('|');
  const before = attrs(player).OpenFunc ?? '';
  if (list === before) return;
  setAttrs(player, { OpenFunc: list });
  // An empty text splits into one part that becomes 0, so on the first run each open function with
  // another Id counts as new.
  const known = new Set(before.split('|').map(Number));
  for (const { Id } of open.filter(({ Id }) => !known.has(Id))) {
    // The new list is stored by now, so a hook that looks at OpenFunc finds the function in it.
    for (const { onOpened } of player.world.features) onOpened?.(player, Id);
  }
}

/** What surrounds the role in the lobby. `?autoStage=1` has it fight stage after stage by itself. */
export default feature({
  client: 's/m/main',
  onVisit: (player, { autoStage }) => void (autoStage && setAttrs(player, { AutoStage: Number(autoStage) })),
  afterChange: updateOpenFunctions,
  onAttrs(player, changes) {
    if ('Level' in changes || 'CurrStage' in changes || 'FirstRechargeDate' in changes) updateOpenFunctions(player);
  },
  answers: {
    C2SAutoStage(player, { State }) {
      setAttrs(player, { AutoStage: State ? 1 : 0 });
    },
    C2SStagePrize: (_player, _, respond) => respond({ Items: [] }),
  },
});
