import { expect, test } from 'vitest';
import { RId } from '#s/m/redDot/RId';
import { RELIC_ENTRUST } from '#table/crossScenes';
import { HALL_BOXES } from '#table/domainHall';
import { WELFARE } from '#table/welfare';
import { Course } from '#tools/laws/Course';
import { imagine } from '#tools/laws/imagine';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import { outputOf, waitingIncome } from './domain/income';
import { DAY_MS, differences, FEATURES, fortuneOf } from './eve.fixture';
import type { Player } from './feature';
import { attrs, FAMILIES, setAttrs, TAG } from './services';

const MINUTE_MS = 60_000;
/** Behind the day's last activity, since whoever stays to an end is paid for it. */
const EVENING = Date.parse('2025-06-19T22:55+08:00');
const MORNING = Date.parse('2025-06-20T08:00+08:00');

/** What only those have who are there. */
const PRESENCE = [
  // The minutes online, the tasks that count them, and the badge of these.
  /^DayOnlineSecond/,
  /^S2CRoleTask_ID.Task .*"T":6,/,
  new RegExp(`^S2CRedDotState_ID.*:${RId.ActBase + WELFARE.online},`),
  // Others, who are heard and seen.
  /^S2C(GetHistoryChat|PlayerEnterMap|PlayerLeaveMap|PlayerMove)_ID/,
];

/** Lives on to the morning, and comes back after so long if the player leaves now. */
function liveOn<T>(player: Player, awayFor: number, look: (player: Player) => T): T {
  return imagine(player, () => {
    const course = new Course(player);
    if (awayFor) course.leave();
    if (awayFor) course.comeBackAt(Math.min(player.clock() + awayFor, MORNING));
    course.stayTill(MORNING + MINUTE_MS, 10_000);
    course.end();
    return look(player);
  });
}

test('what is under way comes alike to who stays, who is cut off and who is away for the night', () => {
  const line = openLine(FEATURES, {
    veteran: 1,
    champion: 1,
    bounties: 1,
    family: 'none',
    now: '2025-06-19T12:00',
  });
  const { player, send, last, pass } = line;
  // By then all minutes online of the day are paid for.
  player.setNow(EVENING);
  pass(1);
  send(ProtoId.C2SFYTZRequestBind_ID, { BindTargetUserId: 200_005 });
  pass(3);
  send(ProtoId.C2SGetEntrustWallList_ID, { EntrustId: RELIC_ENTRUST });
  const [asker] = last(ProtoId.S2CGetEntrustWallList_ID)?.List ?? [];
  send(ProtoId.C2SReceiveEntrust_ID, { EntrustId: RELIC_ENTRUST, UserId: asker.user?.UserId });
  send(ProtoId.C2SEntrustToWall_ID, { EntrustId: RELIC_ENTRUST, EntrustTimes: 1 });
  send(ProtoId.C2SWestStart_ID);
  send(ProtoId.C2SSectIMSeize_ID, { Mountain: 1, Pos: 3 });
  send(ProtoId.C2SFamilyApplyJoin_ID, { FamilyId: FAMILIES[0].id });
  const begun = [
    ProtoId.S2CFYTZRequestBind_ID,
    ProtoId.S2CReceiveEntrust_ID,
    ProtoId.S2CEntrustToWall_ID,
    ProtoId.S2CWestStart_ID,
    ProtoId.S2CSectIMSeize_ID,
    ProtoId.S2CFamilyApplyJoin_ID,
  ];
  expect(begun.map((id) => last<{ Tag: number }>(id)?.Tag)).toEqual(begun.map(() => TAG.done));
  const stays = liveOn(player, 0, fortuneOf);
  for (const awayFor of [10 * MINUTE_MS, Infinity]) {
    const found = differences(stays, liveOn(player, awayFor, fortuneOf));
    expect(found.filter((each) => !PRESENCE.some((what) => what.test(each)))).toEqual([]);
  }
});

test("the camp's people go on praying for those who are away, and in the morning its altars still pay", () => {
  const { player, send } = openLine(FEATURES, { veteran: 1, now: EVENING });
  send(ProtoId.C2SEnterShenYu_ID);
  expect(liveOn(player, Infinity, outputOf).Mine).toBeGreaterThan(0);
});

test('they pray for him until the season ends, however early he has left', () => {
  const { player, send } = openLine(FEATURES, { veteran: 1, now: '2025-06-10T12:00' });
  send(ProtoId.C2SEnterShenYu_ID);
  const incomeAfter = (days: number) =>
    imagine(player, () => {
      const course = new Course(player);
      course.leave();
      course.comeBackAt(player.clock() + days * DAY_MS);
      course.end();
      return waitingIncome(player);
    });
  expect(incomeAfter(11)).toBeGreaterThan(incomeAfter(9));
});

test('what something else than the clock closes while the player is away counts for its own day', () => {
  const { player, logIn, last } = openLine(FEATURES, { veteran: 1, sect: 'master', now: '2025-06-22T12:00' });
  player.drop();
  player.setNow(Date.parse('2025-06-23T12:00+08:00'));
  logIn();
  // Sunday's contest has cost him his seat: the tribute and the loser's post bring as much.
  expect(last(ProtoId.S2CSectPrestige_ID)).toMatchObject({ Total: 120, Today: 0 });
});

test('whoever comes back in the middle of another season begins it like everybody, and has signed in for no day away', () => {
  const { player, logIn, heard } = openLine(FEATURES, { veteran: 1, now: '2025-06-14T12:00' });
  setAttrs(player, { Shenyu_HallBox: HALL_BOXES });
  player.drop();
  player.setNow(Date.parse('2025-06-28T12:00+08:00'));
  logIn();
  expect(attrs(player).Shenyu_HallBox).toBe(0);
  const [signed] = heard(ProtoId.J2CSZActTasks_ID).findLast(({ Tasks }) => Tasks.length === 7)?.Tasks ?? [];
  expect(signed.Count).toBe(1);
});

test('the sect takes realm after realm of the extreme challenge without the player, and he is paid for them too', () => {
  const { player, send, last, logIn } = openLine(FEATURES, { level: 60, sect: 'member', now: '2025-06-13T09:59' });
  player.drop();
  player.setNow(Date.parse('2025-06-13T22:30+08:00'));
  logIn();
  send(ProtoId.C2SMailList_ID, { MailType: 0 });
  const titles = last(ProtoId.S2CMailList_ID)?.Mails.map(({ Title }) => Title);
  expect(titles).toContain('极限挑战奖励');
  expect(titles).not.toContain('极限挑战排名奖励');
});
