import { expect, test, vi } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { LADDER_TOKEN } from '#s/m/newAct/crosTTi/ids';
import { ZSZZ_COIN } from '#s/m/newAct/zszz/ids';
import { TIMED } from '#sandbox/activity/timedDays';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { PAID, YUAN_PER_DRAW } from '#table/paidOffers';
import { Cfg_PetMaster } from '#table/petMaster';
import { imagine } from '#tools/laws/imagine';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import { DAY_MS, differences, earnAll, FEATURES, fortuneOf, tapAll } from './eve.fixture';
import { claimedRewards } from './features/activityRewards';
import { nameOf } from './features/claims';
import { skipTo } from './features/clock';
import * as s from './services';

const SUNDAY = Date.parse('2025-06-08T11:25+08:00');
const NIGHT = Date.parse('2025-06-08T21:58+08:00');
const NOON = Date.parse('2025-06-09T12:00+08:00');
/** Sundays on which a timed activity ends, so that a day, a week and its days are over together. */
const EVENINGS = Object.values(TIMED).map(({ until }, week) => ({
  day: Number.parseInt(until, 10),
  week,
  daysAway: 0,
}));
// On the second day a list of tasks closes and stays to be seen. Within a month the cards and the sign-in run out.
EVENINGS.push({ day: 2, week: 1, daysAway: 0 }, { day: 150, week: 2, daysAway: 32 });
const ROLE = {
  veteran: 1,
  away: 30,
  vip: 11,
  marry: 'bound',
  sect: 'master',
  family: 'head',
  honour: 'own',
  stars: 29,
  champion: 1,
};

type Line = ReturnType<typeof openLine>;

function stayTill({ player, pass }: Line, time: number): void {
  player.setNow(time);
  pass(2);
}

function comeBackAt({ player, logIn }: Line, time: number): void {
  player.drop();
  player.setNow(time);
  logIn();
}

/** They wait forever. */
const ENDLESS = [
  '等级奖励',
  '等级豪礼奖励',
  '成长奖励',
  '累计登录奖励',
  '仙玉投资奖励',
  '成长基金奖励',
  '邀请有礼奖励',
  '好友助力奖励',
  '风雨同舟奖励',
  '家族等级奖励',
  '情缘任务奖励',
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
  '昆仑阵营榜奖励',
  '神域结算奖励',
  '法宝冲榜奖励',
  '亲密度奖励',
  '现金红包奖励',
  ...Cfg_PetMaster.slice(2).map(({ GroupName }) => `${GroupName}奖励`),
];

test('who taps everything in the last minutes and who taps nothing own the same the next noon', () => {
  const all = new Set<string>();
  const played = new Set<string>();
  const unequal: string[] = [];
  for (const [at, { day, week, daysAway }] of EVENINGS.entries()) {
    const later = 7 * week * DAY_MS;
    const line = openLine(FEATURES, { ...ROLE, day, season: 'busy', now: SUNDAY + later });
    const { player } = line;
    earnAll(player);
    for (const list of player.world.claims) {
      const heading = nameOf(player, list).replace(/(奖励)?$/, '奖励');
      all.add(heading);
      const { take } = list;
      vi.spyOn(list, 'take').mockImplementation((...taken) => {
        played.add(heading);
        take(...taken);
      });
    }
    skipTo(player, NIGHT + later);
    const noon = NOON + later + daysAway * DAY_MS;
    const isAway = at % 2 > 0;
    const playOn = (hasTapped: boolean) =>
      imagine(player, () => {
        if (hasTapped) tapAll(player);
        if (isAway) player.runHooks('onLeave');
        skipTo(player, noon);
        if (isAway) player.world.answers.get('C2SLoginStart')?.(player, {});
        tapAll(player);
        return fortuneOf(player);
      });
    const found = differences(playOn(true), playOn(false));
    vi.restoreAllMocks();
    unequal.push(...found.map((difference) => `day ${day}${isAway ? ', away' : ''}: ${difference}`));
  }
  expect(unequal).toEqual([]);
  const missed = [...all].filter((heading) => !played.has(heading));
  expect(missed.sort(), 'let `earnAll` reach what is new').toEqual([...ENDLESS, ...ELSEWHERE].sort());
});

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

test.each([stayTill, comeBackAt])("the ladder's box goes with the season's prize: %o", (wait) => {
  const line = openLine(FEATURES, { veteran: 1, now: '2025-06-22T23:00' });
  line.send(ProtoId.C2STTPanelInfo_ID);
  wait(line, Date.parse('2025-06-23T00:00:02+08:00'));
  // The place's own, and one for each minute of the last hour.
  expect(lettersOf(line).get('跨服天梯赛季奖励')).toContainEqual({ IId: LADDER_TOKEN, N: 500 + 60 });
});

test("the family's place in the arena pays all of its members, also those who have not fought", () => {
  const line = openLine(FEATURES, { veteran: 1, now: '2025-06-08T21:59' });
  stayTill(line, Date.parse('2025-06-08T22:00:05+08:00'));
  const arena = [...lettersOf(line).keys()].filter((title) => title.startsWith('家族竞技'));
  expect(arena).toEqual(['家族竞技家族排名奖励']);
});

test("the king contest's week pays the level of its last day too, two hours before that ends", () => {
  const line = openLine(FEATURES, { veteran: 1, stars: 29, now: '2025-06-08T12:00' });
  stayTill(line, Date.parse('2025-06-09T12:00+08:00'));
  const titles = (line.last(ProtoId.S2CMailList_ID)?.Mails ?? []).map(({ Title }) => Title);
  expect(titles.filter((title) => title === '王者争霸段位奖励')).toHaveLength(1);
});

test('whoever has lost all his stars in the king contest has its first level, and the prize of that', () => {
  const line = openLine(FEATURES, { level: 60, now: '2025-06-11T12:00' });
  do {
    line.send(ProtoId.C2SKingMatch_ID);
    line.send(ProtoId.C2SKingFight_ID);
    line.send(ProtoId.C2SEndFight_ID, { Idx: line.last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
    line.pass(2);
  } while (line.last(ProtoId.S2CKingInfo_ID)?.KingRank);
  stayTill(line, Date.parse('2025-06-12T00:00:05+08:00'));
  expect(lettersOf(line).has('王者争霸段位奖励')).toBe(true);
});

test('the letters of a day come once, also when a fight ends that has lasted over midnight', () => {
  const line = openLine(FEATURES, { veteran: 1, stars: 29, now: '2025-06-11T23:59:58' });
  const fight = s.startFight(line.player, { kind: BATTLE_TYPE.QieCuo, enemies: s.teamOf(s.CAST[0]) });
  line.pass(4);
  line.send(ProtoId.C2SEndFight_ID, { Idx: fight?.report.Idx });
  line.pass(2);
  const titles = (line.last(ProtoId.S2CMailList_ID)?.Mails ?? []).map(({ Title }) => Title);
  expect(titles).toContain('王者争霸段位奖励');
  expect(titles).toEqual([...new Set(titles)]);
});

test('the popularity vote is decided by all votes, also those of its last hours', () => {
  const line = openLine(FEATURES, { veteran: 1, day: 57 });
  line.send(ProtoId.C2SSelectCamp_ID, { ActId: VOTE.popularity, Camp: 1 });
  for (let vote = 0; vote < 30; vote++)
    line.send(ProtoId.C2SDoVote_ID, { ActId: VOTE.popularity, ItemId: VOTE_ITEM.ticket });
  stayTill(line, line.player.now() + 7 * DAY_MS);
  const letter = line.last(ProtoId.S2CMailList_ID)?.Mails.find(({ Content }) => Content.includes('人气对决'));
  expect(letter?.Content).toContain('惜败');
});

test("the tournament's award waits beside that of the next season", () => {
  const line = openLine(FEATURES, { veteran: 1, now: '2025-06-02T12:00' });
  const { player } = line;
  const awards = () => s.attrs(player).ZhuShenSessionAward;
  const before = s.countOf(player, ZSZZ_COIN);
  for (const earlier of [awards(), awards() + 1]) {
    line.send(ProtoId.C2SZSSignUp_ID);
    for (let day = 0; day < 7; day++) stayTill(line, player.now() + DAY_MS);
    expect(awards()).toBe(earlier + 1);
  }
  line.send(ProtoId.C2SZsSessionAward_ID);
  expect([awards(), s.countOf(player, ZSZZ_COIN) > before]).toEqual([0, true]);
});

test('cash that was earned in its seven days is in the balance afterwards, and the page offers it no more', () => {
  const line = openLine(FEATURES, { veteran: 1, cash: 1 });
  const balance = () => {
    line.send(ProtoId.C2SCpsRPGetCfgInfo_ID);
    return line.last(ProtoId.S2CCpsRPPlayerData_ID)?.PlayerData[0];
  };
  const before = balance()?.XianJin ?? 0;
  stayTill(line, line.player.now() + 8 * DAY_MS);
  const after = balance();
  expect(after?.XianJin).toBeGreaterThan(before);
  expect(after?.Progress.filter(({ FinishFlag }) => !FinishFlag)).toEqual([]);
});

test('draws that were paid for and left over count for the milestones of their wheel', () => {
  const line = openLine(FEATURES, { veteran: 1 });
  const { player } = line;
  const then = player.now();
  for (const { onCharged } of player.world.features) onCharged?.(player, 10 * YUAN_PER_DRAW);
  stayTill(line, player.now() + 7 * DAY_MS);
  expect(player.at(then, () => claimedRewards(player, PAID.chosenWheel))).toHaveLength(2);
});
