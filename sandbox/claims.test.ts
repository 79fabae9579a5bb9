import { expect, test } from 'vitest';
import { LADDER_TOKEN } from '#s/m/newAct/crosTTi/ids';
import { GiftType } from '#s/m/newAct/pttq/kinds';
import { DIE } from '#s/m/newAct/sggz/ids';
import { SectFn } from '#s/m/sect/ids';
import { TaskType } from '#s/m/task/TaskType';
import { firstOfGroup } from '#sandbox/activity/choices';
import { tellWarOutcome } from '#sandbox/activity/firstWars';
import { TIMED } from '#sandbox/activity/timedDays';
import { BOARD } from '#table/boards';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { GIFT_RANK } from '#table/giftRank';
import { HUNT } from '#table/hunts';
import { ITEM } from '#table/items';
import { FAIR, WHEEL_SLOTS } from '#table/luckyBags';
import { CHOICE, PAID } from '#table/paidOffers';
import { Cfg_PetMaster } from '#table/petMaster';
import { RUSH } from '#table/rush';
import { BEAST } from '#table/ssBoss';
import { WELFARE } from '#table/welfare';
import { defaultsOf } from '#tests/support/leftOut';
import { listModules } from '#tools/lib/files';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import type { Feature } from './feature';
import { nameOf } from './features/claims';
import { claim } from './features/task';
import * as s from './services';

const FEATURES = [...(await defaultsOf<Feature>(listModules('sandbox/features'))).values()];
const DAY_MS = 86_400_000;
const SUNDAY = Date.parse('2025-06-08T11:25+08:00');
const MONDAY = Date.parse('2025-06-09T00:00:02+08:00');
/** Sundays on which a timed activity ends, so that a day, a week and its days are over together. */
const EVENINGS = Object.values(TIMED).map(({ until }, week) => ({
  day: Number.parseInt(until, 10),
  week,
  daysAway: 0,
}));
// On the second day a list of tasks closes and stays to be seen. Within a month the cards and the sign-in run out.
EVENINGS.push({ day: 2, week: 1, daysAway: 0 }, { day: 150, week: 1, daysAway: 32 });

type Line = ReturnType<typeof openLine>;

/** Buys all that is sold, does every deed, claims most of that, and draws, votes and offers wherever it counts. */
function earnAll({ player }: Line): void {
  // Straight to the features: what follows from each request is brought up to date once, at the end.
  const ask = (name: string, request = {}) => player.world.answers.get(name)?.(player, request);
  const buy = player.world.features.map(({ commands }) => commands?.buy).find(Boolean);
  for (const { GoodsId } of s.rowsOf(s.tables.Cfg_ChargeMall_D)) buy?.(player, GoodsId);
  s.setAttrs(player, { FirstRechargeGiftStateNew: 2, SectPrestige: s.attrs(player).SectPrestige + 1000 });
  s.pay(player, `${ITEM.jade}:5000`);
  ask('C2SBuyInvest', { ActId: PAID.jadeInvest });
  const rows = player.world.tasks.flatMap((list) => list.rows(player));
  for (const counter of new Set(rows.map(({ CounterType }) => CounterType))) s.count(player, counter, 10_000);
  const most = rows.filter((_, at) => at % 4).map(({ Id }) => Id);
  claim(player, TaskType.TaskType_Activity, 0, most);

  const wheelPicks = WHEEL_SLOTS.filter(({ GroupId }) => GroupId);
  const Items = wheelPicks.map(({ Id, GroupId }) => ({ Pos: Id, ItemId: firstOfGroup(GroupId)?.id }));
  ask('C2SXBSelectItem', { ActId: FAIR.wheels, Items });
  for (const [Pos, group] of [
    [1, CHOICE.rare],
    [5, CHOICE.fine],
  ]) {
    ask('C2SZSRechXBChoose', { ActId: PAID.chosenWheel, Pos, ItemId: firstOfGroup(group)?.id });
  }
  ask('C2SSelectWishReward', { ActId: HUNT.wish, WishId: s.tables.Cfg_ActXunBaoWish[HUNT.wish]?.[0].Id });
  for (const ActId of [HUNT.wish, HUNT.jade, HUNT.score, BOARD.pool, FAIR.wheels, PAID.chosenWheel])
    for (const Type of [3, 2, 1]) ask('C2SActXunBaoDraw', { ActId, Type });
  ask('C2SActTurntabDraw', { ActId: RUSH.wheel, Type: 2 });
  ask('C2SChargeReturnDraw', { ActId: PAID.rebate });
  for (let cell = 0; cell < 30; cell++) ask('C2SDoPlayDice', { ActId: BOARD.dice, ItemId: DIE.chosen, Pos: 1 });

  for (const ActId of [VOTE.heat, VOTE.popularity]) ask('C2SSelectCamp', { ActId, Camp: 1 });
  for (const ItemId of Object.values(VOTE_ITEM)) {
    for (let use = 0; use < 30; use++) {
      for (const ActId of [VOTE.heat, VOTE.popularity]) ask('C2SDoVote', { ActId, ItemId });
      ask('C2SDoCake', { ActId: VOTE.cake, ItemId });
      ask('C2SActWorship', { ActId: VOTE.worship, ItemId });
    }
  }
  for (const { Id, Type } of s.rowsOf(s.tables.Cfg_ActWishTree[VOTE.tree]))
    ask('C2SSelectWishTreeReward', { ActId: VOTE.tree, Type, Id });
  const recevieUserId = s.attrs(player).UserId;
  ask('C2SActRushRankGive', { ActId: GIFT_RANK.received, recevieUserId, giveCount: 500 });
  ask('C2SSSBossFight', { ActId: BEAST.page });

  for (const ActId of [WELFARE.celebration, WELFARE.sevenDays]) {
    ask('C2SRecPuTianTongQing', { ActId, Types: GiftType.daily, Day: 7 });
    for (const Day of [1, 2, 3]) ask('C2SRepairSign', { ActId, Types: GiftType.daily, Day });
  }
  ask('C2SSign');
  tellWarOutcome(player, SectFn.war, true);
  player.runHooks('afterChange');
}

/** The goods of all letters, by heading. */
function lettersOf({ send, last }: Line): Map<string, s.Amount[]> {
  send(ProtoId.C2SMailList_ID, { MailType: 0 });
  const letters = new Map<string, s.Amount[]>();
  for (const { Title, AttachData } of last(ProtoId.S2CMailList_ID)?.Mails ?? []) {
    const goods = AttachData.map(({ IId, N }) => ({ IId, N }));
    letters.set(Title, s.amountsOf([letters.get(Title), goods]));
  }
  return letters;
}

function stayTill({ player, pass }: Line, time: number): void {
  player.setNow(time);
  pass(2);
}

function comeBackAt({ player, logIn }: Line, time: number): void {
  player.drop();
  player.setNow(time);
  logIn();
}

/** They wait for ever; the last as long as the marriage lasts. */
const ENDLESS = [
  '等级奖励',
  '等级豪礼奖励',
  '成长奖励',
  '累计登录奖励',
  '仙玉投资奖励',
  '成长基金奖励',
  '亲密度奖励',
  '任务奖励',
  '邀请有礼奖励',
  '好友助力奖励',
  '风雨同舟奖励',
];
/** They take fights, another hour, or a place that veterans do not hold. What ends them is the same. */
const ELSEWHERE = [
  '家族竞技场次奖励',
  '悬赏积分奖励',
  '世界首领达标奖励',
  '诸神之战参与奖励',
  '征战九州奖励',
  '噬神兽第1轮奖励',
  '噬神兽第3轮奖励',
  '噬神兽第4轮奖励',
  '坐骑冲榜奖励',
  '光武冲榜奖励',
  '羽翼冲榜奖励',
  '法宝冲榜奖励',
  '昆仑阵营榜奖励',
  ...Cfg_PetMaster.slice(1).map(({ GroupName }) => `${GroupName}奖励`),
];

test('whatever is earned and not claimed when its day, week or activity ends comes by mail', () => {
  const all = new Set<string>();
  const played = new Set<string>();
  const lost: string[] = [];
  for (const [at, { day, week, daysAway }] of EVENINGS.entries()) {
    const later = 7 * week * DAY_MS;
    const query = { veteran: 1, day, away: 30, vip: 11, marry: 'bound' };
    const line = openLine(FEATURES, { ...query, now: SUNDAY + later });
    const { player } = line;
    earnAll(line);
    const lists = player.world.claims.map((list) => {
      const earned = list.isOpen(player) ? list.earned(player) : [];
      const heading = nameOf(player, list).replace(/(奖励)?$/, '奖励');
      return { list, heading, period: list.period(player), earned };
    });
    const before = lettersOf(line);
    const wait = at % 2 ? stayTill : comeBackAt;
    wait(line, MONDAY + later + daysAway * DAY_MS);
    const after = lettersOf(line);
    for (const { list, heading, period, earned } of lists) {
      all.add(heading);
      const goods = earned.map(({ isLater, prize }) => ({ isLater, goods: prize().goods }));
      if (!s.amountsOf(goods.map((each) => each.goods)).length) continue;
      if (list.isOpen(player) && list.period(player) === period) continue;
      played.add(heading);
      const come = new Map(after.get(heading)?.map(({ IId, N }) => [IId, N]));
      for (const { IId, N } of before.get(heading) ?? []) come.set(IId, (come.get(IId) ?? 0) - N);
      // What comes later is partly drawn by lot.
      const due = s.amountsOf(goods.filter(({ isLater }) => !isLater).map((each) => each.goods));
      if (!come.size || due.some(({ IId, N }) => (come.get(IId) ?? 0) < N)) lost.push(`day ${day}: ${heading}`);
    }
  }
  expect(lost).toEqual([]);
  const missed = [...all].filter((heading) => !played.has(heading));
  expect(missed.sort(), 'let `earnAll` reach what is new').toEqual([...ENDLESS, ...ELSEWHERE].sort());
});

test.each([stayTill, comeBackAt])("the ladder's box goes with the season's prize: %o", (wait) => {
  const line = openLine(FEATURES, { veteran: 1, now: '2025-06-22T23:00' });
  line.send(ProtoId.C2STTPanelInfo_ID);
  wait(line, Date.parse('2025-06-23T00:00:02+08:00'));
  // The place's own, and one for each minute of the last hour.
  expect(lettersOf(line).get('跨服天梯赛季奖励')).toContainEqual({ IId: LADDER_TOKEN, N: 500 + 60 });
});
