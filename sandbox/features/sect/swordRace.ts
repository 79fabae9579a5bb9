import { FuncType } from '#s/m/grade/FuncType';
import { BossState, METRE, PROP_ITEM, RaceStage } from '#s/m/sect/yjfx/ids';
import { everySecond, takePart } from '#sandbox/features/calendar';
import {
  between,
  CAST,
  draw,
  feature,
  type Goods,
  grantOrMail,
  isInGame,
  luck,
  type Player,
  pay,
  postMail,
  renewed,
  rewardOf,
  secondsOf,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { ownId, recordOf, whoIs } from '#sandbox/services/people';
import { ITEM } from '#table/items';
import { BOARDING_PRIZE, RACE_ACT, RACE_HOURS, RACE_TAG } from '#table/swordRace';
import { ProtoId as P } from '#types/proto';
import { isMember, ownSect, refusalOf, sects } from './roster';

const STAGES = { signUp: RaceStage.signUp, race: RaceStage.race, waiting: RaceStage.waiting };
/** It has no server of its own among the cast. */
const FIFTH = { Id: 5, World: 'S5', Name: '蓬莱仙派', crew: [300_011, 300_012, 300_013, 300_014, 300_015, 300_016] };
const MOST_ABOARD = 12;
const SHOWN_ABOARD = 6;
const FIRST_ABOARD = 3;
const BOARDS_EVERY = 45;
const PROPS_AT_FIRST = 2;
const PROP_SECONDS = 20;
const SPEED = { base: 1100, perMember: 10, luck: 90, least: 0.3 };
const BOSS = { seconds: 30, boost: 15, hp: 1_000_000, hits: [28_000, 52_000] };
/** The chance in each second that a sect uses a prop. */
const PROP_CHANCE = 0.04;
const TOLD_EVERY = 3;

interface Sword {
  Id: number;
  World: string;
  Name: string;
  /** In the order in which they board. */
  members: number[];
  channelled: { Nick: string; Speed: number; Time: number }[];
  pace: number;
  distance: number;
  durable: number;
  /** When each effect ends. */
  shield: number;
  boost: number;
  miasma: number;
  worn: number;
  bossUp: number;
  bossDown: number;
  isStruck: boolean;
  boss: { Id: number; hp: number };
  bosses: Map<number, BossState>;
  useTimes: number;
  isSettled: boolean;
}

const schedule = timetable({
  title: 'Sword race',
  repeats: 7,
  phases: { signUp: `2 ${RACE_HOURS[0]}`, race: `2 ${RACE_HOURS[1]}`, waiting: `2 ${RACE_HOURS[2]}` },
  onPhase(player, { phase }) {
    if (phase === 'waiting') {
      run(player);
      if (inside(player).is) tellRace(player);
    }
    const boarded = phase === 'race' && race(player).isAboard;
    if (boarded) {
      const goods = BOARDING_PRIZE.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
      reward(player, '登剑奖励', '飞剑已经启程，请收下登剑奖励。', goods);
    }
    tellStage(player, boarded);
    if (inside(player).is) tellScene(player);
  },
});

const inside = renewed(
  (player) => schedule.at(player).round,
  () => ({ is: false }),
);

const race = renewed(
  (player) => schedule.at(player).round,
  (player) => {
    const { starts, round } = schedule.at(player);
    const random = luck(player, `race ${round}`);
    const all = sects(player).map(({ Id, World, Name }) => ({
      Id,
      World,
      Name,
      crew: CAST.filter(({ SectId }) => SectId === Id).map(({ UserId }) => UserId),
    }));
    const swords = [...all, FIFTH].map(
      ({ crew, ...sect }): Sword => ({
        ...sect,
        members: crew.slice(0, MOST_ABOARD),
        channelled: [],
        pace: between(random, 0, SPEED.luck),
        distance: 0,
        durable: 100,
        shield: 0,
        boost: 0,
        miasma: 0,
        worn: 0,
        bossUp: 0,
        bossDown: 0,
        isStruck: false,
        boss: { Id: 0, hp: 0 },
        bosses: new Map(),
        useTimes: 0,
        isSettled: false,
      }),
    );
    return {
      swords,
      random,
      at: starts.race,
      isAboard: false,
      hasChannelled: false,
      isPaid: false,
      props: new Map(Object.values(PROP_ITEM).map((prop) => [prop, 0])),
    };
  },
);

const setting = () => tables.Cfg_Config_YJFX;
const total = () => setting().TotalDistance * METRE;
const ownSword = (player: Player) => race(player).swords.find(({ Id }) => Id === ownSect(player).Id)!;

/** The player comes last, so that whoever was there first stays in place. */
function crewOf(player: Player, sword: Sword): number[] {
  const { starts } = schedule.at(player);
  const waited = Math.min(secondsOf(player), starts.race) - starts.signUp;
  const crew = sword.members.slice(0, FIRST_ABOARD + Math.floor(waited / BOARDS_EVERY));
  return race(player).isAboard && sword === ownSword(player) ? [...crew, ownId(player)] : crew;
}

function figuresOf(player: Player, sword: Sword) {
  const crew = crewOf(player, sword);
  const shown = crew.includes(ownId(player)) ? [...crew.slice(0, SHOWN_ABOARD - 1), ownId(player)] : crew;
  return shown.slice(0, SHOWN_ABOARD).map((id) => recordOf(whoIs(player, id)));
}

/** Every third of a crew channels on boarding; the player may do so as well. */
const othersAt = (player: Player, sword: Sword) =>
  [...crewOf(player, sword).entries()].filter(([at, id]) => at % 3 === 0 && id !== ownId(player));

function channellersOf(player: Player, sword: Sword) {
  const { starts } = schedule.at(player);
  const others = othersAt(player, sword).map(([at, id]) => ({
    Nick: whoIs(player, id).Nick,
    Speed: setting().YunGongEachPerson,
    Time: starts.signUp + Math.max(0, at + 1 - FIRST_ABOARD) * BOARDS_EVERY,
  }));
  return [...others, ...sword.channelled];
}

/** A login plays all seconds that the player has missed, so this looks nobody up. */
const channelling = (player: Player, sword: Sword) =>
  sword.channelled.reduce(
    (sum, { Speed }) => sum + Speed,
    othersAt(player, sword).length * setting().YunGongEachPerson,
  );

function speedOf(player: Player, sword: Sword, now: number): number {
  const row = tables.Cfg_YJFX_Boss.find(({ Id }) => Id === sword.boss.Id);
  const use = tables.Cfg_YJFX_ItemUse;
  const percents = [
    [sword.boost, use[PROP_ITEM.QiangHua]?.Effect],
    [sword.miasma, -(use[PROP_ITEM.ZhangQi]?.Effect ?? 0)],
    [sword.worn, -setting().StartDurableSpeed],
    [sword.bossUp, row?.UpSpeed],
    [sword.bossDown, -(row?.DownSpeed ?? 0)],
  ].map(([end = 0, percent = 0]) => (end > now ? percent : 0));
  const share = 1 + (channelling(player, sword) + percents.reduce((sum, percent) => sum + percent)) / 100;
  const pace = SPEED.base + sword.pace + SPEED.perMember * Math.min(crewOf(player, sword).length, MOST_ABOARD);
  return Math.round(pace * Math.max(share, SPEED.least));
}

// The race

/** Those that have arrived by their time, the others by how far they are. */
const standings = (player: Player) =>
  race(player).swords.toSorted(
    (a, b) => (a.useTimes || Infinity) - (b.useTimes || Infinity) || b.distance - a.distance || a.Id - b.Id,
  );

function apply(target: Sword, prop: number, now: number, count = 1): void {
  const lasts = (end: number) => Math.max(end, now) + PROP_SECONDS * count;
  const isShielded = target.shield > now;
  if (prop === PROP_ITEM.HuDun) target.shield = lasts(target.shield);
  if (prop === PROP_ITEM.QiangHua) target.boost = lasts(target.boost);
  if (prop === PROP_ITEM.ZhangQi && !isShielded) target.miasma = lasts(target.miasma);
  if (prop !== PROP_ITEM.YuJian || isShielded) return;
  target.isStruck = true;
  target.durable = Math.max(0, target.durable - count * (tables.Cfg_YJFX_ItemUse[prop]?.Effect ?? 0));
  if (!target.durable && target.worn <= now) target.worn = now + PROP_SECONDS;
}

/** Rivals strive to pass whoever is just ahead. */
function playRival(player: Player, sword: Sword, now: number): void {
  const { random } = race(player);
  if (random() > PROP_CHANCE) return;
  const prop = draw(random, Object.values(PROP_ITEM));
  const places = standings(player);
  const ahead = places[places.indexOf(sword) - 1] ?? places[1];
  const isForOwn = prop === PROP_ITEM.HuDun || prop === PROP_ITEM.QiangHua;
  if (isForOwn || !ahead.isSettled) apply(isForOwn ? sword : ahead, prop, now);
}

function meetBoss(player: Player, sword: Sword, now: number): void {
  const { random } = race(player);
  const next = tables.Cfg_YJFX_Boss.find(({ Id, Pos }) => !sword.bosses.has(Id) && sword.distance >= Pos * METRE);
  if (next) {
    sword.boss = { Id: next.Id, hp: BOSS.hp };
    sword.bosses.set(next.Id, BossState.challenged);
    sword.bossDown = now + BOSS.seconds;
  }
  if (!sword.boss.hp) return;
  sword.boss.hp = Math.max(0, sword.boss.hp - between(random, BOSS.hits[0], BOSS.hits[1]));
  if (!sword.boss.hp) {
    sword.bosses.set(sword.boss.Id, BossState.beaten);
    sword.bossDown = 0;
    sword.bossUp = now + BOSS.boost;
  } else if (sword.bossDown <= now) {
    sword.bosses.set(sword.boss.Id, BossState.escaped);
    sword.boss.hp = 0;
  }
}

function fly(player: Player, sword: Sword, now: number): void {
  if (sword.isSettled) return;
  if (sword.worn && sword.worn <= now) {
    sword.worn = 0;
    sword.durable = 100;
  }
  if (sword !== ownSword(player)) playRival(player, sword, now);
  meetBoss(player, sword, now);
  sword.distance = Math.min(total(), sword.distance + speedOf(player, sword, now));
  if (sword.distance < total()) return;
  sword.useTimes = now - schedule.at(player).starts.race;
  sword.isSettled = true;
  const Rank = 1 + standings(player).indexOf(sword);
  if (inside(player).is)
    player.send(P.S2CYJFXComplete_ID, { SectId: sword.Id, WorldName: sword.World, SectName: sword.Name, Rank });
}

/** Up to now, or to the end. */
function run(player: Player): void {
  const { phase, starts } = schedule.at(player);
  if (phase === 'signUp') return;
  const state = race(player);
  const now = Math.min(secondsOf(player), starts.waiting);
  while (state.at < now) {
    state.at++;
    for (const sword of state.swords) fly(player, sword, state.at);
  }
  if (phase === 'waiting') for (const sword of state.swords) sword.isSettled = true;
  award(player);
}

/** Whoever looks on sees what it is for; the others are told by mail, and so is he whose line was cut. */
function reward(player: Player, title: string, text: string, goods: Goods): void {
  if (inside(player).is && isInGame(player)) grantOrMail(player, goods);
  else postMail(player, { title, text, goods });
}

function award(player: Player): void {
  const state = race(player);
  const own = ownSword(player);
  if (state.isPaid || !own.isSettled || !(state.isAboard || inside(player).is)) return;
  state.isPaid = true;
  const groups = setting().RankReward.split('|');
  const rank = standings(player).indexOf(own);
  const goods = [rewardOf(Number(groups[Math.min(rank, groups.length - 1)]))];
  if (own.useTimes) goods.push(rewardOf(Number(setting().MatchCompleteRewardId)));
  reward(player, '御剑飞行奖励', `你仙宗的飞剑位列第${rank + 1}名，请查收奖励。`, goods);
}

// What is told

const nameOf = ({ Id, World, Name }: Sword) => ({ SectId: Id, WorldName: World, SectName: Name });

function tellStage(player: Player, RewardTips = false): void {
  if (!isInGame(player)) return;
  const { phase, until } = schedule.at(player);
  const RewardItems = RewardTips ? BOARDING_PRIZE : [];
  const SectDengJian = crewOf(player, ownSword(player)).length > 0;
  player.send(P.S2CYJFXStage_ID, { State: STAGES[phase], EndTimes: until, RewardTips, RewardItems, SectDengJian });
}

function tellSignUp(player: Player): void {
  const own = ownSword(player);
  player.send(P.S2CYJFXDengJianInfo_ID, {
    ...nameOf(own),
    ShowDengJianInfo: figuresOf(player, own),
    DengJianCount: crewOf(player, own).length,
    YunGong: channelling(player, own),
    Speed: speedOf(player, own, secondsOf(player)),
    TotalFv: crewOf(player, own).reduce((sum, id) => sum + whoIs(player, id).FightValue, 0),
  });
}

function tellRace(player: Player): void {
  const now = secondsOf(player);
  const ShowMatchInfo = standings(player).map((sword, at) => ({
    ...nameOf(sword),
    Rank: at + 1,
    DengJianCount: crewOf(player, sword).length,
    Distance: sword.distance,
    Speed: speedOf(player, sword, now),
    Durable: sword.durable,
    YuJian: sword.isStruck,
    HuDunTimes: sword.shield,
    QiangHuaTimes: sword.boost,
    ZhangQiTimes: sword.miasma,
    BossUpTimes: sword.bossUp,
    BossDownTimes: sword.bossDown,
    DurableTimes: sword.worn,
    Id: sword.boss.Id,
    BossHp: sword.boss.hp,
    Complete: sword.useTimes > 0,
    UseTimes: sword.useTimes,
    JieSuan: sword.isSettled,
    ShowDengJianInfo: figuresOf(player, sword),
    BossState: [...sword.bosses].map(([Id, State]) => ({ Id, State })),
  }));
  for (const sword of race(player).swords) sword.isStruck = false;
  player.send(P.S2CYJFXMatch_ID, { ShowMatchInfo });
}

function tellBoss(player: Player): void {
  const own = ownSword(player);
  if (!own.boss.hp) return;
  const striker = whoIs(player, draw(race(player).random, crewOf(player, own)));
  player.send(P.S2CYJFXBoss_ID, {
    Id: own.boss.Id,
    Hp: own.boss.hp,
    MaxHp: BOSS.hp,
    BossDownTimes: own.bossDown,
    PlayerHurts: [{ Nick: striker.Nick }],
  });
}

function tellProps(player: Player): void {
  const Items = [...race(player).props].map(([ItemId, ItemNum]) => ({ ItemId, ItemNum }));
  player.send(P.S2CYJFXItem_ID, { Items });
}

function tellScene(player: Player): void {
  const { phase } = schedule.at(player);
  tellProps(player);
  if (phase === 'signUp') tellSignUp(player);
  if (phase !== 'race') return;
  tellRace(player);
  tellBoss(player);
}

function tellChannelling(player: Player): void {
  const ShowYunGongInfo = channellersOf(player, ownSword(player));
  player.send(P.S2CYJFXYunGongInfo_ID, { ShowYunGongInfo, PlayerYunGong: race(player).hasChannelled });
}

function tick(player: Player): void {
  const { phase } = schedule.at(player);
  if (phase === 'race') run(player);
  if (!inside(player).is || phase === 'waiting') return;
  const isDue = secondsOf(player) % TOLD_EVERY === 0;
  if (phase === 'signUp' && isDue) tellSignUp(player);
  if (phase !== 'race') return;
  const isNews = race(player).swords.some(({ isStruck }) => isStruck);
  if (isDue || isNews) tellRace(player);
  if (secondsOf(player) % 2) tellBoss(player);
}

// What the player does

function board(player: Player): void {
  const state = race(player);
  state.isAboard = true;
  takePart(player, RACE_ACT);
  for (const prop of state.props.keys()) state.props.set(prop, PROPS_AT_FIRST);
}

function channel(player: Player): number {
  const state = race(player);
  if (schedule.at(player).phase === 'waiting' || ownSword(player).isSettled) return RACE_TAG.closed;
  if (!state.isAboard) return RACE_TAG.ashore;
  if (state.hasChannelled) return RACE_TAG.aboard;
  const Tag = pay(player, setting().YunGongCost);
  if (Tag) return Tag;
  state.hasChannelled = true;
  const { Nick } = whoIs(player, ownId(player));
  ownSword(player).channelled.push({ Nick, Speed: setting().YunGongEachPerson, Time: secondsOf(player) });
  for (const entry of setting().YunGongGet.split('|')) {
    const [prop, count] = entry.split(':').map(Number);
    state.props.set(prop, (state.props.get(prop) ?? 0) + count);
  }
  return TAG.done;
}

function useProp(player: Player, prop: number, asked: number, sectId: number) {
  const state = race(player);
  const held = state.props.get(prop) ?? 0;
  const Num = asked || held;
  const target = state.swords.find(({ Id }) => Id === sectId);
  const isForOwn = prop === PROP_ITEM.HuDun || prop === PROP_ITEM.QiangHua;
  const isFair = target && !target.isSettled && isForOwn === (target === ownSword(player));
  if (schedule.at(player).phase !== 'race' || !isFair) return { Tag: TAG.failed };
  if (!state.isAboard) return { Tag: RACE_TAG.ashore };
  if (Num < 1 || Num > held) return { Tag: RACE_TAG.noProp };
  state.props.set(prop, held - Num);
  apply(target, prop, secondsOf(player), Num);
  return { Tag: TAG.done, Num };
}

const tuesday = (time: string, more = {}) => ({ veteran: 1, now: `2025-06-03T${time}`, ...more });

export default feature({
  client: 's/m/sect/yjfx',
  timetables: [schedule],
  visits: [
    { title: 'Sword race: about to arrive', query: tuesday('20:14:10', { race: 'aboard' }) },
    { title: 'Sword race: finished', query: tuesday('20:18', { race: 'aboard' }) },
    { title: 'Sword race: time runs out', query: tuesday('20:19:50', { race: 'late' }) },
  ],
  /** "aboard" or "late": the role stands on a sword that flies well or hardly at all. */
  onVisit(player, { race: how }) {
    if (!how || schedule.at(player).phase === 'waiting') return;
    board(player);
    inside(player).is = true;
    if (how === 'late') ownSword(player).pace = -0.8 * SPEED.base;
  },
  onVeteran: (player) => grantOrMail(player, { IId: ITEM.herb, N: 99 }),
  onEnter(player) {
    run(player);
    tellStage(player);
    if (schedule.at(player).phase === 'waiting') inside(player).is = false;
    if (inside(player).is) {
      tellScene(player);
      player.send(P.S2CYJFXEnter_ID, {});
    }
    everySecond(player, tick);
  },
  partIn: [RACE_ACT],
  answers: {
    C2SYJFXEnter(player, _, respond) {
      const Tag = schedule.at(player).phase === 'waiting' ? RACE_TAG.closed : refusalOf(player, FuncType.YJFX);
      if (!Tag) {
        inside(player).is = true;
        run(player);
        tellStage(player);
        tellScene(player);
      }
      respond({ Tag });
    },
    C2SYJFXLeave(player, _, respond) {
      inside(player).is = false;
      respond({});
    },
    C2SYJFXDengJian(player, _, respond) {
      const isOpen = schedule.at(player).phase === 'signUp' && isMember(player);
      if (isOpen && !race(player).isAboard) board(player);
      respond({ Tag: isOpen ? TAG.done : RACE_TAG.late });
      if (isOpen) tellScene(player);
    },
    C2SYJFXYunGong(player, _, respond) {
      const Tag = channel(player);
      respond({ Tag });
      if (Tag) return;
      tellChannelling(player);
      tellScene(player);
    },
    C2SYJFXYunGongInfo: tellChannelling,
    C2SYJFXUseItem(player, { ItemId, Num, SectId }, respond) {
      respond({ ...useProp(player, ItemId, Num, SectId), ItemId, SectId });
      tellProps(player);
      if (schedule.at(player).phase === 'race') tellRace(player);
    },
    C2SYJFXGetCanAttackList(player, _, respond) {
      const rivals = race(player).swords.filter((sword) => sword !== ownSword(player) && !sword.isSettled);
      respond({ ShowAttack: rivals.map(nameOf) });
    },
    C2SYJFXRank(player, _, respond) {
      const { phase } = schedule.at(player);
      run(player);
      const RankData = standings(player).map((sword, at) => ({
        ...nameOf(sword),
        Rank: at + 1,
        DengJianCount: crewOf(player, sword).length,
        Distance: sword.distance,
        Complete: sword.useTimes > 0,
        UseTimes: sword.useTimes,
      }));
      respond({
        RankData: phase === 'signUp' ? [] : RankData,
        Dengjian: race(player).isAboard,
        State: STAGES[phase],
      });
    },
  },
});
