import { String2Item } from '#m/uts/itemTexts';
import { DAY } from '#m/uts/timeUnits';
import { TaskType } from '#s/m/task/TaskType';
import {
  CultivationCounter,
  CultivationFn,
  CultivationTag,
  LimitPrizeState,
  PERIODS_PER_ORDER,
  PrizeState,
  RealmTaskTag,
} from '#s/m/xiuXan/ids';
import { counted } from '#sandbox/growth/countedTasks';
import {
  attrs,
  count,
  dayOf,
  feature,
  grant,
  isInGame,
  isOpen,
  type Player,
  prizes,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
  taskList,
  taskOf,
} from '#sandbox/services';
import { CULTIVATION_ITEM } from '#table/cultivation';
import { ProtoId, type RealmPrize } from '#types/proto';

/** The limited prize of order n runs for n times this long from the opening. */
const LIMIT_DAYS = 3;
const VETERAN = { level: 7, exp: 720 };

/** `claimed` tells by order whether it was in time. */
const realm = slice(() => ({ exp: 0, openedAt: 0, claimed: new Map<number, boolean>() }));

const levelOf = (player: Player) => attrs(player).RealmLevel;
const rowOf = (player: Player) => tables.Cfg_RealmLevel_Data[levelOf(player)];

const salary = prizes({
  name: '境界每日俸禄',
  period: dayOf,
  reached: (player) => (rowOf(player) ? [{ Id: 1 }] : []),
  goods: (player) => rowOf(player)?.DayPrize,
});

function tell(player: Player): void {
  if (!levelOf(player)) return;
  const DayPrizeState = salary.taken(player).length ? PrizeState.Claimed : PrizeState.Claimable;
  player.send(ProtoId.S2CPlayerRealm_ID, { Level: levelOf(player), CurExp: realm(player).exp, DayPrizeState });
}

function setLevel(player: Player, RealmLevel: number): void {
  realm(player).openedAt ||= secondsOf(player);
  setAttrs(player, { RealmLevel });
  if (isInGame(player)) tell(player);
}

const lists = [RealmTaskTag.daily, RealmTaskTag.once].map((tag) =>
  taskList({
    type: TaskType.TaskType_Realm,
    name: '境界任务',
    rows: (player) =>
      levelOf(player) ? counted(rowsOf(tables.Cfg_RealmTask_Data).filter((row) => row.TaskTag === tag)) : [],
    period: tag === RealmTaskTag.daily ? dayOf : undefined,
    prize: (_, row) => [row.PrizeExp, row.Prize],
  }),
);

function open(player: Player): number {
  if (!isOpen(player, CultivationFn.realm)) return TAG.closed;
  setLevel(player, levelOf(player) || 1);
  return TAG.done;
}

function breakThrough(player: Player): number {
  const row = rowOf(player);
  if (!row) return TAG.closed;
  if (!tables.Cfg_RealmLevel_Data[row.Level + 1]) return TAG.atTop;
  const need = String2Item(row.Exp).num;
  if (realm(player).exp < need) return CultivationTag.lowRealmExp;
  realm(player).exp -= need;
  setLevel(player, row.Level + 1);
  return TAG.done;
}

function prizeOf(player: Player, order: number): RealmPrize {
  const { openedAt, claimed } = realm(player);
  const end = openedAt + order * LIMIT_DAYS * DAY;
  const reached = levelOf(player) >= order * PERIODS_PER_ORDER ? PrizeState.Claimable : PrizeState.Locked;
  const running = secondsOf(player) < end ? LimitPrizeState.Running : LimitPrizeState.Missed;
  return {
    RealmLevel: order,
    PrizeState: claimed.has(order) ? PrizeState.Claimed : reached,
    LimitPrizeState: claimed.get(order) ? LimitPrizeState.Claimed : running,
    LimitPrizeExpireTimestamp: end,
  };
}

function claimOrder(player: Player, order: number): number {
  const row = tables.Cfg_RealmOrder_Data[order];
  const prize = prizeOf(player, order);
  if (!row || prize.PrizeState === PrizeState.Locked) return TAG.lowLevel;
  if (prize.PrizeState === PrizeState.Claimed) return TAG.taken;
  const isInTime = prize.LimitPrizeState === LimitPrizeState.Running;
  realm(player).claimed.set(order, isInTime);
  grant(player, isInTime ? [row.Prize, row.LimitPrize] : row.Prize);
  return TAG.done;
}

/** `?realm=8` sets the level, `?realmDays=4` how long ago the realm was opened. */
export default feature({
  client: 's/m/xiuXan',
  claims: [salary],
  tasks: lists,
  gauges: { [CultivationCounter.realmLevel]: (player) => Math.max(0, levelOf(player) - 1) },
  strength: (player) => rowOf(player)?.AttrId,
  visits: [
    { title: 'Realm: before the door', query: { level: 20 } },
    { title: 'Realm: at the top, the first limited prize missed', query: { veteran: 1, realm: 12, realmDays: 4 } },
  ],
  commands: { realm: (player, level) => tables.Cfg_RealmLevel_Data[level] && setLevel(player, level) },
  onVeteran(player) {
    realm(player).exp = VETERAN.exp;
    setLevel(player, VETERAN.level);
  },
  onVisit(player, query) {
    if (tables.Cfg_RealmLevel_Data[query.realm]) setLevel(player, Number(query.realm));
    if (Number(query.realmDays) > 0) realm(player).openedAt = secondsOf(player) - Number(query.realmDays) * DAY;
  },
  onLogin: tell,
  onNewDay: tell,
  onCharged: (player) => count(player, CultivationCounter.recharges),
  takes(player, { IId, N }) {
    if (IId !== CULTIVATION_ITEM.realmExp) return false;
    realm(player).exp += N;
    tell(player);
    return true;
  },
  answers: {
    C2SOpenRealmSystem: (player) => player.send(ProtoId.S2COpenRealmSystem_ID, { Tag: open(player) }),
    C2SRealmOverfulfil: (player) => player.send(ProtoId.S2CRealmOverfulfil_ID, { Tag: breakThrough(player) }),
    C2SGetRealmDayPrize: (player) => player.send(ProtoId.S2CGetRealmDayPrize_ID, { Tag: salary.claim(player, 1) }),
    C2SGetRealmPrizeInfo(player) {
      const Data = rowsOf(tables.Cfg_RealmOrder_Data).map(({ RealmLevel }) => prizeOf(player, RealmLevel));
      player.send(ProtoId.S2CGetRealmPrizeInfo_ID, levelOf(player) ? { Data } : { Tag: TAG.closed });
    },
    C2SGetRealmTargetPrize(player, { RealmLevel }) {
      const Tag = claimOrder(player, RealmLevel);
      player.send(ProtoId.S2CGetRealmTargetPrize_ID, { Tag, Data: prizeOf(player, RealmLevel) });
    },
    C2SRealmTask(player) {
      const Tasks = lists.flatMap((list) => list.rows(player).map((row) => taskOf(player, list, row)));
      player.send(ProtoId.S2CRealmTask_ID, { Tasks });
    },
  },
});
