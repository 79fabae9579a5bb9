import type { Row } from '#m/cfg/Config';
import {
  amountsOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';

export interface TimedActivity {
  /** The round that runs, or else the next, in seconds. */
  round(player: Player): { Start: number; End: number } | null;
  /** The function that must be open to join. */
  functionId?: number;
  /** Runs only during a round. Both answer a `TAG`. */
  join?(player: Player): number;
  leave?(player: Player): number;
}

const timed = new Map<number, TimedActivity>();
const conditions = new Map<number, (player: Player) => boolean>();
/** By goods id. */
const bought = slice(() => new Map<number, number>());
const firstPrizes = new Map<number, (player: Player) => number>();

/** These three are called at the top of a feature's module. */
export const timedActivity = (actId: number, rules: TimedActivity) => void timed.set(actId, rules);
export const mergeFirstPrize = (functionId: number, claim: (player: Player) => number) =>
  void firstPrizes.set(functionId, claim);
/** A gift pack whose `LimConID` nobody has registered stays locked. */
export const goodsCondition = (id: number, holds: (player: Player) => boolean) => void conditions.set(id, holds);

/** Call it when a round ends, so that the client learns the next. */
export function tellActTimes(player: Player, ...actIds: number[]): void {
  const Times = actIds.map((AId) => ({ AId, ...timed.get(AId)?.round(player) }));
  player.send(ProtoId.S2CActTimes_ID, { Times });
}

function join(player: Player, activity: TimedActivity | undefined): number {
  const round = activity?.round(player);
  const now = secondsOf(player);
  if (!activity?.join || !round || now < round.Start || now >= round.End) return TAG.closed;
  return activity.functionId && !isOpen(player, activity.functionId) ? TAG.closed : activity.join(player);
}

function goodsOf(player: Player, { Id, LimConID, LimitTimeID }: Row<'Cfg_ActShop_Data'>) {
  const T = tables.Cfg_LimitTimes_Data[LimitTimeID]?.MaxTimes ?? 0;
  return { Gid: Id, T, Bt: bought(player).get(Id) ?? 0, F: !LimConID || Boolean(conditions.get(LimConID)?.(player)) };
}

/** Only packs that cost an item: money goes through a payment. */
function buy(player: Player, row: Row<'Cfg_ActShop_Data'> | undefined, times: number): number {
  if (!row?.CostItemId || times < 1) return TAG.failed;
  const { F, Bt, T } = goodsOf(player, row);
  if (!F) return TAG.closed;
  if (T && Bt + times > T) return TAG.noTimes;
  const Tag = pay(player, { IId: row.CostItemId, N: row.CostItemNum }, { times });
  if (Tag) return Tag;
  bought(player).set(row.Id, Bt + times);
  grant(
    player,
    amountsOf(row.ItemStr).map(({ IId, N }) => ({ IId, N: N * times })),
  );
  return TAG.done;
}

/** The requests that all activities share, handed to the feature that has registered the id. */
export default feature({
  onLogin(player) {
    if (timed.size) tellActTimes(player, ...timed.keys());
  },
  answers: {
    C2SGetActTimes: (player, { AId }) => tellActTimes(player, AId),
    C2SJoinActive(player, { AId }) {
      player.send(ProtoId.S2CJoinActive_ID, { AId, Tag: join(player, timed.get(AId)) });
    },
    C2SLeaveActive(player, { AId }) {
      player.send(ProtoId.S2CLeaveActive_ID, { AId, Tag: timed.get(AId)?.leave?.(player) ?? TAG.failed });
    },
    C2SMergeGetFirPrize(player, { FuncId }) {
      player.send(ProtoId.S2CMergeGetFirPrize_ID, { FuncId, Tag: firstPrizes.get(FuncId)?.(player) ?? TAG.closed });
    },
    C2SGetActShopList(player, { Aid }) {
      const rows = rowsOf(tables.Cfg_ActShop_Data).filter(({ ActId }) => ActId === Aid);
      player.send(ProtoId.S2CGetActShopList_ID, { Aid, List: rows.map((row) => goodsOf(player, row)) });
    },
    C2SActShopBuy(player, { Gid, Num }) {
      const row = tables.Cfg_ActShop_Data[Gid];
      const Tag = buy(player, row, Num);
      player.send(ProtoId.S2CActShopBuy_ID, { Tag, Goods: row && goodsOf(player, row) });
    },
  },
});
