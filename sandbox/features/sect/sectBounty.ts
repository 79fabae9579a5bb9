/** Bounty tasks, and the partners that the sect's members lend for them. */

import { MINUTE } from '#m/uts/timeUnits';
import { FuncType } from '#s/m/grade/FuncType';
import { BountyState, PartnerKind, PRESTIGE_ITEM, SectFn } from '#s/m/sect/ids';
import { fateHolds, fits, isSamePartner, meets, type Wish, wishesOf, wishFor } from '#s/m/sect/offRwd/rules';
import { recordsOf, rowOf } from '#sandbox/features/fairy/fairies';
import { ownedRows } from '#sandbox/features/growth/ownedSkins';
import { petsOf } from '#sandbox/features/pet/pets';
import {
  attrs,
  between,
  daily,
  dayOf,
  draw,
  feature,
  grant,
  isInGame,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import type { Who } from '#sandbox/services/people';
import { ITEM } from '#table/items';
import { PLAIN_GOD } from '#table/mars';
import { SECT_ITEM, SECT_TAG } from '#table/sect';
import { Msg, ProtoId, type XZXSHelpSlot, type XZXSPartner, type XZXSStartTaskData, type XZXSTask } from '#types/proto';
import { refusalOf } from './roster';

const LENDERS = NEIGHBOURS.slice(0, 8);
const PLAIN_QUALITY = 3;

const state = slice(() => ({
  Level: 1,
  CurExp: 0,
  lastId: 0,
  /** The day on which the offered tasks were made. */
  day: -1,
  tasks: [] as XZXSTask[],
  lent: [] as XZXSHelpSlot[],
}));
const today = daily(() => ({ refreshes: 0 }));

const setting = (name: string) => tables.Cfg_Config_Sect_Data[name] ?? '';
const freeRefreshes = (player: Player) => Math.max(0, Number(setting('XZXSFreeRefresh')) - today(player).refreshes);
const isOffered = ({ TaskState }: XZXSTask) => TaskState === BountyState.offered;
const conditionsOf = (task: XZXSTask) => task.TaskConditionId.flatMap((id) => tables.Cfg_XZXS_Condition_Data[id] ?? []);
const fateOf = (task: XZXSTask) => tables.Cfg_XZXS_Fate_Data[task.TaskFateId];

function partner(owner: Who, PType: PartnerKind, Id: number, fields: Partial<XZXSPartner>): XZXSPartner {
  const { UserId, ShowAreaId: AreaId, Nick, WorldName: World } = owner;
  return new Msg.XZXSPartner({ PType, Id, IdStr: `${Id}`, UserId, AreaId, Nick, World, ...fields });
}

function pet(owner: Who, species: number, IdStr: string, Quality: number, PetType?: number): XZXSPartner {
  const { Rarity = 0, Type = 0 } = tables.Cfg_Pet2_D[species] ?? {};
  return partner(owner, PartnerKind.pet, species, { IdStr, Quality, Rarity, PetType: PetType ?? Type });
}

const fairy = (owner: Who, id: number) =>
  partner(owner, PartnerKind.fairy, id, { Quality: rowOf(id)?.Quality ?? 0, Rarity: rowOf(id)?.Rarity ?? 0 });

function ownPartners(player: Player): XZXSPartner[] {
  const me = attrs(player);
  const skins = (kind: PartnerKind, type: number) =>
    ownedRows(player, type).map(({ Id, UnlockItem, BelongToId }) => {
      const item = UnlockItem || tables.Cfg_Partner_Data[BelongToId]?.UnlockItem || 0;
      return partner(me, kind, Id, { Quality: tables.Cfg_Item_Data[item]?.Quality ?? PLAIN_QUALITY });
    });
  return [
    ...petsOf(player).map(({ Id, IId, Q, PetType }) => pet(me, IId, Id, Q, PetType)),
    ...recordsOf(player).flatMap(({ Id }) => (rowOf(Id) ? fairy(me, Id) : [])),
    ...skins(PartnerKind.warGod, FuncType.Warrior).filter(({ Id }) => Id !== PLAIN_GOD),
    ...(me.Show_WarriorId ? [partner(me, PartnerKind.warGod, PLAIN_GOD, { Quality: PLAIN_QUALITY })] : []),
    ...skins(PartnerKind.fairyBoy, FuncType.FairyBoy),
  ];
}

function lentPartners(): XZXSPartner[] {
  const species = rowsOf(tables.Cfg_Pet2_D);
  const fairies = rowsOf(tables.Cfg_PetA_ById);
  return LENDERS.flatMap((who, at) => [
    pet(who, species[at].PetId, `lent${at}`, 4 + (at % 3)),
    at % 2
      ? fairy(who, fairies[at % fairies.length].PetAId)
      : partner(who, PartnerKind.warGod, PLAIN_GOD, { Quality: PLAIN_QUALITY }),
  ]);
}

function newTask(player: Player, mostStars: number, at: number): XZXSTask {
  const random = luck(player, 'bounty');
  const Star = between(random, 1, mostStars);
  const TaskId = ++state(player).lastId;
  const prizes = [
    [PRESTIGE_ITEM, 10 * Star],
    [SECT_ITEM.manual, 2 * Star],
    [ITEM.silver, 2000 * Star],
  ];
  return new Msg.XZXSTask({
    TaskId,
    Star,
    TaskNameId: 1 + (TaskId % rowsOf(tables.Cfg_XZXS_Name_Data).length),
    TaskDuration: 30 * MINUTE * Star,
    TaskExp: 10 * Star,
    PartnerNum: Star > 2 ? 3 : 2,
    TaskPrize: prizes.map(([ItemId, ItemNum]) => new Msg.ItemInfo({ ItemId, ItemNum })),
    TaskConditionId: Star > 2 ? [2, draw(random, [3, 4])] : [1],
    TaskFateId: at % 2 ? 0 : draw(random, rowsOf(tables.Cfg_XZXS_Fate_Data)).Id,
  });
}

/** Tasks that were started stay. */
function offer(player: Player, count?: number): void {
  const own = state(player);
  const { GenTaskTotalNum = 0, GenTaskMaxQuality = 1 } = tables.Cfg_XZXS_Level_Data[own.Level] ?? {};
  const fresh = Array.from({ length: count ?? GenTaskTotalNum }, (_, at) => newTask(player, GenTaskMaxQuality, at));
  own.tasks = [...own.tasks.filter((task) => !isOffered(task)), ...fresh];
  own.day = dayOf(player);
}

function tell(player: Player): void {
  const { Level, CurExp, tasks, lent } = state(player);
  const MaxLevel = rowsOf(tables.Cfg_XZXS_Level_Data).length;
  player.send(ProtoId.S2CPlayerXZXS_ID, {
    Level,
    CurExp,
    MaxLevel,
    Tasks: tasks,
    HelpSlots: lent,
    FreeRefresh: freeRefreshes(player),
  });
}

/** The lent partners as they are now, without those that have left the player. Answers whether that changed anything. */
function followLent(player: Player): boolean {
  const own = state(player);
  const partners = own.lent.length ? ownPartners(player) : [];
  const present = own.lent.map(({ Partner }) =>
    partners.find(({ PType, IdStr }) => PType === Partner?.PType && IdStr === Partner.IdStr),
  );
  // An evolved pet is another species.
  if (own.lent.every(({ Partner }, at) => Partner?.Id === present[at]?.Id)) return false;
  own.lent = own.lent.flatMap((slot, at) =>
    present[at] ? new Msg.XZXSHelpSlot({ ...slot, Partner: present[at] }) : [],
  );
  return true;
}

/** Tells the record if the clock or a lent partner has changed it, and answers whether it did. */
function follow(player: Player): boolean {
  if (!isInGame(player) || refusalOf(player, SectFn.bounty)) return false;
  const own = state(player);
  const ended = own.tasks.filter(
    (task) => task.TaskState === BountyState.running && task.TaskTimestamp <= secondsOf(player),
  );
  const isNewDay = own.day !== dayOf(player);
  const isLentAnew = followLent(player);
  for (const task of ended) task.TaskState = BountyState.done;
  if (isNewDay) offer(player);
  const isChanged = isNewDay || isLentAnew || ended.length > 0;
  if (isChanged) tell(player);
  return isChanged;
}

function freePartners(player: Player): XZXSPartner[] {
  const busy = state(player).tasks.flatMap(({ partners }) => partners);
  return [...ownPartners(player), ...lentPartners()].filter(
    (each) => !busy.some((other) => isSamePartner(each, other)),
  );
}

/** Takes the named partners out of the pool. Only the server's own records count, whatever qualities were sent. */
function takeFrom(pool: XZXSPartner[], named: readonly XZXSPartner[]): XZXSPartner[] {
  return named.flatMap((one) => {
    const at = pool.findIndex((each) => isSamePartner(each, one));
    return at < 0 ? [] : pool.splice(at, 1);
  });
}

/** All of them, or none. */
function start(player: Player, orders: readonly Pick<XZXSStartTaskData, 'TaskId' | 'partners'>[]): number {
  const pool = freePartners(player);
  const teams = new Map<XZXSTask, XZXSPartner[]>();
  for (const { TaskId, partners } of orders) {
    const task = state(player).tasks.find((each) => each.TaskId === TaskId && isOffered(each));
    if (!task || teams.has(task)) return TAG.failed;
    const team = takeFrom(pool, partners);
    if (team.length < partners.length) return SECT_TAG.busyPartner;
    if (team.length !== task.PartnerNum || !conditionsOf(task).every((each) => meets(team, each)))
      return SECT_TAG.badPartners;
    teams.set(task, team);
  }
  for (const [task, partners] of teams) {
    const TaskTimestamp = secondsOf(player) + task.TaskDuration;
    task.partners = partners;
    task.TaskTimestamp = TaskTimestamp;
    task.TaskState = BountyState.running;
    task.TaskFateOk = Number(fateHolds(partners, fateOf(task)));
    player.after(task.TaskDuration * 1000, () => follow(player));
  }
  return teams.size ? TAG.done : TAG.failed;
}

/**
 * The weakest partners that do: conditions first, then the fate, then anybody. They seldom suffice for all tasks, so
 * those with the most stars, which pay best, choose first.
 */
function proposals(player: Player) {
  let pool = freePartners(player).sort((a, b) => a.Quality - b.Quality);
  return state(player)
    .tasks.filter(isOffered)
    .sort((a, b) => b.Star - a.Star)
    .flatMap((task) => {
      const team: XZXSPartner[] = [];
      const add = (wish: Wish) => {
        const found = pool.find((each) => !team.includes(each) && fits(each, wish));
        if (found && team.length < task.PartnerNum) team.push(found);
      };
      for (const condition of conditionsOf(task))
        for (let turn = 0; turn < condition.PartnerNum; turn++) add(condition);
      for (const wish of wishesOf(fateOf(task))) if (!team.some((each) => fits(each, wish))) add(wish);
      for (const kind of [PartnerKind.pet, PartnerKind.fairy, PartnerKind.warGod])
        for (let turn = 0; turn < task.PartnerNum; turn++) add(wishFor(kind));
      if (team.length < task.PartnerNum || !conditionsOf(task).every((each) => meets(team, each))) return [];
      pool = pool.filter((each) => !team.includes(each));
      return { TaskId: task.TaskId, partners: team };
    });
}

function claim(player: Player, taskId: number): number {
  const own = state(player);
  const task = own.tasks.find(({ TaskId }) => TaskId === taskId);
  if (task?.TaskState !== BountyState.done) return SECT_TAG.notDone;
  own.tasks = own.tasks.filter((each) => each !== task);
  grant(
    player,
    task.TaskPrize.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum })),
  );
  if (task.TaskFateOk) grant(player, fateOf(task)?.Prize ?? '');
  own.CurExp += task.TaskExp;
  const needed = () =>
    (tables.Cfg_XZXS_Level_Data[own.Level + 1] && tables.Cfg_XZXS_Level_Data[own.Level]?.Exp) || Infinity;
  while (own.CurExp >= needed()) {
    own.CurExp = own.CurExp - needed();
    own.Level = own.Level + 1;
  }
  return TAG.done;
}

function refresh(player: Player): number {
  const count = state(player).tasks.filter(isOffered).length;
  if (!count) return SECT_TAG.nothingOffered;
  const refusal = freeRefreshes(player) ? TAG.done : pay(player, String(setting('XZXSRefreshCost')));
  if (refusal) return refusal;
  today(player).refreshes++;
  offer(player, count);
  return TAG.done;
}

function lend(player: Player, named: readonly XZXSPartner[]): number {
  const own = state(player);
  const partners = takeFrom(ownPartners(player), named);
  if (partners.length < named.length || partners.length > Number(setting('XZXSHelpNum'))) return TAG.failed;
  const slotOf = (one: XZXSPartner) => own.lent.find(({ Partner }) => Partner && isSamePartner(Partner, one));
  const kept = partners.map(slotOf);
  if (own.lent.some((slot) => slot.LockedTimestamp > secondsOf(player) && !kept.includes(slot))) return SECT_TAG.locked;
  own.lent = partners.map((Partner, at) => {
    const LockedTimestamp = kept[at]?.LockedTimestamp ?? secondsOf(player) + Number(setting('XZXSHelpLock'));
    return new Msg.XZXSHelpSlot({ Id: at + 1, LockedTimestamp, Partner });
  });
  return TAG.done;
}

/** The reply to a change, after the record that shows it. */
function changing(player: Player, change: () => number) {
  const Tag = refusalOf(player, SectFn.bounty) || change();
  if (!Tag) tell(player);
  return { Tag };
}

export default feature({
  client: 's/m/sect',
  visits: [{ title: 'Bounties: one is done, one ends in ten seconds', query: { veteran: 1, bounties: 1 } }],
  onVisit(player, { bounties }) {
    if (!bounties || state(player).lastId) return;
    offer(player);
    start(player, proposals(player).slice(0, 2));
    for (const [at, task] of state(player)
      .tasks.filter((each) => !isOffered(each))
      .entries())
      task.TaskTimestamp = secondsOf(player) + 10 * at;
    player.after(11_000, () => follow(player));
  },
  onNewDay: (player) => void follow(player),
  beforeRequest: follow,
  afterChange: follow,
  onEnter: (player) => refusalOf(player, SectFn.bounty) || follow(player) || tell(player),
  answers: {
    C2SXZXSStartTask: (player, { Data }, respond) => respond(changing(player, () => start(player, Data ? [Data] : []))),
    C2SXZXSOneKeyStartTask: (player, { Tasks }, respond) => respond(changing(player, () => start(player, Tasks))),
    C2SXZXSGetPrize: (player, { TaskId }, respond) => respond(changing(player, () => claim(player, TaskId))),
    C2SXZXSRefresh: (player, _, respond) => respond(changing(player, () => refresh(player))),
    C2SSetHelpPartner: (player, { Partners }, respond) => respond(changing(player, () => lend(player, Partners))),
    C2SXZXSGetAllCanStartTask: (player, _, respond) => respond({ Tasks: proposals(player) }),
    C2SOtherHelpPartner: (_player, _, respond) => respond({ Partners: lentPartners() }),
  },
});
