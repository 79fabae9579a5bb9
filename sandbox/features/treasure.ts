/*
 * Keeps a player's lamp, cup, guard spirit and two treasures with tasks: how they are gained,
 * prolonged and raised, and which attributes they add. Ownership flags and the end times of cup
 * and guard are player attributes, while the stones, the wish and the claimed tasks sit in the
 * treasures slice. After a change tellChanges compares the tasks with what was last told and sends
 * them only if something differs. What is shown of other players is estimated from their might.
 */
import { compareRebornBreak, getB, getR } from '#m/uts/packedNumbers';
import { DAY, HOUR } from '#m/uts/timeUnits';
import { CUP_ITEM, GemFn, LAMP_ITEM, LAMP_SOCKETS, TaskKind, TaskState, Treasure } from '#s/m/gem/ids';
import {
  attrs,
  between,
  feature,
  grant,
  isOpen,
  luck,
  type Player,
  pay,
  person,
  raise,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { AMULET_SKILL_SET, CUP_DAYS, GUARD, STONES, TREASURE_ITEM, WISH_HOURS } from '#table/treasure';
import { ProtoId } from '#types/proto';

/**
 * raiseStone finds a stone at index pos - 1, so the sockets must be numbered 1, 2, 3 and so on, in
 * that order. Level 0 marks an empty socket.
 */
export const treasures = slice(() => ({
  stones: LAMP_SOCKETS.map((Pos) => ({ Pos, Level: 0 })),
  WishId: 0,
  WishEnd: 0,
  /** Tasks are met in the order of the table, so a count says which are done. */
  done: { [TaskKind.pixiu]: 0, [TaskKind.amulet]: 0 },
  toldTasks: '',
  toldGuardEnd: 0,
}));

const OWNED = { [TaskKind.pixiu]: 'ZhaoCaiPiXiuOpen', [TaskKind.amulet]: 'ZhanLiHuFuOpen' } as const;
const taskRows = (kind: TaskKind) =>
  kind === TaskKind.pixiu ? tables.Cfg_ZhaoCaiPiXiu_Data : tables.Cfg_ZhanLiHuFu_Data;

/** One is enough. For each further one comes its price. */
function own(player: Player, name: 'ZhaoCaiPiXiuOpen' | 'ZhanLiHuFuOpen', itemId: number, count: number): void {
  // Read before the flag is set, because the first one is kept and not paid for: three at once
  // leave two spares if none was owned, and three otherwise. The item needs a shop row even if
  // nothing is spare.
  const spares = count - Number(!attrs(player)[name]);
  const [{ GoldType, GoodsPrice }] = tables.Cfg_ShopCity_ByItem[itemId] ?? [];
  setAttrs(player, { [name]: 1 });
  grant(player, { IId: GoldType, N: spares * GoodsPrice });
}

const cupEnd = (player: Player) => Number(attrs(player).Cup.split(':')[1] ?? 0);
const runs = (player: Player, end: number) => end >= secondsOf(player);
/**
 * Adds to the time still left, or starts from now after a lapse: with two days left, three more
 * end in five days; after a lapse they end in three.
 */
const extended = (player: Player, end: number, days: number) => Math.max(end, secondsOf(player)) + days * DAY;

function tasksOf(player: Player, kind: TaskKind) {
  const { Level } = attrs(player);
  return taskRows(kind).map(({ Id, TargetReborn, TargetB }, at) => {
    const isMet = compareRebornBreak(getR(Level), getB(Level), TargetReborn, TargetB) >= 0;
    const open = isMet ? TaskState.met : TaskState.unmet;
    return { Id, State: at < treasures(player).done[kind] ? TaskState.done : open };
  });
}

function tellChanges(player: Player): void {
  const state = treasures(player);
  const tasks = { PiXiu: tasksOf(player, TaskKind.pixiu), HuFu: tasksOf(player, TaskKind.amulet) };
  // The ownership flags are part of the comparison though not of the message, so gaining a
  // treasure resends the tasks even if no task changed its state.
  const told = JSON.stringify([tasks, Object.values(OWNED).map((name) => attrs(player)[name])]);
  if (told !== state.toldTasks) player.send(ProtoId.S2CChangeBaoWuTask_ID, tasks);
  state.toldTasks = told;
  const { Guard } = attrs(player);
  if (!Guard || runs(player, Guard) || state.toldGuardEnd === Guard) return;
  // Remembering the reported end means a lapse is told once per login; a renewal has a new end,
  // whose lapse is told again.
  state.toldGuardEnd = Guard;
  player.send(ProtoId.S2CGuardOverTime_ID, {});
}

function claim(player: Player, kind: TaskKind): number {
  if (!OWNED[kind] || !attrs(player)[OWNED[kind]]) return TAG.closed;
  const met = tasksOf(player, kind).filter(({ State }) => State === TaskState.met);
  if (!met.length) return TAG.taken;
  // Met tasks directly follow the done ones, so adding their number moves the count past them:
  // with 2 done and 5 reached, 3 are claimed and the count becomes 5. This needs targets that rise
  // along the table.
  treasures(player).done[kind] += met.length;
  // Only the pixiu tasks pay out items. For the amulet the raised count is itself the reward, as
  // strength picks the tier by it.
  const paying = kind === TaskKind.pixiu ? tables.Cfg_ZhaoCaiPiXiu_Data : [];
  grant(
    player,
    paying.flatMap(({ Id, Prize }) => (met.some((task) => task.Id === Id) ? Prize : [])),
  );
  return TAG.done;
}

function tellLamp(player: Player): void {
  const { stones, WishId, WishEnd } = treasures(player);
  player.send(ProtoId.S2CAladdinLampInfo_ID, { LampStone: stones.filter(({ Level }) => Level), WishId, WishEnd });
}

function raiseStone(player: Player, pos: number, mustBeEmpty: boolean) {
  const Stone = treasures(player).stones[pos - 1];
  if (!Stone || (Stone.Level === 0) !== mustBeEmpty) return { Tag: TAG.failed };
  const Tag = raise(player, Stone, 'Level', {
    step: (level) => tables.Cfg_LampStone_Data[pos]?.[level + 1],
    cost: (row) => ({ IId: row.NeedItemId, N: row.NeedItemNum }),
  });
  return { Tag, Stone };
}

function wish(player: Player): number {
  const state = treasures(player);
  if (!attrs(player).AladdinLampOpen) return TAG.closed;
  if (state.WishEnd > secondsOf(player)) return TAG.noTimes;
  state.WishId = between(luck(player, 'lampWish'), 1, rowsOf(tables.Cfg_LampWish_Data).length);
  state.WishEnd = secondsOf(player) + WISH_HOURS * HOUR;
  return TAG.done;
}

function lampShare(player: Player) {
  const { stones, WishId, WishEnd } = treasures(player);
  // Shares are in ten-thousandths: stones with 300 and 200 give 1 + 500 / 10000 = 1.05, and a
  // missing row counts as 0. AttrPresent enlarges the lamp's own attributes, SkillDesc those of
  // the running wish.
  const bonus = (of: 'AttrPresent' | 'SkillDesc') =>
    1 + stones.reduce((sum, { Pos, Level }) => sum + (tables.Cfg_LampStone_Data[Pos]?.[Level]?.[of] ?? 0), 0) / 10_000;
  const blessing = WishEnd > secondsOf(player) ? tables.Cfg_LampWish_Data[WishId]?.AttrId : undefined;
  return [
    sumOf(tables.Cfg_BaoWu_Data[Treasure.lamp]?.AttrId, bonus('AttrPresent')),
    sumOf(blessing, bonus('SkillDesc')),
  ];
}

/** As far along as the person is strong. */
function othersTasks(userId: number, kind: TaskKind) {
  const rows = taskRows(kind);
  // A share of 0.5 over five rows marks positions 0, 1 and 2 as done, being below 2.5.
  return rows.map(({ Id }, at) => ({
    Id,
    State: at < shareOf(userId) * rows.length ? TaskState.done : TaskState.unmet,
  }));
}

const shareOf = (userId: number) => Math.min(1, person(userId).might);

export default feature({
  client: 's/m/gem',
  visits: [
    { title: 'Treasures: their gifts are offered', query: { veteran: 1, day: 8, treasures: 'none' } },
    { title: 'Treasures: the lamp is lit and a wish runs', query: { veteran: 1, lamp: 'wishing' } },
    { title: 'Treasures: the lamp is lit, no wish runs', query: { veteran: 1, lamp: 'lit' } },
    { title: 'Treasures: the cup is held', query: { veteran: 1, cup: 'active' } },
    { title: 'Treasures: cup and guard spirit have run out', query: { veteran: 1, cup: 'expired', guard: 'expired' } },
  ],
  onVisit(player, { treasures: owned, lamp, cup, guard }) {
    const now = secondsOf(player);
    if (owned === 'none') setAttrs(player, { ZhaoCaiPiXiuOpen: 0, ZhanLiHuFuOpen: 0 });
    if (lamp) setAttrs(player, { AladdinLampOpen: 1 });
    if (lamp === 'wishing') wish(player);
    if (cup) setAttrs(player, { Cup: `${CUP_ITEM}:${now + (cup === 'expired' ? -DAY : CUP_DAYS * DAY)}` });
    // With the week card, without which it cannot be renewed.
    if (guard) setAttrs(player, { Guard: now + (guard === 'expired' ? -DAY : DAY), WeekCard: now + 7 * DAY });
  },
  onVeteran(player) {
    const stones = STONES.map(({ item }) => `${item}:20`);
    grant(player, [`${LAMP_ITEM}:1|${TREASURE_ITEM.pixiu}:1|${TREASURE_ITEM.amulet}:1`, ...stones]);
  },
  onOpened(player, functionId) {
    // A lapsed guard keeps its old, non-zero end time, so the first days are not given a second
    // time.
    if (functionId !== GemFn.guard || attrs(player).Guard) return;
    setAttrs(player, { Guard: extended(player, 0, GUARD.firstDays) });
  },
  onLogin(player) {
    // Forgetting what was told makes tellChanges send the tasks at each login and report a lapsed
    // guard again.
    Object.assign(treasures(player), { toldTasks: '', toldGuardEnd: 0 });
    tellLamp(player);
    tellChanges(player);
  },
  afterChange: tellChanges,
  takes(player, { IId, N }) {
    if (IId === TREASURE_ITEM.pixiu) own(player, 'ZhaoCaiPiXiuOpen', IId, N);
    else if (IId === TREASURE_ITEM.amulet) own(player, 'ZhanLiHuFuOpen', IId, N);
    else if (IId === CUP_ITEM) setAttrs(player, { Cup: `${IId}:${extended(player, cupEnd(player), N * CUP_DAYS)}` });
    else return false;
    return true;
  },
  strength(player) {
    const { AladdinLampOpen, ZhanLiHuFuOpen, Guard } = attrs(player);
    // With 3 tasks claimed the tier is row 2. With none the index is -1, which yields undefined,
    // and the amulet's basic row applies instead.
    const tier = tables.Cfg_ZhanLiHuFu_Data[treasures(player).done[TaskKind.amulet] - 1];
    return [
      AladdinLampOpen ? lampShare(player) : undefined,
      ZhanLiHuFuOpen ? [(tier ?? tables.Cfg_BaoWu_Data[Treasure.amulet])?.AttrId, AMULET_SKILL_SET] : undefined,
      runs(player, cupEnd(player)) ? tables.Cfg_Item_Data[CUP_ITEM]?.AttrId : undefined,
      runs(player, Guard) ? Number(tables.Cfg_Config_Data.GuardAttr) : undefined,
    ];
  },
  answers: {
    C2SAladdinLampInfo(player, { UserId }, respond) {
      if (!UserId) return tellLamp(player);
      // A might share of 0.8 gives 8 minus the position: level 7 in socket 1 and level 5 in socket
      // 3, with 1 as the floor.
      const LampStone = LAMP_SOCKETS.map((Pos) => ({
        Pos,
        Level: Math.max(1, Math.round(10 * shareOf(UserId)) - Pos),
      }));
      respond({ UserId, LampStone });
    },
    C2SAladdinLampUnlock(player, _, respond) {
      const Tag = attrs(player).AladdinLampOpen ? TAG.taken : pay(player, { IId: LAMP_ITEM, N: 1 });
      if (!Tag) setAttrs(player, { AladdinLampOpen: 1 });
      respond({ Tag });
    },
    C2SAladdinLampStoneUse: (player, { Pos }, respond) => respond(raiseStone(player, Pos, true)),
    C2SAladdinLampStoneUpLevel: (player, { Pos }, respond) => respond(raiseStone(player, Pos, false)),
    C2SAladdinLampWish(player, _, respond) {
      const Tag = wish(player);
      // Read after the wish, so the answer carries the new one, or after a refusal whatever was
      // stored before.
      const { WishId, WishEnd } = treasures(player);
      respond({ Tag, Id: WishId, WishEnd });
    },
    C2SOtherBaoWuTask(_player, { OtherId }, respond) {
      const [PiXiu, HuFu] = [TaskKind.pixiu, TaskKind.amulet].map((kind) => othersTasks(OtherId, kind));
      respond({ OtherId, PiXiu, HuFu });
    },
    C2SOneKeyReceiveBaoWuPrize: (player, { Type }, respond) => respond({ Tag: claim(player, Type), Type }),
    C2SGuardBuy(player, _, respond) {
      const Tag = isOpen(player, GemFn.guard) && attrs(player).WeekCard ? pay(player, GUARD.price) : TAG.closed;
      if (!Tag) setAttrs(player, { Guard: extended(player, attrs(player).Guard, GUARD.days) });
      respond({ Tag });
    },
  },
});
