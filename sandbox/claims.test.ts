import { expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { LADDER_TOKEN } from '#s/m/newAct/crosTTi/ids';
import { ZSZZ_COIN } from '#s/m/newAct/zszz/ids';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import * as s from './services';
import { loadFeatures } from './startSandbox';

const FEATURES = await loadFeatures();
const DAY_MS = 86_400_000;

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
  const ends = s.entryOf(line.player, VOTE.popularity)?.timetable.at(line.player).until ?? 0;
  stayTill(line, (ends - 3) * 1000);
  line.pass(5);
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
