/** The camps' beasts of the inner domain: the whole camp wears its own down, and its fall opens the temple. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { jsonList } from '#m/uts/records';
import { HOUR } from '#m/uts/timeUnits';
import { DOMAIN_TAG } from '#s/m/newAct/shenYu/ids';
import { GridType } from '#s/m/newAct/shenYu/main/mapTiles';
import { SYConfig } from '#s/m/newAct/shenYu/SYConfig';
import { SYFBStage, SYStage } from '#s/m/newAct/shenYu/stages';
import { BOSS_ROUNDS } from '#sandbox/features/boss/bosses';
import { holdSpoils } from '#sandbox/features/prize';
import {
  amountsOf,
  attrs,
  daily,
  grant,
  type Player,
  rowsOf,
  secondsOf,
  startFight,
  TAG,
  tables,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { countDeed, Deed } from './deeds';
import { guardFor } from './guards';
import { peopleOf, sectionOf } from './land';
import { giveBuff, ownCamp } from './member';
import { showOf } from './people';
import { goodsOf, prizeOf, shownGoods } from './rewards';
import { dungeonOf, hasTakenPart, isFought, perSeason, season, stageOf } from './season';

/** The share of its health that the camp takes each hour. */
const CAMP_AN_HOUR = 0.005;
const MOST_ATTACKS = 63;

const beast = perSeason(() => ({ hurt: 0, awards: [] as number[], hasBlessed: false }));
const today = daily(() => ({ attacks: 0 }));

const ownBeast = (player: Player) => GridType.Boss1 + ownCamp(player) - 1;
const fighter = (player: Player) => guardFor(player, ownBeast(player));

/** What is left of it: the rest of the camp attacks it too. */
export function beastOf(player: Player) {
  const most = fighter(player).hp;
  const hours = Math.max(0, Math.floor((secondsOf(player) - season.at(player).starts.inner) / HOUR));
  const hp = Math.max(0, Math.round(most * (1 - CAMP_AN_HOUR * hours) - beast(player).hurt));
  return { hp, most, attacks: today(player).attacks };
}

/** Leaves it this percentage of its health. */
export function weaken(player: Player, percent: number): void {
  const { hp, most } = beastOf(player);
  beast(player).hurt += Math.max(0, hp - Math.round((most * percent) / 100));
  tellAwards(player);
}

export function refusesBeast(player: Player, type: number): number {
  if (stageOf(player) !== SYStage.NY || type !== ownBeast(player)) return DOMAIN_TAG.closed;
  if (beastOf(player).hp === 0) return TAG.taken;
  const most = tables.Cfg_GodAttribute_Data[MOST_ATTACKS]?.IntValue ?? 0;
  return today(player).attacks < most ? TAG.done : TAG.noTimes;
}

/** From the temple's preparation on, every beast belongs to its camp, which may then go there. */
const isTempleDue = (player: Player) =>
  [SYFBStage.TG_PREPARE, SYFBStage.TG, SYFBStage.TG_OVER].includes(dungeonOf(player));
const isFallen = (player: Player) => stageOf(player) >= SYStage.NY && beastOf(player).hp === 0;
/** It belongs to the camp, and is attacked no more. */
export const isBeastWon = (player: Player) => isTempleDue(player) || isFallen(player);

export function tellFallen(player: Player): void {
  const Camps = isTempleDue(player) ? [1, 2, 3, 4] : isFallen(player) ? [ownCamp(player)] : [];
  player.send(ProtoId.J2CSZShenshouOwner_ID, { Camps });
  if (isFallen(player) && isFought(player)) bless(player);
}

/** Its charms are for its camp once it has fallen, for each player from when he comes. */
function bless(player: Player): void {
  if (beast(player).hasBlessed) return;
  beast(player).hasBlessed = true;
  for (const [id] of jsonList<[id: number]>(sectionOf(ownBeast(player))?.BeastBuff)) giveBuff(player, id);
}

export function tellHurt(player: Player): void {
  const { hurt } = beast(player);
  const { most, hp } = beastOf(player);
  const ofOthers = most - hp - hurt;
  const others = peopleOf(ownCamp(player)).slice(0, 9);
  const rows = others.map(({ UserId }, at) => ({ UserId, Hurt: Math.round((ofOthers * (10 - at)) / 60) }));
  const ranks = [...rows, { UserId: attrs(player).UserId, Hurt: hurt }]
    .filter(({ Hurt }) => Hurt > 0)
    .sort((a, b) => b.Hurt - a.Hurt);
  player.send(ProtoId.J2CSZShenshouRank_ID, {
    Ranks: ranks.map((row) => ({ ...showOf(player, row.UserId), ...row })),
    MyHurt: hurt,
    MyRank: ranks.findIndex(({ UserId }) => UserId === attrs(player).UserId) + 1,
  });
}

export function tellAwards(player: Player): void {
  player.send(ProtoId.J2CSZShenshouRewardInfo_ID, { AwardIds: beast(player).awards });
  tellFallen(player);
  if (stageOf(player) >= SYStage.NY) tellHurt(player);
}

export function attackBeast(player: Player, told: () => void): void {
  const { hp, most } = beastOf(player);
  today(player).attacks++;
  const enemy = { ...fighter(player), hp: most, life: hp / most };
  const prize = amountsOf(shownGoods(player, SYConfig.key61));
  const outcome = startFight(player, {
    kind: BATTLE_TYPE.SY_ZYSS,
    enemies: [enemy],
    mostRounds: BOSS_ROUNDS,
    onEnd({ damage }) {
      beast(player).hurt += Math.min(hp, Math.round(damage));
      countDeed(player, Deed.beast);
      tellFallen(player);
      tellHurt(player);
      told();
    },
  });
  if (!outcome) return;
  holdSpoils(player, prize);
  player.send(ProtoId.J2CSZFight_ID, {
    Report: { T: BATTLE_TYPE.SY_ZYSS, Win: 1, Idx: outcome.report.Idx },
    Prize: prizeOf(prize),
    MyDamage: Math.round(outcome.damage),
  });
}

/** Empty for a box that is not open yet, or was emptied. */
function takeAward(player: Player, id: number): string {
  const row = tables.Cfg_ShenWeiShenShou_Data[id];
  const { hp, most } = beastOf(player);
  const { awards } = beast(player);
  if (!row || 100 * (1 - hp / most) < row.HPPercent || awards.includes(id)) return '';
  awards.push(id);
  return goodsOf(player, row.Prize);
}

export const takeAwards = (player: Player) =>
  hasTakenPart(player) ? rowsOf(tables.Cfg_ShenWeiShenShou_Data).map(({ Id }) => takeAward(player, Id)) : '';

export function claimAward(player: Player, id: number) {
  if (beast(player).awards.includes(id)) return { Tag: TAG.taken };
  const goods = takeAward(player, id);
  if (!goods) return { Tag: TAG.failed };
  grant(player, goods);
  return { Tag: TAG.done, AwardId: id, Prize: prizeOf(goods) };
}
