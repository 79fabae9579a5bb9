import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { str2Array } from '#m/uts/itemTexts';
import { DAY } from '#m/uts/timeUnits';
import { BossFn } from '#s/m/boss/ids';
import { PET_SEATS, Period } from '#s/m/boss/rnkCpt/ids';
import { Outcome } from '#s/m/result/kinds';
import { dressedLook, partnersOf } from '#sandbox/features/dungeon/forestTeam';
import { presentFairyId } from '#sandbox/features/fairy/fairies';
import { type Outcome as Decided, decideFight } from '#sandbox/features/fight';
import { formulas } from '#sandbox/features/pet/pets';
import { withCompanions } from '#sandbox/fight/Bout';
import {
  amountsOf,
  attrs,
  type Combatant,
  companionsOf,
  daily,
  feature,
  grant,
  isBagFull,
  isFighting,
  isOpen,
  NEIGHBOURS,
  ownTeam,
  type Person,
  type Player,
  postMail,
  reportPrize,
  rowsOf,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
  timetable,
} from '#sandbox/services';
import { whoIs } from '#sandbox/services/people';
import { type BangDanJJUnit, type BangDanJJUnitData, Msg, ProtoId } from '#types/proto';
import { monster } from './bosses';

const ROUNDS = 6;
const KIND = BATTLE_TYPE.BDJJ_BOOS_2;
const SEAT_KINDS = [
  ...PET_SEATS.map((seat) => [seat, UNIT_TYPE.Pet] as const),
  ['PetAId', UNIT_TYPE.PetA],
  ['HeroId', UNIT_TYPE.Hero],
  ['AlienId', UNIT_TYPE.Alien],
] as const;

/** In the order of the table. */
const BOSSES = [
  { atk: 300, def: 100, repeats: 1, phases: { awake: '05:00', settled: '23:00', asleep: '23:30' } },
  { atk: 400, def: 1500, repeats: 7, phases: { awake: '4 10:00', settled: '5 22:00', asleep: '5 22:30' } },
  { atk: 1200, def: 200, repeats: 7, phases: { awake: '6 10:00', settled: '7 22:00', asleep: '7 22:30' } },
];

type Fielded = { fighter: Combatant; shown: Partial<BangDanJJUnit> };
type Attempt = ReturnType<typeof attemptOf>;

const schedules = BOSSES.map(({ repeats, phases }, at) =>
  timetable({
    title: `Rank challenge ${at + 1}`,
    repeats,
    phases,
    onPhase(player, _now, before): void {
      if (before.phase === 'awake') settle(player, at + 1, before.round);
      if (isOpen(player, BossFn.rankChallenge)) player.send(ProtoId.S2CBangDanJJStateInfo_ID, stateOf(player, at + 1));
    },
  }),
);

const lineUps = slice(() => BOSSES.map(() => new Msg.BangDanJJUnitData()));
const used = daily(() => BOSSES.map(() => 0));
/** By boss and round: the player's best fight, and the others' fights. */
const records = slice(() => ({ own: new Map<string, Attempt>(), others: new Map<string, Attempt[]>() }));

const rowOf = (id: number) => tables.Cfg_BangDanJJ_Boss[id]!;
const goodsOf = (groupId = 0) => tables.Cfg_RewardGroup[groupId]?.[0].ShowItems ?? '';
const bossOf = (id: number) =>
  monster(rowOf(id).MonsterId, { hp: 1e9, atk: BOSSES[id - 1].atk, def: BOSSES[id - 1].def });

function stateOf(player: Player, JJId: number) {
  const { phase, starts } = schedules[JJId - 1].at(player);
  const isAwake = phase === 'awake';
  return {
    JJId,
    State: Number(isAwake),
    ETime: isAwake ? starts.settled : starts.awake + BOSSES[JJId - 1].repeats * DAY,
  };
}

function timesOf(player: Player, JJId: number) {
  const count = used(player)[JJId - 1];
  return {
    JJId,
    LeftTimes: tables.Cfg_BangDanJJ.MaxTimes - count,
    PrizeTimes: Math.min(count, rowOf(JJId).DailyPrizeTimes),
  };
}

function attemptOf(userId: number, team: Fielded[], { report, damage, dealt }: Decided) {
  const Units = team.map(({ fighter, shown }) => ({ UnitType: fighter.kind, Damage: dealt.get(fighter), ...shown }));
  return { userId, damage, Report: { Report: report, Units } };
}

function fightOf(player: Player, who: Person, id: number, round: number): Attempt {
  const team = teamOf(who).map((fighter) => {
    const species = rowsOf(tables.Cfg_Pet2_D).find(({ PetId }) => Number(formulas.figureOf(PetId, 0)) === fighter.look);
    return { fighter, shown: { Id: species?.PetId ?? who.Show_PetId1 } };
  });
  const allies = team.map(({ fighter }) => fighter);
  const seed = who.UserId + 31 * round + id;
  return attemptOf(
    who.UserId,
    team,
    decideFight(player, { kind: KIND, allies, enemies: [bossOf(id)], mostRounds: ROUNDS, formations: [0, 0], seed }),
  );
}

/** Best first. */
function standings(player: Player, id: number, round: number): Attempt[] {
  const { own, others } = records(player);
  const key = `${id}/${round}`;
  if (!others.has(key))
    others.set(
      key,
      NEIGHBOURS.map((who) => fightOf(player, who, id, round)),
    );
  return [...others.get(key)!, own.get(key) ?? []].flat().sort((a, b) => b.damage - a.damage);
}

/** While a boss sleeps, its next period has no fights yet. */
function listOf(player: Player, id: number, period: Period): Attempt[] {
  if (!tables.Cfg_BangDanJJ_Boss[id]) return [];
  const { phase, round } = schedules[id - 1].at(player);
  if (period === Period.last) return standings(player, id, phase === 'awake' ? round - 1 : round);
  return phase === 'awake' ? standings(player, id, round) : [];
}

function ownPlace(player: Player, list: Attempt[]) {
  const at = list.findIndex(({ userId }) => userId === attrs(player).UserId);
  return { MyRank: at + 1, Damage: list[at]?.damage, TDamage: at > 0 ? list[at - 1].damage + 1 : 0 };
}

function hasFought(player: Player, id: number): boolean {
  const { phase, round } = schedules[id - 1].at(player);
  return phase === 'awake' && records(player).own.has(`${id}/${round}`);
}

function settle(player: Player, id: number, round: number): void {
  if (!records(player).own.has(`${id}/${round}`)) return;
  const { MyRank } = ownPlace(player, standings(player, id, round));
  const goods = goodsOf(str2Array(rowOf(id).RankAwards).find(({ a }) => MyRank <= a)?.b);
  postMail(player, { title: '榜单竞技排名奖励', text: `你在本期挑战${bossOf(id).name}中位列第${MyRank}名。`, goods });
}

const partnerAt = (player: Player, type: UNIT_TYPE, key: string | number) =>
  key ? partnersOf(player, type).find(({ Id, IdStr }) => (IdStr ?? Id) === key) : undefined;

/** Without the partners that the player does not have now. */
function lineUpOf(player: Player, id: number): BangDanJJUnitData {
  const chosen = lineUps(player)[id - 1];
  const lineUp = { ...chosen, PetAId: presentFairyId(player, chosen.PetAId) };
  for (const [seat, type] of SEAT_KINDS)
    if (!partnerAt(player, type, lineUp[seat])) Object.assign(lineUp, { [seat]: type === UNIT_TYPE.Pet ? '' : 0 });
  return lineUp;
}

function tell(player: Player): void {
  if (!isOpen(player, BossFn.rankChallenge)) return;
  const Datas = rowsOf(tables.Cfg_BangDanJJ_Boss).map(({ JJId }) => ({
    ...stateOf(player, JJId),
    ...timesOf(player, JJId),
    UnitData: lineUpOf(player, JJId),
    ...(hasFought(player, JJId) && { HaveFight: 1, ...ownPlace(player, listOf(player, JJId, Period.present)) }),
  }));
  player.send(ProtoId.S2CBangDanJJInfo_ID, { Datas });
}

/** The role, the chosen partners, and those who always go along. */
function fieldTeam(player: Player, id: number): Fielded[] {
  const lineUp = lineUpOf(player, id);
  const own = attrs(player);
  const [role] = ownTeam(player);
  const kids = [own.Show_Kid_Boy, own.Show_Kid_Girl].filter(Boolean);
  const chosen = SEAT_KINDS.flatMap(([seat, kind]) => {
    const partner = partnerAt(player, kind, lineUp[seat]);
    if (!partner) return [];
    const { Id, Quality, PetType, SkinId, name = '' } = partner;
    const look = dressedLook(partner);
    const fighter = { ...partner.strength(), name, kind, look, skills: partner.skills() };
    return { fighter, shown: { Id, Quality, PetType, SkinId } };
  });
  const constant = companionsOf(player).flatMap((fighter): Fielded[] => {
    if (fighter.kind === UNIT_TYPE.Warrior) return [{ fighter, shown: { Id: own.Show_WarriorId } }];
    if (fighter.kind === UNIT_TYPE.YanJia)
      return [{ fighter, shown: { Id: own.Show_YanJiaId, SkinId: own.Show_YanJia_Skin } }];
    return fighter.kind === UNIT_TYPE.SoulBoy ? [{ fighter, shown: { Id: kids.shift() } }] : [];
  });
  const team = [{ fighter: role, shown: {} }, ...chosen, ...constant];
  const companions = team.slice(1).map(({ fighter }) => fighter);
  const seated = withCompanions([role], companions);
  return team.filter(({ fighter }) => seated.includes(fighter));
}

function refusalOf(player: Player, id: number): number {
  if (!tables.Cfg_BangDanJJ_Boss[id] || !isOpen(player, BossFn.rankChallenge) || !stateOf(player, id).State)
    return TAG.closed;
  if (isBagFull(player, goodsOf(rowOf(id).DropID))) return TAG.bagFull;
  return timesOf(player, id).LeftTimes > 0 ? TAG.done : TAG.noTimes;
}

function fight(player: Player, id: number): number {
  const Tag = refusalOf(player, id) || (isFighting(player) ? TAG.fighting : TAG.done);
  if (Tag) return Tag;
  const team = fieldTeam(player, id);
  const key = `${id}/${schedules[id - 1].at(player).round}`;
  const prize = used(player)[id - 1]++ < rowOf(id).DailyPrizeTimes ? amountsOf(goodsOf(rowOf(id).DropID)) : [];
  startFight(player, {
    kind: KIND,
    allies: team.map(({ fighter }) => fighter),
    enemies: [bossOf(id)],
    mostRounds: ROUNDS,
    onEnd(outcome) {
      const { own } = records(player);
      if (outcome.damage > (own.get(key)?.damage ?? -1)) own.set(key, attemptOf(attrs(player).UserId, team, outcome));
      tell(player);
      reportPrize(player, { Type: Outcome.win, FBType: KIND, Idx: outcome.report.Idx, Data: [outcome.damage] }, prize);
    },
  });
  return TAG.done;
}

function sweep(player: Player, id: number): number {
  const Tag = refusalOf(player, id) || (hasFought(player, id) ? TAG.done : TAG.failed);
  if (Tag) return Tag;
  const times = rowOf(id).DailyPrizeTimes - used(player)[id - 1];
  if (times <= 0) return TAG.noTimes;
  used(player)[id - 1] += times;
  grant(player, amountsOf(goodsOf(rowOf(id).DropID), times));
  player.send(ProtoId.S2CBangDanJJTimesInfo_ID, timesOf(player, id));
  return TAG.done;
}

function setLineUp(player: Player, id: number, lineUp?: BangDanJJUnitData | null): number {
  if (!lineUp || !tables.Cfg_BangDanJJ_Boss[id]) return TAG.failed;
  const pets = PET_SEATS.map((seat) => lineUp[seat]).filter(Boolean);
  const areOwned = SEAT_KINDS.every(([seat, type]) => !lineUp[seat] || partnerAt(player, type, lineUp[seat]));
  if (!areOwned || new Set(pets).size < pets.length) return TAG.failed;
  lineUps(player)[id - 1] = lineUp;
  return TAG.done;
}

/** The rank challenge: three bosses that cannot be slain, each with its own periods and line-up. */
export default feature({
  client: 's/m/boss/rnkCpt',
  timetables: schedules,
  onLogin: tell,
  onNewDay: tell,
  onOpened: (player, functionId) => void (functionId === BossFn.rankChallenge && tell(player)),
  answers: {
    C2SBangDanJJInfo: tell,
    C2SBangDanJJFight: (player, { JJId }, respond) => respond({ Tag: fight(player, JJId) }),
    C2SBangDanJJSweep: (player, { JJId }, respond) => respond({ Tag: sweep(player, JJId) }),
    C2SBangDanJJSetPartnerPos: (player, { JJId, UnitData }, respond) =>
      respond({ Tag: setLineUp(player, JJId, UnitData), JJId, UnitData }),
    C2SBangDanJJRankInfo(player, { JJId, Type }, respond) {
      const list = listOf(player, JJId, Type);
      const { MyRank, Damage } = ownPlace(player, list);
      const List = list.map(({ userId, damage }, at) => {
        const {
          Nick,
          WorldName: World,
          VipLevel: Vip,
          PingBi_SelfVipLevel: HideVIP,
          Show_Head: Head,
          Show_HeadFrame: HeadFrame,
        } = whoIs(player, userId);
        return { Rank: at + 1, Id: userId, Nick, World, Vip, HideVIP, Head, HeadFrame, Damage: damage };
      });
      respond({ JJId, Type, List, MyRank, Damage });
    },
    C2SBangDanJJViewFight(player, { JJId, Type, PlayerId }, respond) {
      const Report = listOf(player, JJId, Type).find(({ userId }) => userId === PlayerId)?.Report;
      respond({
        Tag: Report ? TAG.done : TAG.failed,
        JJId,
        Type,
        PlayerId,
        Report,
      });
    },
  },
});
