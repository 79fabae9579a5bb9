/** The weekly contest for the master's seat, and the worship between two of them. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Outcome } from '#s/m/result/kinds';
import { ActId, DUEL_ROUNDS, hasPost, JOB_TITLES, SECT_REWARD, SectFn } from '#s/m/sect/ids';
import { tellWarOutcome } from '#sandbox/activity/firstWars';
import { takePart } from '#sandbox/features/calendar';
import {
  attrs,
  dayOf,
  feature,
  grant,
  isFighting,
  isInGame,
  type Player,
  person,
  postMail,
  prizes,
  renewed,
  reportPrize,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
  timetable,
} from '#sandbox/services';
import { faceOf, ownId, recordOf, type Who, whoIs } from '#sandbox/services/people';
import { CONTEST, SECT_TAG } from '#table/sect';
import { ProtoId } from '#types/proto';
import { isMember, jobIn, masterOf, membersOf, ownSect, postsAfter, refusalOf, tellSect } from './roster';

const WEEK = 7 * 86_400;
const BEAST = { hp: 2e9, atk: 60, def: 20, rounds: 5 };
/** The others' best damage, in blows of their attack. */
const BLOWS = 6;
const RANKED = 20;
const CHAMPION = { Attr_1: 3_000_000, Attr_2: 300_000, Attr_3: 100_000 };

export const schedule = timetable({
  title: 'Sect-master contest',
  repeats: 7,
  phases: {
    first: `${CONTEST.day} ${CONTEST.first}`,
    defence: `${CONTEST.day} ${CONTEST.defence}`,
    waiting: `${CONTEST.day} ${CONTEST.end}`,
  },
  onPhase(player) {
    if (isMember(player) && isDecided(player)) settle(player);
    tellContest(player);
  },
});

const contest = renewed(
  (player): number => schedule.at(player).round,
  () => ({ hurt: 0, rounds: [] as { Win: number }[], isSettled: false }),
);
const state = slice(() => ({ isChampion: false }));

const leaderOf = (player: Player) => masterOf(ownSect(player));
const rewardOf = (id: number) => tables.Cfg_SectReward_Data[id]?.Reward ?? '';

/** A sect without a master has no defence stage. */
function isDecided(player: Player): boolean {
  const { phase } = schedule.at(player);
  return phase === 'waiting' || (phase === 'defence' && !leaderOf(player));
}

const phaseOf = (player: Player) =>
  contest(player).isSettled || isDecided(player) ? 'waiting' : schedule.at(player).phase;

const entryOf = (who: Who, HurtVal = 0) => ({
  ...faceOf(who),
  UserId: who.UserId,
  Fv: who.FightValue,
  Job: who.SectJob,
  HurtVal,
});

function damageRanking(player: Player) {
  const { hurt } = contest(player);
  return membersOf(player)
    .filter(({ UserId }) => UserId !== leaderOf(player))
    .map((who) => entryOf(who, who.UserId === ownId(player) ? hurt : who.Atk * BLOWS))
    .filter(({ HurtVal }) => HurtVal >= Number(tables.Cfg_Config_Sect_Data.SectFightLimit))
    .sort((a, b) => b.HurtVal - a.HurtVal);
}

const placeIn = (player: Player, entries: { UserId: number }[]) =>
  entries.findIndex(({ UserId }) => UserId === ownId(player)) + 1;
const candidateOf = (player: Player) => damageRanking(player)[0]?.UserId ?? 0;
const isDuellist = (player: Player) => [leaderOf(player), candidateOf(player)].includes(ownId(player));

/** The rounds that the player does not fight go to the stronger side. */
function finishDuel(player: Player): void {
  const { rounds } = contest(player);
  const [master, candidate] = [leaderOf(player), candidateOf(player)].map((id) => whoIs(player, id).FightValue);
  while (rounds.length < DUEL_ROUNDS) rounds.push({ Win: Number(master >= candidate) });
}

/** Once for each contest, also for a player who is away. */
function settle(player: Player): void {
  const held = contest(player);
  const sect = ownSect(player);
  const master = leaderOf(player);
  if (held.isSettled) return;
  const [candidate = 0, ...next] = damageRanking(player).map(({ UserId }) => UserId);
  if (master) finishDuel(player);
  const isHeld = master && (!candidate || held.rounds.filter(({ Win }) => !Win).length < 2);
  const [winner, loser] = isHeld ? [master, candidate] : [candidate, master];
  const strongest = membersOf(player).toSorted((a, b) => b.FightValue - a.FightValue);
  held.isSettled = true;
  if (held.hurt || [winner, loser].includes(ownId(player)))
    tellWarOutcome(player, SectFn.contest, winner === ownId(player));
  sect.posts = postsAfter(
    winner,
    loser,
    next,
    strongest.map(({ UserId }) => UserId),
  );
  sect.Session++;
  tellSect(player);
  const job = jobIn(sect, ownId(player));
  if (!hasPost(job)) return;
  const goods = rewardOf(masterOf(sect) === ownId(player) ? SECT_REWARD.master : SECT_REWARD.tribute);
  postMail(player, { title: '宗主争夺战奖励', text: `恭喜你在宗主争夺战中获封${JOB_TITLES[job]}。`, goods });
}

function tellDuel(player: Player): void {
  const candidate = phaseOf(player) === 'defence' ? candidateOf(player) : 0;
  if (candidate && !isDuellist(player)) finishDuel(player);
  player.send(ProtoId.S2CSectCandidate_ID, { Candidate: candidate ? recordOf(whoIs(player, candidate)) : undefined });
  if (candidate) player.send(ProtoId.S2CSectFightReports_ID, { SectFightReports: contest(player).rounds });
}

function tellTimes(player: Player): void {
  const { first, defence, waiting } = schedule.at(player).starts;
  const later = phaseOf(player) === 'waiting' ? WEEK : 0;
  player.send(ProtoId.S2CSectActTime_ID, {
    StartTime: first + later,
    FirstOverTime: defence + later,
    SecondStartTime: defence + later,
    OverTime: (leaderOf(player) ? waiting : defence) + later,
  });
}

function tellContest(player: Player): void {
  if (!isMember(player) || !isInGame(player)) return;
  tellTimes(player);
  tellDuel(player);
}

function refusalToFight(player: Player, phase: 'first' | 'defence', mayFight: boolean): number {
  if (phaseOf(player) !== phase) return SECT_TAG.notNow;
  if (!mayFight) return SECT_TAG.notYours;
  return isFighting(player) ? SECT_TAG.fighting : refusalOf(player, SectFn.contest);
}

function fightBeast(player: Player): void {
  takePart(player, ActId.Act_SFight);
  const { BossId = 0, FightLook } = tables.Cfg_SectBoss_Data[1] ?? {};
  const outcome = startFight(player, {
    kind: BATTLE_TYPE.sect_Boss,
    enemies: [{ ...BEAST, name: tables.Cfg_Monster_Data[BossId]?.Name ?? '', look: FightLook }],
    mostRounds: BEAST.rounds,
    onEnd({ damage, report }) {
      const entries = damageRanking(player);
      const place = placeIn(player, entries);
      const Data = [damage, place, entries[place - 2]?.HurtVal ?? 0];
      reportPrize(player, { Type: Outcome.loss, FBType: BATTLE_TYPE.sect_Boss, Idx: report.Idx, Data });
    },
  });
  const held = contest(player);
  held.hurt = Math.max(held.hurt, outcome?.damage ?? 0);
}

function fightRound(player: Player): void {
  takePart(player, ActId.Act_SFight);
  const isMaster = leaderOf(player) === ownId(player);
  const outcome = startFight(player, {
    kind: BATTLE_TYPE.sect_PVP,
    enemies: teamOf(person(isMaster ? candidateOf(player) : leaderOf(player))),
    onEnd({ won, report }) {
      reportPrize(player, { Type: won ? Outcome.win : Outcome.loss, FBType: BATTLE_TYPE.sect_PVP, Idx: report.Idx });
      tellDuel(player);
    },
  });
  contest(player).rounds.push({ Win: Number(outcome?.won === isMaster) });
}

const isMaster = (player: Player) => isMember(player) && leaderOf(player) === ownId(player);

/** The master's for the day, also if he has lost his seat since. */
const tribute = prizes({
  name: '宗主供奉',
  period: dayOf,
  isOpen: (player) => isMaster(player) && !refusalOf(player, SectFn.contest),
  reached: () => [{ Id: 1 }],
  goods: () => rewardOf(SECT_REWARD.tribute),
  flag: 'SectTribute',
});

function worship(player: Player): number {
  if (isMaster(player)) return TAG.failed;
  if (attrs(player).SectWorship) return TAG.taken;
  setAttrs(player, { SectWorship: 1 });
  grant(player, rewardOf(SECT_REWARD.worship));
  return TAG.done;
}

/** Nobody is worshipped, and no tribute paid, while the seat is fought for. */
function refusesRespects(player: Player): number {
  const isFoughtFor = phaseOf(player) !== 'waiting' || !leaderOf(player);
  return refusalOf(player, SectFn.contest) || (isFoughtFor ? SECT_TAG.notNow : TAG.done);
}

const at = (time: string) => ({ veteran: 1, now: `2025-06-08T${time}` });

export default feature({
  client: 's/m/sect',
  timetables: [schedule],
  claims: [tribute],
  strength: (player) => (state(player).isChampion ? CHAMPION : undefined),
  visits: [
    { title: 'Sect-master contest: strong enough to win it', query: { ...at(CONTEST.first), champion: 1 } },
    { title: 'Sect-master contest: no master yet', query: { ...at(CONTEST.first), sect: 'vacant', champion: 1 } },
    { title: 'Sect-master contest: the own seat to defend', query: { ...at(CONTEST.defence), sect: 'master' } },
  ],
  onVisit(player, { champion }) {
    if (champion) state(player).isChampion = true;
  },
  onEnter: tellContest,
  onNewDay: (player) => isMember(player) && setAttrs(player, { SectWorship: 0 }),
  partIn: [ActId.Act_SFight],
  answers: {
    C2SSectActTime: tellTimes,
    C2SSectCandidate: tellDuel,
    C2SSectMyRank: (player, _, respond) =>
      respond({
        MyRank: placeIn(player, damageRanking(player)),
        MyHurtVal: contest(player).hurt,
      }),
    C2SSectFightRank(player, _, respond) {
      const Tag = refusalOf(player, SectFn.contest);
      const entries = Tag ? [] : damageRanking(player);
      respond({
        Tag,
        SectBossFightArr: entries.slice(0, RANKED),
        MyRank: placeIn(player, entries),
      });
    },
    C2SSectJobRank(player, _, respond) {
      const entries = leaderOf(player) ? membersOf(player).map((who) => entryOf(who)) : [];
      respond({ JobRank: entries.slice(0, RANKED), MyRank: placeIn(player, entries) });
    },
    C2SSectBossFight(player, _, respond) {
      const Tag = refusalToFight(player, 'first', leaderOf(player) !== ownId(player));
      respond({ Tag });
      if (!Tag) fightBeast(player);
    },
    C2SSectDuel(player, _, respond) {
      const Tag = refusalToFight(player, 'defence', isDuellist(player) && contest(player).rounds.length < DUEL_ROUNDS);
      respond({ Tag });
      if (!Tag) fightRound(player);
    },
    C2SSectWorship: (player, _, respond) => respond({ Tag: refusesRespects(player) || worship(player) }),
    C2SSectTribute: (player, _, respond) => respond({ Tag: refusesRespects(player) || tribute.claim(player) }),
  },
});
