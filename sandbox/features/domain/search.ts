/** The exploration of the inner domain: which sites lie on the map, who fights and seals there, and what it brings. */

import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { jsonList } from '#m/uts/records';
import { FuncType } from '#s/m/grade/FuncType';
import { isAltar, isGrass } from '#s/m/newAct/shenYu/gridTypes';
import { CAMPS } from '#s/m/newAct/shenYu/ids';
import { blockOf, cellOf } from '#s/m/newAct/shenYu/main/domainMap';
import { SearchPartnerType, SearchTaskType } from '#s/m/newAct/shenYu/SYConfig';
import { ExploreRewardState, SEARCH_TAG, SearchSetting } from '#s/m/newAct/shenYu/search/kinds';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { appoint } from '#sandbox/features/clock';
import { partnersOf } from '#sandbox/features/dungeon/forestTeam';
import { kidWorth } from '#sandbox/features/fayBoy';
import { lineWorth } from '#sandbox/features/growth/lineWorth';
import { ownedRows } from '#sandbox/features/growth/ownedSkins';
import { mechaWorth } from '#sandbox/features/yanJia';
import {
  attrs,
  daily,
  draw,
  grant,
  isOpen,
  luck,
  type Player,
  postMail,
  type Random,
  rowsOf,
  secondsOf,
  slice,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { SEARCH_HOURS } from '#table/domainSearch';
import { PLAIN_GOD } from '#table/mars';
import { type C2SSZExploreTaskEnlist, type ExploreEnlist, ProtoId, type Sent, type SZPrize } from '#types/proto';
import { campAt, type Land, landOf, peopleOf } from './land';
import { member, ownCamp } from './member';
import { showOf } from './people';
import { goodsOf, prizeOf } from './rewards';
import { hasTakenPart, perSeason, stageOf } from './season';

const { Boss, SoulWell, Collect } = SearchTaskType;
const KINDS: readonly SearchTaskType[] = [Boss, SoulWell, Collect];
/** How far from the player the sites lie at most, and from each other at least. */
const REACH = 18;
const APART = 4;
/** So far from the map's edge, where the view cannot be centred on a site. */
const EDGE = 9;
const TICK = 10;
/** Of each camp's computer-played people, in one hit. */
const HITS_OF_OTHERS = [5, 3, 6, 4];
/** Fields that camp mates have sealed when the player comes, and the seconds until the next. */
const SEALED_BEFORE = 3;
const SEAL_EVERY = 300;
/** Of a boss's health, for a player who comes late: the camps bring it no lower while he has no part in the task. */
const LEFT_FOR_THE_PLAYER = 0.1;
const RUN_SECONDS = 3;
const COLLECT_PAUSE = 5;
const GAINS = { boss: 60, seal: 20, collect: 40 };
const FIND = '2501002:20';

interface Seal {
  holder: number;
  kind: number;
  partner: number;
}

export interface Site {
  Block: number;
  ModelId: number;
  /** The health of a boss. A soul well has its seals instead. */
  health: number;
  team: ExploreEnlist[];
  scores: number[];
  seals: (Seal | undefined)[];
  /** Until when the computer-played people have done their part. */
  since: number;
  /** A boss has been counted as slain. */
  hasFallen?: boolean;
}

interface Task {
  sites: Site[];
  done: number;
  /** The player has taken part. That alone earns no reward if time runs out. */
  isJoined: boolean;
  status: ExploreRewardState;
  claims: number;
}

const hours = timetable({
  title: 'Domain exploration',
  phases: {
    before: '00:00',
    first: `${SEARCH_HOURS.from}:00`,
    second: `${SEARCH_HOURS.again}:00`,
    over: `${SEARCH_HOURS.until}:00`,
  },
  onPhase: (player) => keepUp(player),
});
export const searchHours = hours;

const noTask = (): Task => ({ sites: [], done: 0, isJoined: false, status: ExploreRewardState.Null, claims: 0 });
const newDay = (player: Player) => ({
  refreshes: 0,
  /** When the sites go. */
  endsAt: hours.at(player).starts.over,
  isOver: false,
  tasks: { [Boss]: noTask(), [SoulWell]: noTask(), [Collect]: noTask() } as Record<SearchTaskType, Task>,
  sealed: [] as string[],
  collectPause: 0,
  /** The find under way; 0 for none. */
  collecting: 0,
});
type Day = ReturnType<typeof newDay>;
const today = daily(newDay, (player, last) => {
  clearSites(player, last);
  sendUnclaimed(player, last);
  if (!member(player).isInside) return;
  for (const kind of KINDS) tellTask(player, kind);
  player.send(ProtoId.J2CSZExploreSealPartners_ID, { Partners: [] });
});
const grown = perSeason(() => ({ exp: 0, levels: [] as number[] }));

const setting = (id: SearchSetting) => tables.Cfg_SYExplore[id]?.IntValue ?? 0;

// The sites

interface Room {
  /** From the player. */
  reach: number;
  /** Free cells round the site. */
  rim: number;
  /** An altar's name is written below it. */
  underAltars: boolean;
}

const square = (x: number, y: number, side: number) =>
  Array.from({ length: side * side }, (_, at) => ({ x: x + Math.floor(at / side), y: y + (at % side) }));

function placesWith(land: Land, taken: readonly number[], { reach, rim, underAltars }: Room): number[] {
  const own = cellOf(land.at);
  const { width, height } = land.map;
  const isFree = (cell: { x: number; y: number }) =>
    land.map.isOpen(cell.x, cell.y) && isGrass(land.map.typeAt(cell.x, cell.y)) && !campAt(land, blockOf(cell));
  return square(EDGE, EDGE, Math.min(width, height) - 2 * EDGE)
    .filter(({ x, y }) => {
      const isNear = Math.max(Math.abs(own.x - x), Math.abs(own.y - y)) <= reach;
      const isApart = taken.map(cellOf).every((site) => Math.max(Math.abs(site.x - x), Math.abs(site.y - y)) >= APART);
      const hasAltar = () => square(x - 3, y - 3, 4).some((cell) => isAltar(land.map.typeAt(cell.x, cell.y)));
      return isNear && isApart && square(x - rim, y - rim, 2 + 2 * rim).every(isFree) && (underAltars || !hasAltar());
    })
    .map(blockOf);
}

/** Free land: near the player and with room around if there is any. */
function placeFor(land: Land, random: Random, taken: readonly number[], rim: number): number {
  const rooms = [
    { reach: REACH, rim, underAltars: false },
    { reach: Infinity, rim, underAltars: false },
    { reach: Infinity, rim: 0, underAltars: true },
  ];
  for (const room of rooms) {
    const places = placesWith(land, taken, room);
    if (places.length) return draw(random, places);
  }
  return 0;
}

/**
 * Brings the exploration up to the player's clock: new sites twice a day, none at night nor outside the inner domain, and
 * the camps' deeds since. Whatever reads or changes a site calls it first.
 */
export function keepUp(player: Player, isTold = member(player).isInside): Day {
  const day = today(player);
  const due = { before: 0, first: 1, second: 2, over: 2 }[hours.at(player).phase];
  const isInner = stageOf(player) === SYStage.NY;
  const isLaidOut = isInner && day.refreshes < due;
  if (isLaidOut) layOut(player, day, due);
  const isOver = day.refreshes > 0 && !day.isOver && (!isInner || secondsOf(player) >= day.endsAt);
  if (isOver) clearSites(player, day);
  // The domain offers no claim after its stage, whose rankings still count it.
  if (isOver && !isInner) sendUnclaimed(player, day);
  if (isTold && (isLaidOut || isOver)) for (const kind of KINDS) tellTask(player, kind);
  if (!day.isOver) goOn(player, day, secondsOf(player));
  return day;
}

/** What the camps have done at the sites. */
function goOn(player: Player, { tasks }: Day, until: number): void {
  for (const site of tasks[Boss].sites) fightOn(player, tasks[Boss], site, until);
  for (const site of tasks[SoulWell].sites) sealOn(player, tasks[SoulWell], site, until);
}

/** The find under way counts for the task to which its site belongs, at the latest when the sites go. */
function countFind({ collecting, tasks }: Day): void {
  const task = tasks[Collect];
  if (!task.sites.some(({ Block }) => Block === collecting)) return;
  task.sites = task.sites.filter(({ Block }) => Block !== collecting);
  task.done++;
  join(task);
}

/** What is open when the sites go is done by the camps, so that whoever has taken part is rewarded. */
function finish(player: Player, day: Day, until: number): void {
  countFind(day);
  goOn(player, day, until);
  const { [Boss]: bosses, [SoulWell]: wells } = day.tasks;
  for (const site of bosses.sites) {
    const own = site.team.length ? damageOf(lineupOf(site).Power) : 0;
    while (site.health > 0) hitOnce(player, site, own);
    fall(player, bosses, site);
  }
  for (const site of wells.sites) {
    for (const [at, seal] of site.seals.entries()) {
      if (!seal) setSeal(player, wells, site, at, sealOf(player, site.ModelId, at));
    }
  }
  for (const kind of KINDS) day.tasks[kind].sites = [];
}

function clearSites(player: Player, day: Day): void {
  if (day.isOver) return;
  finish(player, day, Math.min(day.endsAt, secondsOf(player)));
  day.isOver = true;
}

function layOut(player: Player, day: Day, refreshes: number): void {
  finish(player, day, hours.at(player).from);
  sendUnclaimed(player, day);
  day.refreshes = refreshes;
  const land = landOf(player);
  const random = luck(player, `exploration ${refreshes}`);
  // Nothing new lies where the player still picks something up.
  const taken = day.collecting ? [day.collecting] : [];
  const since = secondsOf(player);
  for (const kind of KINDS) {
    const rows = rowsOf<{ Id: number; BossHP?: number; SoulWellNum?: number }>(
      kind === Boss
        ? tables.Cfg_SYExploreBOSS
        : kind === SoulWell
          ? tables.Cfg_SYExploreSoulWell
          : tables.Cfg_SYExploreCollection,
    );
    const sites = rows.map(({ Id, BossHP = 0, SoulWellNum = 0 }): Site => {
      const Block = placeFor(land, random, taken, Number(kind !== Collect));
      taken.push(Block);
      const seals = Array.from({ length: SoulWellNum }, (_, at) =>
        at < SEALED_BEFORE ? sealOf(player, Id, at) : undefined,
      );
      return { Block, ModelId: Id, health: BossHP, team: [], scores: CAMPS.map(() => 0), seals, since };
    });
    Object.assign(day.tasks[kind], { sites, done: 0, isJoined: false, status: ExploreRewardState.Null });
  }
}

/** A reward that was earned and not claimed comes by mail. */
function sendUnclaimed(player: Player, { tasks }: Day): void {
  for (const kind of KINDS) {
    const task = tasks[kind];
    if (task.status !== ExploreRewardState.Join || !isDone(task, kind) || !mayClaim(task, kind)) continue;
    task.claims++;
    task.status = ExploreRewardState.Received;
    const row = tables.Cfg_SYExploreTask[kind];
    postMail(player, {
      title: '神域探索奖励',
      text: `你未领取的【${row?.TaskName}】奖励。`,
      goods: goodsOf(player, row?.RewardGroupID),
    });
  }
}

const sealCount = ({ seals }: Site) => seals.filter(Boolean).length;
const mayClaim = ({ claims }: Task, kind: SearchTaskType) =>
  claims < (tables.Cfg_SYExploreTask[kind]?.RewardNumLimit ?? 0);

function isDone({ sites }: Task, kind: SearchTaskType): boolean {
  if (kind === Boss) return sites.every(({ health }) => health <= 0);
  return kind === SoulWell ? sites.every((site) => sealCount(site) === site.seals.length) : sites.length === 0;
}

const siteOf = (player: Player, kind: SearchTaskType, block: number) =>
  keepUp(player).tasks[kind]?.sites.find(({ Block }) => Block === block);

// Bosses

const UNITS: Partial<Record<number, UNIT_TYPE>> = {
  [SearchPartnerType.Pet]: UNIT_TYPE.Pet,
  [SearchPartnerType.Fairy]: UNIT_TYPE.PetA,
  [SearchPartnerType.Hero]: UNIT_TYPE.Hero,
  [SearchPartnerType.YIShow]: UNIT_TYPE.Alien,
};

const wears = (player: Player, type: FuncType, id: number) => ownedRows(player, type).find(({ Id }) => Id === id);
/** The kinds that come in their skins too, each as strong as its wearer. Undefined for what the player doesn't have. */
const WEARERS: Partial<Record<number, (player: Player, id: number) => number | undefined>> = {
  [SearchPartnerType.Warrior](player, id) {
    const isOwn = id === PLAIN_GOD ? isOpen(player, FuncType.Warrior) : wears(player, FuncType.Warrior, id);
    return isOwn ? lineWorth(player, FuncType.Warrior) : undefined;
  },
  [SearchPartnerType.FairyBoy]: (player, id) =>
    kidWorth(player, wears(player, FuncType.FairyBoy, id)?.BelongToId ?? id),
  [SearchPartnerType.YanJa](player, id) {
    const isOwn = id === attrs(player).Show_YanJiaId || wears(player, FuncType.YanJa, id);
    return isOwn ? mechaWorth(player) : undefined;
  },
};

/** What the partner's own page shows; undefined for one that the player doesn't have. */
export function powerOf(player: Player, kind: number, id: number, petId = ''): number | undefined {
  const type = UNITS[kind];
  const partners = type ? partnersOf(player, type) : [];
  const partner = partners.find(({ Id, IdStr }) => (IdStr ? IdStr === petId : Id === id));
  const power = partner ? partner.Fv : WEARERS[kind]?.(player, id);
  return power === undefined ? undefined : Math.round(power);
}

const levelsOf = ({ ModelId }: Site) => rowsOf(tables.Cfg_SYExploreBOSSXL[ModelId]);

function countsFor({ team }: Site, conditions: string): { placed: number[]; isMet: boolean } {
  const wishes = jsonList<[number, number, number]>(conditions);
  const placed = wishes.map(([kind, id, count]) => {
    const fitting = team.filter((each) => each.PartnerType === kind && (id < 0 || each.PartnerId === id));
    return Math.min(count, fitting.length);
  });
  return { placed, isMet: wishes.every(([, , count], at) => placed[at] >= count) };
}

function lineupOf(site: Site) {
  const levels = levelsOf(site);
  const unmet = levels.findIndex(({ XLCondition }) => !countsFor(site, XLCondition).isMet);
  const CooperationLv = unmet < 0 ? levels.length : unmet;
  const bonus = 1 + (levels[CooperationLv - 1]?.XLEffValue ?? 0) / 100;
  const next = levels[Math.min(CooperationLv, levels.length - 1)];
  const Power = Math.round(bonus * site.team.reduce((sum, each) => sum + each.Power, 0));
  const CooperationProgress = countsFor(site, next?.XLCondition ?? '').placed;
  return { Block: site.Block, fightEnlistInfo: site.team, CooperationLv, CooperationProgress, Power };
}

function damageOf(power: number): number {
  const rows = tables.Cfg_SYExploreBOSSBat;
  const least = (row: (typeof rows)[number]) => 10_000 * (jsonList<number>(row.CombatNumSection)[0] ?? 0);
  return (rows.find((row) => least(row) >= power) ?? rows.at(-1))?.Dmg ?? 1;
}

/** All camps hit it, for as long as it stands. */
function fightOn(player: Player, task: Task, site: Site, until: number): void {
  const whole = tables.Cfg_SYExploreBOSS[site.ModelId]?.BossHP ?? 0;
  const least = task.isJoined ? 0 : whole * LEFT_FOR_THE_PLAYER;
  const hits = Math.max(0, Math.floor((until - site.since) / setting(SearchSetting.fightPause)));
  site.since += hits * setting(SearchSetting.fightPause);
  const own = site.team.length ? damageOf(lineupOf(site).Power) : 0;
  for (let hit = 0; hit < hits && site.health > least; hit++) hitOnce(player, site, own, least);
  if (hits && site.health <= 0) fall(player, task, site);
}

function hitOnce(player: Player, site: Site, own: number, least = 0): void {
  for (const [at, camp] of CAMPS.entries()) {
    const damage = Math.min(site.health - least, HITS_OF_OTHERS[at] + (camp === ownCamp(player) ? own : 0));
    site.scores[at] += damage;
    site.health -= damage;
  }
}

const ranksOf = ({ scores }: Site) =>
  CAMPS.map((k, at) => ({ k, v: scores[at] }))
    .filter(({ v }) => v > 0)
    .sort((a, b) => b.v - a.v);

function fall(player: Player, task: Task, site: Site): void {
  if (site.hasFallen) return;
  site.hasFallen = true;
  task.done++;
  if (site.team.length) {
    const place = ranksOf(site).findIndex(({ k }) => k === ownCamp(player)) + 1;
    const name = tables.Cfg_SYExploreBOSS[site.ModelId]?.BossName;
    const goods = goodsOf(player, tables.Cfg_SYExploreDmgRank[place]?.RewardGroupID);
    postMail(player, { title: '妖兽讨伐奖励', text: `本阵营对【${name}】的伤害排名第${place}名。`, goods });
    gainExp(player, GAINS.boss);
  }
  tellSite(player, Boss, task, site);
  site.team = [];
}

/** Leaves a boss this percentage of its health. */
export function weakenBoss(player: Player, at: number, percent: number): void {
  const task = keepUp(player).tasks[Boss];
  const site = task.sites[at];
  if (!site) return;
  const most = tables.Cfg_SYExploreBOSS[site.ModelId]?.BossHP ?? 0;
  site.scores[ownCamp(player) - 1] += site.health;
  site.health = Math.round((most * percent) / 100);
  if (site.health > 0) tellSite(player, Boss, task, site);
  else fall(player, task, site);
}

// Soul wells

function sealOf(player: Player, model: number, at: number): Seal {
  const who = draw(luck(player, `seal ${model} ${at}`), peopleOf(ownCamp(player)));
  const kind = tables.Cfg_SYExploreSoulWell[model]?.PartnerType ?? 1;
  return { holder: who.UserId, kind, partner: 0 };
}

/** Camp mates seal one field after the other. While the player has no part in the task, they leave as many as he may seal. */
function sealOn(player: Player, task: Task, site: Site, until: number): void {
  const left = task.isJoined ? 0 : setting(SearchSetting.sealsOfOne);
  for (; until - site.since >= SEAL_EVERY; site.since += SEAL_EVERY) {
    const free = site.seals.indexOf(undefined);
    if (site.seals.length - sealCount(site) > left)
      setSeal(player, task, site, free, sealOf(player, site.ModelId, free));
  }
}

function setSeal(player: Player, task: Task, site: Site, at: number, seal: Seal): void {
  site.seals[at] = seal;
  if (sealCount(site) === site.seals.length) task.done++;
  tellSite(player, SoulWell, task, site);
  tellSeals(player, site);
}

// What the player does

function join(task: Task): void {
  task.isJoined = true;
  task.status ||= ExploreRewardState.Join;
}

const inPlace = (site: Site, { Pos }: { Pos: number }) => site.team.find((each) => each.Pos === Pos);
const isSame = (one: Pick<ExploreEnlist, 'PartnerType' | 'PartnerId' | 'PetId'>, other: typeof one) =>
  one.PartnerType === other.PartnerType && (one.PetId || one.PartnerId) === (other.PetId || other.PartnerId);

function joinFight(player: Player, site: Site, request: C2SSZExploreTaskEnlist): number {
  const { Pos, PartnerType, PartnerId, PetId, UnEnlist } = request;
  const places = setting(SearchSetting.places);
  if (!Number.isInteger(Pos) || Pos < 1 || Pos > places) return TAG.failed;
  const before = inPlace(site, request);
  if (UnEnlist && !before) return TAG.failed;
  const Power = UnEnlist ? 0 : powerOf(player, PartnerType, PartnerId, PetId);
  if (Power === undefined) return TAG.failed;
  if (!UnEnlist) {
    const busy = today(player).tasks[Boss].sites.flatMap(({ team }) => team);
    if (busy.some((each) => each !== before && isSame(each, request))) return SEARCH_TAG.placed;
  }
  site.team = site.team.filter((each) => each !== before);
  if (!UnEnlist) {
    site.team.push({ Pos, PartnerType, PartnerId, PetId, Power });
    join(today(player).tasks[Boss]);
  }
  return TAG.done;
}

function joinSeal(
  player: Player,
  site: Site,
  request: C2SSZExploreTaskEnlist,
): { Tag: number; Prize?: Sent<SZPrize>[] } {
  const { Pos, PartnerType, PartnerId, PetId, UnEnlist } = request;
  const own = attrs(player).UserId;
  const kind = tables.Cfg_SYExploreSoulWell[site.ModelId]?.PartnerType;
  const isOwn = powerOf(player, PartnerType, PartnerId, PetId) !== undefined;
  if (UnEnlist || PartnerType !== kind || !isOwn || !(Pos >= 1 && Pos <= site.seals.length)) {
    return { Tag: TAG.failed };
  }
  if (site.seals[Pos - 1]) return { Tag: SEARCH_TAG.taken };
  if (site.seals.filter((seal) => seal?.holder === own).length >= setting(SearchSetting.sealsOfOne)) {
    return { Tag: SEARCH_TAG.full };
  }
  const state = today(player);
  const mark = PetId ? `${PartnerType}_${PetId}` : `${PartnerId}_${PartnerType}`;
  const goods = state.sealed.includes(mark) ? '' : goodsOf(player, setting(SearchSetting.sealReward));
  if (goods) state.sealed.push(mark);
  if (goods) grant(player, goods);
  join(state.tasks[SoulWell]);
  setSeal(player, state.tasks[SoulWell], site, Pos - 1, { holder: own, kind: PartnerType, partner: PartnerId });
  gainExp(player, GAINS.seal);
  player.send(ProtoId.J2CSZExploreSealPartners_ID, { Partners: state.sealed });
  return { Tag: TAG.done, Prize: prizeOf(goods) };
}

export function enlist(player: Player, request: C2SSZExploreTaskEnlist): void {
  const { TaskType, Block } = request;
  const site = siteOf(player, TaskType, Block);
  const isThere = site && (TaskType === SoulWell || (TaskType === Boss && site.health > 0));
  const answer = !isThere
    ? { Tag: SEARCH_TAG.gone }
    : TaskType === Boss
      ? { Tag: joinFight(player, site, request) }
      : joinSeal(player, site, request);
  player.send(ProtoId.S2CSZExploreTaskEnlist_ID, { TaskType, Block, ...answer });
  if (answer.Tag || TaskType !== Boss || !site) return;
  tellInfo(player, TaskType, Block);
  tellSite(player, TaskType, today(player).tasks[Boss], site);
}

/** A find that is under way is the player's at its time, also if the line is cut or the day's sites go meanwhile. */
export function collect(player: Player, Block: number): void {
  const day = keepUp(player);
  const now = secondsOf(player);
  const isBusy = day.collecting || day.collectPause > now;
  const Tag = isBusy ? SEARCH_TAG.busy : siteOf(player, Collect, Block) ? TAG.done : SEARCH_TAG.gone;
  const seconds = RUN_SECONDS + setting(SearchSetting.collectTime);
  player.send(ProtoId.J2CSZExploreCollect_ID, { Tag, Block, EndTime: now + seconds });
  if (Tag) return;
  day.collecting = Block;
  appoint(player, seconds, () => {
    countFind(day);
    day.collecting = 0;
    day.collectPause = secondsOf(player) + COLLECT_PAUSE;
    grant(player, FIND);
    gainExp(player, GAINS.collect);
    if (!member(player).isInside) return;
    player.send(ProtoId.J2CSZExploreCollected_ID, {
      Block,
      CollectCDEndTime: day.collectPause,
      RewardStatus: day.tasks[Collect].status,
      Prize: prizeOf(FIND),
    });
  });
}

// Rewards

function gainExp(player: Player, amount: number): void {
  grown(player).exp += amount;
  if (member(player).isInside) player.send(ProtoId.J2CSZExploreExp_ID, { ExploreExp: grown(player).exp });
}

/** Empty for a level that is not reached, or was paid. */
function takeLevel(player: Player, level: number): string {
  const { exp, levels } = grown(player);
  const row = tables.Cfg_SYExploreLv.find(({ ID }) => ID === level);
  if (!row || row.ExploreExp > exp || levels.includes(level)) return '';
  levels.push(level);
  return goodsOf(player, row.RewardGroupID);
}

export const takeLevels = (player: Player) =>
  hasTakenPart(player) ? tables.Cfg_SYExploreLv.map(({ ID }) => takeLevel(player, ID)) : '';

export function claimLevel(player: Player, Level: number): void {
  const isTaken = grown(player).levels.includes(Level);
  const goods = takeLevel(player, Level);
  const Tag = isTaken ? TAG.taken : goods ? TAG.done : TAG.failed;
  if (!Tag) grant(player, goods);
  player.send(ProtoId.J2CSZReceiveExploreLevelReward_ID, { Tag, Level, Prize: prizeOf(goods) });
}

export function claimTask(player: Player, TaskType: number): void {
  const task = keepUp(player).tasks[TaskType as SearchTaskType];
  const isEarned = task && isDone(task, TaskType) && mayClaim(task, TaskType);
  const Tag =
    task?.status === ExploreRewardState.Received
      ? TAG.taken
      : isEarned && task.status === ExploreRewardState.Join
        ? TAG.done
        : TAG.failed;
  const goods = Tag ? '' : goodsOf(player, tables.Cfg_SYExploreTask[TaskType]?.RewardGroupID);
  if (!Tag) {
    task.claims++;
    task.status = ExploreRewardState.Received;
    grant(player, goods);
  }
  player.send(ProtoId.J2CSZReceiveExploreTaskReward_ID, {
    Tag,
    TaskType,
    TaskNum: task?.claims,
    Prize: prizeOf(goods),
  });
}

// What the client is told

const infoOf = (kind: SearchTaskType, site: Site, status: ExploreRewardState) => ({
  Block: site.Block,
  ModelId: site.ModelId,
  RewardStatus: status,
  PartnerNum: site.team.length,
  Progress: kind === Boss ? site.health : sealCount(site),
  EnlistPower: lineupOf(site).Power,
  LastCalTime: site.since,
});

function taskInfo(player: Player, TaskType: SearchTaskType) {
  const { refreshes, tasks } = today(player);
  const { sites, done, isJoined, status, claims } = tasks[TaskType];
  const { phase, starts } = hours.at(player);
  const tomorrow = starts.first + 86_400;
  return {
    TaskType,
    ExploreTaskMapInfo: sites.map((site) => infoOf(TaskType, site, status)),
    TaskProgress: done,
    TargetTimes: Number(isJoined),
    RefreshTimes: refreshes,
    TaskNum: claims,
    NextReFreshTime: phase === 'before' ? starts.first : phase === 'first' ? starts.second : tomorrow,
    RewardStatus: status,
  };
}

const tellTask = (player: Player, kind: SearchTaskType) =>
  player.send(ProtoId.J2CSZExploreTaskBaseInfo_ID, { Info: taskInfo(player, kind) });

function tellSite(player: Player, TaskType: SearchTaskType, { done, status }: Task, site: Site): void {
  if (!member(player).isInside) return;
  const { Block, Progress, PartnerNum, EnlistPower, LastCalTime } = infoOf(TaskType, site, status);
  player.send(ProtoId.J2CSZExploreProgress_ID, {
    TaskType,
    Block,
    Progress,
    PartnerNum,
    EnlistPower,
    LastCalTime,
    RewardStatus: status,
    TaskProgress: done,
  });
}

function tellSeals(player: Player, { Block, seals }: Site): void {
  if (!member(player).isInside) return;
  const SealFieldInfo = seals.map((seal) =>
    seal ? { PartnerType: seal.kind, PartnerId: seal.partner, show: showOf(player, seal.holder) } : {},
  );
  player.send(ProtoId.J2CSZExploreTaskInfo_ID, { TaskType: SoulWell, Block, Seals: { SealFieldInfo } });
}

export function tellInfo(player: Player, TaskType: number, Block: number): void {
  const site = siteOf(player, TaskType, Block);
  if (!site || !member(player).isInside) return;
  if (TaskType === Boss) player.send(ProtoId.J2CSZExploreTaskInfo_ID, { TaskType, Block, Lineup: lineupOf(site) });
  else tellSeals(player, site);
}

export function tellRanks(player: Player, Block: number): void {
  const site = siteOf(player, Boss, Block);
  player.send(ProtoId.J2CSZExploreBattleBossRank_ID, { Block, Ranks: site ? ranksOf(site) : [] });
}

/** Also in the truce, when what was earned can still be claimed. */
export function tellSearch(player: Player): void {
  if (stageOf(player) < SYStage.NY) return;
  keepUp(player, false);
  const { exp, levels } = grown(player);
  player.send(ProtoId.J2CSZExploreBaseInfo_ID, {
    ExploreExp: exp,
    CollectCDEndTime: today(player).collectPause,
    ReceivedExploreReward: levels,
    ExploreTaskBaseInfo: KINDS.map((kind) => taskInfo(player, kind)),
  });
  player.send(ProtoId.J2CSZExploreSealPartners_ID, { Partners: today(player).sealed });
  letThemExplore(player);
}

const watch = slice(() => ({ isOn: false }));
/** The fights and seals go on while the player is inside. */
function letThemExplore(player: Player): void {
  if (watch(player).isOn) return;
  watch(player).isOn = true;
  const next = () => {
    if (!member(player).isInside) {
      watch(player).isOn = false;
      return;
    }
    const task = keepUp(player).tasks[Boss];
    for (const site of task.sites) if (site.health > 0) tellSite(player, Boss, task, site);
    appoint(player, TICK, next);
  };
  appoint(player, TICK, next);
}
