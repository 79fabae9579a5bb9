/** The fight round a dungeon's bosses: some forty people of four sides walk, fight and hit while the player is inside. */

import { MINUTE } from '#m/uts/timeUnits';
import { DUNGEON_TAG } from '#s/m/newAct/shenYu/dungeon/ids';
import type { FBGridType } from '#s/m/newAct/shenYu/dungeon/kinds';
import { FbRankType, SYConfig, SYFBScore_Type } from '#s/m/newAct/shenYu/SYConfig';
import { SYFB_TYPE, SYFBStage, SYStage } from '#s/m/newAct/shenYu/stages';
import { CCType } from '#s/m/newCht/kinds';
import { appoint } from '#sandbox/features/clock';
import { grantOrMail, postMail } from '#sandbox/features/mail';
import {
  attrs,
  between,
  CAST,
  draw,
  luck,
  matchesFor,
  type Player,
  renewed,
  rowsOf,
  SERVERS,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { whoIs } from '#sandbox/services/people';
import { DungeonDeed } from '#table/domainDungeon';
import { ProtoId } from '#types/proto';
import { campOf, member } from './member';
import { showOf } from './people';
import { shownGoods } from './rewards';
import { dungeonOf, endDungeon, season, stageOf, termOf } from './season';

const TICK_MS = 1000;
const A_SIDE = 10;
export const TROOPS = 100;
/** Troops come back one a second; whoever lost them waits for so many. */
const REFILL = 10;
const MOVE_PAUSE = 3;
const ATTACK_PAUSE = 2;
const BOSS_RETURNS = 20;
const WARNING = 10;
/** Of the boss's health, what one blow takes. */
const BLOW = 0.0008;
/** So many of those at its site hit it in a second. */
const HITTERS = 0.45;
/** After so many seconds without a look the player has left. */
const UNSEEN = 5;
const OWN_BLOW = 0.004;
const NOTICE_FROM = 3;
const START: FBGridType = 1;

const FIGHT = [SYFBStage.GQ, SYFBStage.TG];
const PREPARATION = [SYFBStage.GQ_PREPARE, SYFBStage.TG_PREPARE];

interface Fighter {
  id: number;
  /** The login area in the outer domain, the camp in the inner one. */
  side: number;
  site: number;
  troops: number;
  score: number;
  streak: number;
  movingUntil: number;
  refilledAt: number;
}

const isOuter = (player: Player) => stageOf(player) !== SYStage.NY;
/** Set by the prizes, which import this file: two that wait for the tables may not import each other, or a bundle hangs. */
export const dungeonDeeds = { count(_player: Player, _deed: DungeonDeed, _amount?: number): void {} };

export const kindOf = (player: Player) => (isOuter(player) ? SYFB_TYPE.GQ : SYFB_TYPE.TG);
const sitesOf = (player: Player) => rowsOf(tables.Cfg_GodActivity_Data).filter((row) => row.Belong === stageOf(player));
const site = (id: number) => tables.Cfg_GodActivity_Data[id];
const roadsOf = (id: number) => JSON.parse(site(id)?.Adjoin ?? '[]') as number[][];
export const sideOf = (player: Player, userId: number) =>
  isOuter(player) ? whoIs(player, userId).LoginAreaId : campOf(userId);

function fighters(player: Player): Fighter[] {
  const own = attrs(player).UserId;
  const sides = isOuter(player) ? SERVERS.map(({ id }) => id) : [1, 2, 3, 4];
  const start = sitesOf(player)[0]?.ID ?? 0;
  return sides.flatMap((side) => {
    const people = CAST.filter(({ UserId }) => UserId !== own && sideOf(player, UserId) === side);
    return matchesFor(attrs(player).FightValue, A_SIDE, people).map(({ UserId }) => newFighter(UserId, side, start));
  });
}

const newFighter = (id: number, side: number, at: number): Fighter => ({
  id,
  side,
  site: at,
  troops: TROOPS,
  score: 0,
  streak: 0,
  movingUntil: 0,
  refilledAt: 0,
});

function newGame(player: Player) {
  const sites = sitesOf(player);
  const own = newFighter(attrs(player).UserId, sideOf(player, attrs(player).UserId), sites[0]?.ID ?? 0);
  return {
    kind: kindOf(player),
    isInside: false,
    hasBegun: false,
    /** The last second that was played under the player's eyes. */
    seenAt: 0,
    run: {},
    /** `struck` is the boss that he has hit last. */
    own: { ...own, moveFrom: 0, attackFrom: 0, struck: -1 },
    people: fighters(player),
    boss: { index: 0, hp: 0, returnsAt: 0, ragesAt: 0, isWarned: false },
    damage: new Map<number, { damage: number; at: number }>(),
    /** Whose damage that is. */
    hurtBoss: 0,
  };
}
type Game = ReturnType<typeof newGame>;

/** One fight lasts for one stage of one season. */
const game = renewed((player) => 10 * termOf(player) + stageOf(player), newGame);
export const fightOf = game;

const lairOf = (player: Player) => sitesOf(player).at(-1);
const bossesOf = (player: Player) => JSON.parse(lairOf(player)?.Bosses ?? '[]') as number[][];

function healthOf(player: Player): number {
  const row = tables.Cfg_Refresh_Data[bossesOf(player)[game(player).boss.index]?.[0]];
  return tables.Cfg_Attr_Monster_Data[row?.AttrId_Boss ?? 0]?.[row?.MonsterLevel ?? 0]?.Attr_1 ?? 1;
}

// What the player is told

function recordOf(player: Player, fighter: Fighter) {
  const who = whoIs(player, fighter.id);
  return {
    UserId: fighter.id,
    Nick: who.Nick,
    Power: who.FightValue,
    Hp: fighter.troops,
    Camp: campOf(fighter.id),
    AreaId: who.LoginAreaId,
    XianzongName: who.SectName,
    Sex: who.RoleId,
    MovingEndTime: fighter.movingUntil,
    WorldName: who.WorldName,
    LoginMergeAreaId: who.LoginAreaId,
    MergeWorldName: who.WorldName,
  };
}

export function tellSelf(player: Player, ScoreType = 0, ScoreAdd = 0): void {
  const { own } = game(player);
  player.send(ProtoId.J2CSZZoneSelf_ID, {
    Site: own.site,
    Hp: own.troops,
    Score: own.score,
    DieEndTime: own.refilledAt,
    MoveEndTime: own.moveFrom,
    AttackEndTime: own.attackFrom,
    MovingEndTime: own.movingUntil,
    ScoreType,
    ScoreAdd,
  });
}

export function tellSite(player: Player): void {
  const { own, people } = game(player);
  const Players = people.filter((each) => each.site === own.site).map((each) => recordOf(player, each));
  player.send(ProtoId.J2CSZZonePlayers_ID, { Site: own.site, Players });
}

export function tellCounts(player: Player): void {
  const { own, people } = game(player);
  const all = [own, ...people];
  player.send(ProtoId.J2CSZZoneCounts_ID, {
    Counts: sitesOf(player).map(({ ID }) => ({ Site: ID, Count: all.filter((each) => each.site === ID).length })),
    Online: all.filter(({ side }) => side === own.side).length,
  });
}

function tellBoss(player: Player): void {
  const { boss } = game(player);
  const BossId = bossesOf(player)[boss.index]?.[0] ?? 0;
  player.send(ProtoId.J2CSZZoneBoss_ID, {
    BossId,
    BossIndex: boss.index,
    BossRefreshTime: boss.returnsAt,
    Hp: boss.hp,
    MaxHp: healthOf(player),
  });
}

function tellDamage(player: Player): void {
  const { damage } = game(player);
  const Damages = [...damage].map(([side, { damage: Damage, at }]) => {
    const server = SERVERS.find(({ id }) => id === side);
    return {
      Damage,
      DamageTime: at,
      LoginAreaId: side,
      Camp: side,
      LoginMergeAreaId: side,
      WorldName: server?.world ?? '',
      MergeWorldName: server?.world ?? '',
      XianzongName: server?.sect ?? '',
    };
  });
  player.send(ProtoId.J2CSZZoneDamage_ID, { Damages, All: true });
}

/** The player has walked all the way already. */
export function goToLair(player: Player): void {
  game(player).own.site = lairOf(player)?.ID ?? game(player).own.site;
}

// Into the dungeon

const endOf = (player: Player) => season.at(player).starts[isOuter(player) ? 'outerRest' : 'innerRest'];

export function enterDungeon(player: Player): void {
  const stage = dungeonOf(player);
  const fight = game(player);
  if (![...FIGHT, ...PREPARATION].includes(stage) || !member(player).isInside) {
    player.send(ProtoId.J2CSZZoneEnter_ID, { Tag: DUNGEON_TAG.closed });
    return;
  }
  fight.isInside = true;
  // It stands there from the start, and waits for the fight like everybody.
  if (!fight.hasBegun) fight.boss.hp = healthOf(player);
  player.send(ProtoId.J2CSZZoneEnter_ID, {
    Tag: TAG.done,
    Site: fight.own.site,
    MaxHp: TROOPS,
    ZoneEndTime: endOf(player),
  });
  player.followReply();
  tellSelf(player);
  tellBoss(player);
  tellDamage(player);
  tellSite(player);
  tellCounts(player);
  // The timers end with the connection, so every entry takes over from the one before.
  const run = {};
  fight.run = run;
  const next = () => {
    if (!member(player).isInside) fight.isInside = false;
    if (fight.run !== run || game(player) !== fight || !fight.isInside) return;
    if (FIGHT.includes(dungeonOf(player))) playOn(player, fight);
    player.after(TICK_MS, next);
  };
  player.after(TICK_MS, next);
}

export function leaveDungeon(player: Player): void {
  const fight = game(player);
  fight.isInside = false;
  // A walk that was under way is forgotten.
  fight.own.site = sitesOf(player)[0]?.ID ?? 0;
  fight.own.movingUntil = 0;
  fight.own.moveFrom = 0;
}

// A second of the fight

function playOn(player: Player, fight: Game): void {
  const now = secondsOf(player);
  const random = luck(player, 'domain dungeon');
  if (!fight.hasBegun) begin(player, fight);
  fight.seenAt = now;
  const { own, boss, people } = fight;
  if (own.refilledAt && own.refilledAt <= now) {
    own.troops = TROOPS;
    own.refilledAt = 0;
    tellSelf(player);
  }
  if (boss.returnsAt && boss.returnsAt <= now) comeBack(player, now);
  let hasArrived = false;
  for (const each of people) {
    if (each.refilledAt && each.refilledAt <= now) {
      each.troops = TROOPS;
      each.refilledAt = 0;
    }
    if (each.movingUntil && each.movingUntil <= now) {
      each.movingUntil = 0;
      hasArrived ||= each.site === own.site;
    } else if (!each.movingUntil && !each.refilledAt) act(player, fight, each, random());
  }
  if (hasArrived) tellSite(player);
  rage(player, fight, now);
  if (boss.hp > 0) player.send(ProtoId.J2CSZZonePlayerHp_ID, { UserId: 0, Hp: boss.hp });
  if (now % 2 === 0 && fight.damage.size) tellDamage(player);
}

/** Whoever comes late finds the people all over the map. */
function begin(player: Player, fight: Game): void {
  fight.hasBegun = true;
  const random = luck(player, 'domain dungeon');
  const now = secondsOf(player);
  const sites = sitesOf(player).map(({ ID }) => ID);
  for (const each of fight.people) each.site = draw(random, sites);
  comeBack(player, now);
  tellSite(player);
  tellCounts(player);
}

function comeBack(player: Player, now: number): void {
  const { boss } = game(player);
  boss.hp = healthOf(player);
  boss.returnsAt = 0;
  boss.ragesAt = now + (bossesOf(player)[boss.index]?.[1] ?? 0);
  boss.isWarned = false;
  tellBoss(player);
}

function act(player: Player, fight: Game, who: Fighter, chance: number): void {
  const random = luck(player, 'domain dungeon');
  const { own, boss, people } = fight;
  const isAtBoss = who.site === lairOf(player)?.ID;
  if (isAtBoss && boss.hp > 0 && chance < HITTERS) {
    const share = BLOW * (0.5 + random());
    hitBoss(player, who, Math.ceil(healthOf(player) * share));
  } else if (chance > 0.97 && site(who.site)?.Fight) {
    const foes = [own, ...people].filter((each) => canBeFought(player, who, each));
    if (foes.length) duel(player, who, draw(random, foes));
  } else if (!isAtBoss && chance > 0.9) {
    walk(
      player,
      who,
      draw(random, roadsOf(who.site), ([to]) => (to > who.site ? 3 : 1)),
    );
  }
}

function walk(player: Player, who: Fighter, [to, , seconds]: number[]): void {
  const from = who.site;
  who.site = to;
  who.movingUntil = secondsOf(player) + seconds;
  player.send(ProtoId.J2CSZZoneOtherMove_ID, { SrcSite: from, TargetSite: to, player: recordOf(player, who) });
}

// Fights

function canBeFought(player: Player, who: Fighter, foe: Fighter): boolean {
  const isThere = foe.site === who.site && foe.movingUntil <= secondsOf(player) && !foe.refilledAt;
  return isThere && foe.side !== who.side && (foe !== game(player).own || game(player).isInside);
}

/** The stronger wins more often. Who has no troops left waits at the start until they are full again. */
function duel(player: Player, attacker: Fighter, defender: Fighter): boolean {
  const random = luck(player, 'domain dungeon');
  const { own } = game(player);
  const [power, other] = [attacker, defender].map(({ id }) => Math.max(1, whoIs(player, id).FightValue));
  const Win = random() < Math.min(0.9, Math.max(0.1, 0.5 + 0.4 * Math.log10(power / other)));
  const [winner, loser] = Win ? [attacker, defender] : [defender, attacker];
  const records = [attacker, defender].map((each) => recordOf(player, each));
  const losses = [Math.min(winner.troops - 1, between(random, 5, 15)), Math.min(loser.troops, between(random, 40, 70))];
  winner.troops -= losses[0];
  loser.troops -= losses[1];
  winner.score += 10;
  loser.score += 2;
  winner.streak++;
  loser.streak = 0;
  if (loser.troops <= 0) rout(player, loser);
  if (winner.streak >= NOTICE_FROM) announce(player, winner);
  const isOwn = attacker === own || defender === own;
  if (isOwn) {
    const [AttackerLoss, DefenderLoss] = Win ? losses : losses.toReversed();
    player.send(ProtoId.J2CSZZoneFight_ID, {
      Attacker: records[0],
      Defender: records[1],
      Win,
      AttackerLoss,
      DefenderLoss,
    });
    if (winner === own) dungeonDeeds.count(player, DungeonDeed.victories);
    reward(player, winner === own ? SYFBScore_Type.vs_win : SYFBScore_Type.vs_fail, winner === own ? 10 : 2);
  }
  for (const each of [winner, loser]) {
    if (each !== own && each.site === own.site) {
      player.send(ProtoId.J2CSZZonePlayerHp_ID, { UserId: each.id, Hp: each.troops });
    }
  }
  if (isOwn || loser.site === own.site) tellSite(player);
  return Win;
}

function reward(player: Player, type: SYFBScore_Type, amount: number): void {
  dungeonDeeds.count(player, DungeonDeed.score, amount);
  tellSelf(player, type, amount);
}

function rout(player: Player, who: Fighter): void {
  const start = sitesOf(player).find(({ AreaType }) => AreaType === START)?.ID ?? who.site;
  who.site = start;
  who.troops = 0;
  who.refilledAt = secondsOf(player) + REFILL;
  who.movingUntil = 0;
}

function announce(player: Player, who: Fighter): void {
  const { Nick, WorldName } = whoIs(player, who.id);
  const side = isOuter(player) ? WorldName : String(who.side);
  player.send(ProtoId.J2CSZZoneNotice_ID, {
    NoticeId: isOuter(player) ? 0 : SYConfig.TG_NOTICE_ID,
    parameters: [side, '', '', '', Nick, '', String(who.streak)],
    show: showOf(player, who.id),
  });
}

// The boss

function hitBoss(player: Player, who: Fighter, damage: number): void {
  const fight = game(player);
  const { boss, damage: sides, own } = fight;
  if (fight.hurtBoss !== boss.index) {
    fight.hurtBoss = boss.index;
    sides.clear();
  }
  const dealt = Math.min(boss.hp, damage);
  boss.hp -= dealt;
  who.score++;
  const before = sides.get(who.side)?.damage ?? 0;
  const value = {
    [FbRankType.TotalHurt]: before + dealt,
    [FbRankType.OneHurt]: Math.max(before, dealt),
    [FbRankType.HurtTimes]: before + 1,
  }[bossesOf(player)[boss.index]?.[3] as FbRankType];
  sides.set(who.side, { damage: value, at: secondsOf(player) });
  if (who === own) {
    if (own.struck !== boss.index) followBoss(player, fight);
    own.struck = boss.index;
    dungeonDeeds.count(player, DungeonDeed.bossHits);
    reward(player, SYFBScore_Type.boss_award, 1);
  }
  if (boss.hp > 0) return;
  fall(player);
  tellEnd(player);
}

const spoilsOf = (player: Player) => shownGoods(player, isOuter(player) ? SYConfig.key50 : SYConfig.key51);

/** Whoever has hit it has a share in its fall, also if he has left by then: the others go on. */
function followBoss(player: Player, fight: Game): void {
  const { boss, own, people } = fight;
  const { index } = boss;
  appoint(player, MINUTE, () => {
    if (game(player) !== fight || boss.index !== index || !FIGHT.includes(dungeonOf(player))) return;
    const missed = secondsOf(player) - fight.seenAt;
    if (missed > UNSEEN) {
      const hitters = HITTERS * people.filter((each) => each.site === lairOf(player)?.ID).length;
      boss.hp = Math.max(0, boss.hp - Math.ceil(healthOf(player) * BLOW * hitters * missed));
      fight.seenAt += missed;
      if (!boss.hp) fallUnseen(player);
    }
    if (own.struck === index && boss.index === index) followBoss(player, fight);
  });
}

/** To a client that shows another place comes nothing but the letter. */
function fallUnseen(player: Player): void {
  game(player).own.struck = -1;
  player.quietly(() => fall(player));
  tellEnd(player);
  postMail(player, { title: '首领讨伐奖励', text: '你参与讨伐的首领已被击败，请查收奖励。', goods: spoilsOf(player) });
}

/** With its last boss. */
function tellEnd(player: Player): void {
  if (FIGHT.includes(dungeonOf(player)) || !member(player).isInside) return;
  player.send(ProtoId.J2CSZState_ID, { SzState: stageOf(player), ZoneState: dungeonOf(player) });
}

/** Everybody at its site scores, whoever has hit it is rewarded, and the next one comes after a while. */
function fall(player: Player): void {
  const { boss, people, own } = game(player);
  tellDamage(player);
  const isLast = boss.index >= bossesOf(player).length - 1;
  // The last one's end is the dungeon's.
  if (!isLast) player.send(ProtoId.J2CSZZoneBossOver_ID, { BossIndex: boss.index });
  for (const each of people) if (each.site === lairOf(player)?.ID) each.score += 50;
  callOut(player);
  if (own.struck === boss.index) grantOrMail(player, spoilsOf(player));
  boss.index++;
  boss.hp = 0;
  boss.ragesAt = 0;
  boss.returnsAt = isLast ? 0 : secondsOf(player) + BOSS_RETURNS;
  if (own.site === lairOf(player)?.ID) {
    own.score += 50;
    reward(player, SYFBScore_Type.boss_kill, 50);
  }
  tellBoss(player);
  if (isLast) endDungeon(player);
}

/** The side that has done most is named in the domain's chat. */
function callOut(player: Player): void {
  const [best] = [...game(player).damage].sort(([, a], [, b]) => b.damage - a.damage);
  const server = SERVERS.find(({ id }) => id === best?.[0]);
  const city = rowsOf(tables.Cfg_SectionMap_Data).find((row) => row.MainCity && row.Horde === best?.[0]);
  const [id, parameters] = isOuter(player)
    ? [SYConfig.GQBOSS_NOTICE_ID, [server?.world ?? '', server?.sect ?? '']]
    : [SYConfig.TGBOSS_NOTICE_ID, [city?.Name ?? '']];
  player.send(ProtoId.J2CSZChat_ID, { ChannelId: CCType.CCT_SY_Sys, Content: JSON.stringify({ id, parameters }) });
}

/** It warns, and then throws everybody off its site. */
function rage(player: Player, { boss, people, own }: Game, now: number): void {
  if (!boss.ragesAt || boss.hp <= 0) return;
  if (!boss.isWarned && boss.ragesAt - now <= WARNING) {
    boss.isWarned = true;
    player.send(ProtoId.J2CSZZoneViolent_ID, { Time: boss.ragesAt });
  }
  if (boss.ragesAt > now) return;
  boss.ragesAt = now + (bossesOf(player)[boss.index]?.[1] ?? 0);
  boss.isWarned = false;
  player.send(ProtoId.J2CSZZoneViolent_ID, {});
  const struck = [own, ...people].filter((each) => each.site === lairOf(player)?.ID && each.movingUntil <= now);
  for (const each of struck) rout(player, each);
  if (struck.includes(own)) {
    tellSelf(player);
    tellSite(player);
  }
  tellCounts(player);
}

// What the player does

function refusal(player: Player): number {
  const { own } = game(player);
  const stage = dungeonOf(player);
  if (PREPARATION.includes(stage)) return DUNGEON_TAG.preparing;
  if (!FIGHT.includes(stage) || !game(player).isInside) return DUNGEON_TAG.closed;
  if (own.refilledAt > secondsOf(player)) return DUNGEON_TAG.refilling;
  return own.movingUntil > secondsOf(player) ? DUNGEON_TAG.coolingDown : TAG.done;
}

export function move(player: Player, to: number): void {
  const { own } = game(player);
  const now = secondsOf(player);
  const road = roadsOf(own.site).find(([neighbour]) => neighbour === to);
  const Tag = refusal(player) || (own.moveFrom > now ? DUNGEON_TAG.coolingDown : road ? 0 : DUNGEON_TAG.notBordering);
  if (!Tag && road) {
    own.movingUntil = now + road[2];
    own.moveFrom = own.movingUntil + MOVE_PAUSE;
    own.site = to;
  }
  player.send(ProtoId.J2CSZZoneMove_ID, { Tag, TargetSite: to, player: recordOf(player, own) });
  if (!Tag) tellSelf(player);
}

/** The boss is 0. */
export function attack(player: Player, target: number): void {
  const { own, boss, people } = game(player);
  const now = secondsOf(player);
  const foe = people.find(({ id }) => id === target);
  const isBoss = target === 0;
  const canHit = isBoss ? boss.hp > 0 && own.site === lairOf(player)?.ID : !!foe && canBeFought(player, own, foe);
  const Tag = refusal(player) || (own.attackFrom > now ? DUNGEON_TAG.coolingDown : canHit ? 0 : DUNGEON_TAG.targetGone);
  const answer = { Tag, UserId: own.id, TargetId: target };
  if (Tag) {
    player.send(ProtoId.J2CSZZoneAttack_ID, answer);
    return;
  }
  own.attackFrom = now + ATTACK_PAUSE;
  const Damage = isBoss ? Math.ceil(healthOf(player) * OWN_BLOW * (0.8 + 0.4 * luck(player, 'domain dungeon')())) : 0;
  player.send(ProtoId.J2CSZZoneAttack_ID, { ...answer, Damage });
  if (isBoss) hitBoss(player, own, Damage);
  else if (foe) duel(player, own, foe);
}
