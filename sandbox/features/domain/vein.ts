/**
 * The dragon veins. Spent action points fill the own camp's with anger; once full it lies open for a time, and the camp
 * fights its monsters.
 */
import { MINUTE } from '#m/uts/timeUnits';
import { isCity, isGrass } from '#s/m/newAct/shenYu/gridTypes';
import { CAMPS, ReportKind, VEIN_BUFF } from '#s/m/newAct/shenYu/ids';
import { blockOf, cellOf, type DomainMap } from '#s/m/newAct/shenYu/main/domainMap';
import { GridType } from '#s/m/newAct/shenYu/main/mapTiles';
import { FULL_ANGER, MonsterType, VeinSetting } from '#s/m/newAct/shenYu/vein/ids';
import {
  attrs,
  CAST,
  daily,
  draw,
  isInGame,
  luck,
  NEIGHBOURS,
  type Player,
  postMail,
  rowsOf,
  secondsOf,
  slice,
  tables,
  timetable,
} from '#sandbox/services';
import { VEIN_HOURS } from '#table/domainVein';
import { type LMNormalMonster, ProtoId } from '#types/proto';
import { campAt, type Land, landOf, takeCell } from './land';
import { addReport, buffsOf, campOf, member, ownCamp } from './member';
import { goodsOf } from './rewards';
import { isFought, mayEnter } from './season';

const OPEN_FOR = 60 * MINUTE;
const SHIELD_FOR = 2 * MINUTE;
/** Other camps' veins open by turns. */
const TURN = { every: 120 * MINUTE, apart: 40 * MINUTE, lasts: 30 * MINUTE };
/** Camp mates hit an elite this often, for this share of its health. */
const MATES = { every: 20, share: 0.02 };
const CHALLENGES = 3;
/** Of the own fight value, by the kind of the monster; and what a reset makes of it. */
const POWER = { least: 0.5, rise: 0.15, resets: [1, 0.8, 0.65, 0.5] };
/** From the city to the middle of its vein, in cells. */
const NEAREST = 5;
const FARTHEST = 14;

export interface Elite {
  Id: number;
  hurt: number;
  challenges: number;
  /** The player has fought it, and has a share in its fall. */
  isShared: boolean;
  wearer: number;
}

/** Of today, whichever vein it was. */
export const veinDay = daily((player) => ({
  normalKills: 0,
  elitePartakes: 0,
  eliteKills: 0,
  usedPartners: [] as string[],
  opened: 0,
  anger: { value: 0, since: hours.at(player).starts.filling },
}));

/** The own camp's vein. `end` is 0 while it is closed. */
export const vein = slice(() => ({
  block: 0,
  end: 0,
  shield: 0,
  matesSince: 0,
  encouragements: 0,
  normal: [] as LMNormalMonster[],
  elites: [] as Elite[],
  /** The camps whose veins the client knows to be open. */
  told: new Map<number, number>(),
}));

export const hours = timetable({
  title: 'Dragon vein',
  phases: { sealed: '00:00', filling: VEIN_HOURS[0], over: VEIN_HOURS[1] },
});

export const setting = (id: VeinSetting) => tables.Cfg_SYLM_Attribute[id];
export const isVeinOpen = (player: Player) => vein(player).end > secondsOf(player);

// Where

const places = new WeakMap<DomainMap, Map<number, number>>();

/** The middle of a square of plain land near a camp's city: beside it on the screen, so that neither hides the other. */
function placeOf({ map }: Land, camp: number): number {
  const known = places.get(map) ?? new Map<number, number>();
  places.set(map, known);
  if (!known.has(camp)) {
    const city = map.buildings.find(({ type }) => isCity(type) && type - GridType.Feng + 1 === camp);
    const centre = city?.cells[Math.floor(city.cells.length / 2)] ?? { x: 0, y: 0 };
    const around = (x: number, y: number, reach: number, holds: (x: number, y: number) => boolean) => {
      const steps = Array.from({ length: 2 * reach + 1 }, (_, at) => at - reach);
      return steps.every((i) => steps.every((j) => holds(x + i, y + j)));
    };
    const isPlain = (x: number, y: number) => map.isOpen(x, y) && map.typeAt(x, y) === GridType.Grass1;
    const isLand = (x: number, y: number) => !map.isOpen(x, y) || isGrass(map.typeAt(x, y));
    // Nothing may stand so near that it would be hidden.
    const fits = (x: number, y: number) => around(x, y, 1, isPlain) && around(x, y, 2, isLand);
    const cells = Array.from({ length: map.width * map.height }, (_, at) => ({
      x: at % map.width,
      y: Math.floor(at / map.width),
    }));
    const far = ({ x, y }: { x: number; y: number }) => Math.max(Math.abs(x - centre.x), Math.abs(y - centre.y));
    const aside = ({ x, y }: { x: number; y: number }) => Math.abs(x + y - centre.x - centre.y);
    const found = cells
      .filter((cell) => far(cell) >= NEAREST && far(cell) <= FARTHEST && fits(cell.x, cell.y))
      .sort((a, b) => far(a) + aside(a) - far(b) - aside(b))[0];
    known.set(camp, found ? blockOf(found) : 0);
  }
  return known.get(camp) ?? 0;
}

/** The land under a vein is its camp's. */
function claim(player: Player, block: number, camp: number): void {
  const { x, y } = cellOf(block);
  const land = landOf(player);
  for (const i of [-1, 0, 1]) {
    for (const j of [-1, 0, 1]) {
      const cell = blockOf({ x: x + i, y: y + j });
      if (campAt(land, cell) !== camp || land.owners.has(cell)) takeCell(player, cell, camp, 0);
      land.closed.add(cell);
    }
  }
}

function release(player: Player, block: number): void {
  const { x, y } = cellOf(block);
  for (const i of [-1, 0, 1]) for (const j of [-1, 0, 1]) landOf(player).closed.delete(blockOf({ x: x + i, y: y + j }));
}

// The anger

export function angerOf(player: Player): number {
  const { value, since } = veinDay(player).anger;
  const [every = 1, amount = 0] = String(setting(VeinSetting.growth)?.StringValue).split(':').map(Number);
  return value + amount * Math.floor(Math.max(0, secondsOf(player) - since) / every);
}

function setAnger(player: Player, value: number): void {
  veinDay(player).anger = { value, since: secondsOf(player) };
  const { anger } = veinDay(player);
  if (isInGame(player)) player.send(ProtoId.J2CSZLMProgressInfo_ID, { Progrss: anger.value, AddTime: anger.since });
}

const isFilling = (player: Player) =>
  hours.at(player).phase === 'filling' && isFought(player) && !vein(player).end && mayEnter(player);

/** Each action point that is spent makes the vein one point angrier. */
export function enrage(player: Player, points: number): void {
  if (isFilling(player)) setAnger(player, Math.min(FULL_ANGER, angerOf(player) + points));
}

// The monsters

const rows = () => rowsOf(tables.Cfg_SYLM_Monster);

/** What a monster asks of assisting partners after so many resets. */
function conditionsOf(player: Player, id: number, resets: number): number[] {
  const sets = (tables.Cfg_SYLM_Monster[id]?.Together ?? '').split('|');
  return sets[(veinDay(player).opened - 1 + resets) % sets.length].split(',').filter(Boolean).map(Number);
}

export const shareOf = ({ Id, ResetNum }: LMNormalMonster) =>
  (POWER.least + POWER.rise * Id) * POWER.resets[ResetNum % POWER.resets.length];

export function renewMonster(player: Player, monster: LMNormalMonster): LMNormalMonster {
  monster.XiezhanId = conditionsOf(player, monster.Id, monster.ResetNum);
  monster.Fighting = Math.round(attrs(player).FightValue * shareOf(monster));
  return monster;
}

export const eliteLife = (elite: Elite) => Math.max(0, 1 - elite.hurt);

export function eliteRecord(player: Player, elite: Elite) {
  const who = CAST.find(({ UserId }) => UserId === elite.wearer);
  // All are alike, so that the weakest is the one that was hurt most.
  const MaxHp = Math.round(CAST[0].Hp * 100);
  return {
    Id: elite.Id,
    Kill: Number(eliteLife(elite) === 0),
    Hp: Math.ceil(MaxHp * eliteLife(elite)),
    MaxHp,
    ChallengeNum: elite.challenges,
    Show: elite.wearer,
    ServerName: who?.WorldName ?? '',
    camp: campOf(elite.wearer),
    shield: vein(player).shield,
  };
}

export function tellElite(player: Player, elite: Elite): void {
  if (member(player).isInside) {
    player.send(ProtoId.J2CSZLMEliteMonsterInfo_ID, { Monster: eliteRecord(player, elite) });
  }
}

/** Takes this share of an elite's health. Whoever fought it gets a letter when it falls. */
export function hurtElite(player: Player, elite: Elite, share: number): void {
  if (!eliteLife(elite)) return;
  elite.hurt = Math.min(1, elite.hurt + share);
  const today = veinDay(player);
  const most = setting(VeinSetting.eliteKillRewards)?.IntValue ?? 0;
  if (!eliteLife(elite) && elite.isShared) {
    today.eliteKills++;
    if (today.eliteKills <= most) {
      const goods = goodsOf(player, tables.Cfg_SYLM_Monster[elite.Id]?.KillRewardId);
      postMail(player, { title: '龙脉精英', text: '你所在的阵营击败了魔化阵营精英，请查收击败奖励。', goods });
      const [[modelId, num]] = goods.split('|').map((each) => each.split(':').map(Number));
      addReport(player, ReportKind.eliteKill, { ContentParams: [JSON.stringify({ modelId, num })] });
    }
  }
  tellElite(player, elite);
}

// Opening and ending

export function openVein(player: Player): void {
  const own = vein(player);
  const camp = ownCamp(player);
  const now = secondsOf(player);
  const today = veinDay(player);
  const block = placeOf(landOf(player), camp);
  if (own.end || !block) return;
  const strangers = CAST.filter((who) => campOf(who.UserId) !== camp && !NEIGHBOURS.includes(who));
  today.opened++;
  own.block = block;
  own.end = Math.min(now + OPEN_FOR, hours.at(player).starts.over);
  own.shield = now + SHIELD_FOR;
  own.matesSince = now;
  own.encouragements = 0;
  own.normal = rows()
    .filter(({ MonsterType: kind }) => kind !== MonsterType.Mhzyjy)
    .map(({ Id }) => renewMonster(player, { Id, Kill: 0, XiezhanId: [], ResetNum: 0, Fighting: 0 }));
  own.elites = rows()
    .filter(({ MonsterType: kind }) => kind === MonsterType.Mhzyjy)
    .map(({ Id }, at) => ({
      Id,
      hurt: 0,
      challenges: CHALLENGES,
      isShared: false,
      wearer: strangers[(today.opened * 3 + at * 5) % strangers.length].UserId,
    }));
  claim(player, block, camp);
  own.told.set(camp, block);
  tellStart(player, camp, block);
}

function tellStart(player: Player, Camp: number, Block: number): void {
  const own = vein(player);
  if (!isInGame(player)) return;
  player.send(ProtoId.J2CSZLMStart_ID, { Vein: { Camp, Block }, MyCamp: ownCamp(player), LmEndTime: own.end });
}

function tellEnd(player: Player, Camp: number): void {
  if (isInGame(player)) player.send(ProtoId.J2CSZLMEnd_ID, { Camp, MyCamp: ownCamp(player) });
}

export function endVein(player: Player): void {
  const own = vein(player);
  if (!own.end) return;
  const end = Math.min(own.end, secondsOf(player));
  letMatesFight(player, end);
  own.end = 0;
  release(player, own.block);
  own.told.delete(ownCamp(player));
  member(player).buffs = buffsOf(player).filter(
    ({ BuffId }) => tables.Cfg_GodBuff_Data[BuffId]?.BuffType !== VEIN_BUFF,
  );
  veinDay(player).anger = { value: 0, since: end };
  tellEnd(player, ownCamp(player));
}

/** Of the other camps' veins, those that are open now. */
function openElsewhere(player: Player): number[] {
  if (hours.at(player).phase !== 'filling' || !isFought(player)) return [];
  const since = secondsOf(player) - hours.at(player).starts.filling;
  return CAMPS.filter((camp) => {
    const intoTurn = since - camp * TURN.apart;
    return camp !== ownCamp(player) && intoTurn >= 0 && intoTurn % TURN.every < TURN.lasts;
  });
}

/** They share the elites' health with the player, and wear them down wherever he is. */
function letMatesFight(player: Player, until = secondsOf(player)): void {
  const own = vein(player);
  if (until < own.shield) return;
  for (; until - own.matesSince >= MATES.every; own.matesSince += MATES.every) {
    const alive = own.elites.filter((elite) => eliteLife(elite) > 0);
    if (alive.length) hurtElite(player, draw(luck(player, 'vein mates'), alive), MATES.share);
  }
}

/** Brings the veins up to the player's clock. */
export function updateVeins(player: Player): void {
  if (!mayEnter(player)) return;
  const own = vein(player);
  if (own.end && (!isVeinOpen(player) || !isFought(player))) endVein(player);
  if (isFilling(player) && angerOf(player) >= FULL_ANGER) openVein(player);
  if (own.end) letMatesFight(player);
  const others = openElsewhere(player);
  for (const camp of CAMPS) {
    const isTold = own.told.has(camp);
    if (camp === ownCamp(player) || isTold === others.includes(camp)) continue;
    if (isTold) {
      release(player, own.told.get(camp) ?? 0);
      own.told.delete(camp);
      tellEnd(player, camp);
    } else {
      const block = placeOf(landOf(player), camp);
      if (!block) continue;
      claim(player, block, camp);
      own.told.set(camp, block);
      tellStart(player, camp, block);
    }
  }
}

export function tellVeins(player: Player): void {
  if (!mayEnter(player)) return;
  const own = vein(player);
  const { filling, over } = hours.at(player).starts;
  player.send(ProtoId.J2CSZLMInfo_ID, {
    StartTime: filling,
    EndTime: over,
    LmEndTime: own.end,
    Progrss: own.end ? FULL_ANGER : angerOf(player),
    AddTime: secondsOf(player),
    Veins: [...own.told].map(([Camp, Block]) => ({ Camp, Block })),
  });
}

/** The way through the own vein. */
export function pathOf(player: Player) {
  const own = vein(player);
  const today = veinDay(player);
  return {
    UsedPartnerIds: today.usedPartners,
    NormalKillNum: today.normalKills,
    ElitePartakeNum: today.elitePartakes,
    EliteKillNum: today.eliteKills,
    GuwuNum: own.encouragements,
    NormalMonster: own.normal,
    EliteMonster: own.elites.map((elite) => eliteRecord(player, elite)),
  };
}

export const tellDungeon = (player: Player) => player.send(ProtoId.J2CSZLMDungeonInfo_ID, pathOf(player));
