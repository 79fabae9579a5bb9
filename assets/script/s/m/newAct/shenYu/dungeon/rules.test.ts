import { beforeAll, beforeEach, expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { setServerTime } from '#m/uts/serverClock';
import { dropAll } from '#m/uts/single';
import { loadGameData } from '#tests/support/assets';
import { holdClock, watchEvent } from '#tests/support/wire';
import { Msg } from '#types/proto';
import { ShenYM } from '../ShenYM';
import { SYConfig } from '../SYConfig';
import { SYStage } from '../stages';
import { SYNotType } from './kinds';
import { SYFBM } from './SYFBM';

const LAIR = 109;
const OWN_AREA = 3;
const dungeon = () => SYFBM.I;
const now = () => ShenYM.I.getSYServerTime();

beforeAll(loadGameData);
beforeEach(() => {
  dropAll();
  holdClock();
  setServerTime(Date.now());
  RoleM.I.d.LoginAreaId = OWN_AREA;
  ShenYM.I.setSYStage(SYStage.WY);
  dungeon().sites.initFbGrid();
});

test('places of a site are handed out once, and are free again when somebody leaves', () => {
  const { seats, sites } = dungeon();
  const most = sites.gMaxPlayer(LAIR);
  const given = Array.from({ length: most }, () => seats.getRandomPosBySite(LAIR));
  expect([new Set(given).size, seats.isNoneRandomPosBySite(LAIR)]).toEqual([most, true]);
  for (const [uid, place] of given.entries()) seats.addSitePly(LAIR, uid, place, true);
  expect(seats.removeSitePlyById(LAIR, 4)).toBe(given[4]);
  expect([seats.getSitePosIdx(LAIR), seats.isUseRandomPosByIndex(LAIR, given[4])]).toEqual([given[4], false]);
  // Two figures on one place: it is free only when both are gone.
  seats.addSitePly(LAIR, 100, given[0], true);
  seats.removeSitePlyById(LAIR, 0);
  expect(seats.getRandomPosBySite(LAIR)).toBe(given[4]);
  expect(seats.isNoneRandomPosBySite(LAIR)).toBe(true);
});

test('the boss site is known, and whoever goes there keeps off the boss and out of its back', () => {
  const { sites } = dungeon();
  expect([sites.getBossSite(), sites.getIdByPos(48, 22), sites.getIdByPos(0, 0)]).toEqual([LAIR, LAIR, undefined]);
  const boss = sites.getBossCellPos();
  for (let tries = 0; tries < 50; tries++) {
    const { x, y } = sites.getMoveToCell(LAIR, 3);
    expect(Math.hypot(x - boss.x, y - boss.y)).toBeGreaterThan(1.5);
    expect(y).toBeGreaterThanOrEqual(boss.y - 2);
  }
});

test('a side has one place in the ranking; of equal sides the later one leads', () => {
  const { ranks } = dungeon();
  const hit = (LoginAreaId: number, Damage: number, DamageTime: number) =>
    ranks.udpateDamage(new Msg.SZZoneDamage({ LoginAreaId, Damage, DamageTime }));
  expect(dungeon().getBossOverInfo()).toMatchObject({ MyNum: 0, MyRank: 0, FirstTotalNum: 0 });
  ranks.setAll([new Msg.SZZoneDamage({ LoginAreaId: 2, XianzongName: '剑宗' })]);
  hit(OWN_AREA, 100, 1);
  hit(2, 300, 2);
  hit(OWN_AREA, 300, 3);
  expect(ranks.getDamageRanks().map((entry) => entry.LoginAreaId)).toEqual([OWN_AREA, 2]);
  hit(2, 400, 4);
  expect(dungeon().getBossOverInfo()).toMatchObject({ MyNum: 300, MyRank: 2, FirstTotalNum: 400 });
  expect(ranks.getDamageInfoByRank(0)?.XianzongName).toBe('剑宗');
});

test('a boss that is awaited is told as such, and the last one ends the dungeon', () => {
  const { boss } = dungeon();
  const changes = watchEvent(EId.On_SYFB_BossOcuppyChange);
  const returns = watchEvent(EId.On_SYFB_BossRefresh);
  const [first, , last] = boss.getBossInfoList();
  const tell = (BossId: number, BossIndex: number, Hp: number, BossRefreshTime = 0) =>
    boss.setBossOcuppy(new Msg.J2CSZZoneBoss({ BossId, BossIndex, Hp, BossRefreshTime }));
  tell(first[0], 0, 0, now() + 20);
  expect([changes, returns.length]).toEqual([[[true]], 0]);
  tell(first[0], 0, 50);
  expect([changes[1], returns.length, boss.isLast()]).toEqual([[false], 1, false]);
  tell(last[0], 2, 50);
  expect(boss.isLast()).toBe(true);
  tell(0, 3, 0);
  expect([boss.isHaveBoss(), boss.getCurBossHp(), boss.isLast()]).toEqual([false, 0, true]);
});

test('only others who have arrived can be fought', () => {
  const person = (UserId: number, AreaId: number, MovingEndTime = 0) =>
    new Msg.SZZonePlayer({ UserId, AreaId, MovingEndTime });
  dungeon().setPlayers([person(1, OWN_AREA), person(2, 1), person(3, 2, now() + 5)]);
  expect(
    dungeon()
      .getCurPlayerAll()
      .map(({ UserId }) => UserId),
  ).toEqual([1, 2]);
  expect(dungeon().atkPlayers.map(({ UserId }) => UserId)).toEqual([2]);
  dungeon().MySite = LAIR;
  const left = [LAIR - 1, LAIR].map((SrcSite) => {
    dungeon().otherPlayerMove(new Msg.J2CSZZoneOtherMove({ SrcSite, player: person(2, 1) }));
    return dungeon().getAtkPlayerLength();
  });
  expect(left, 'who walks away from elsewhere, and from here').toEqual([1, 0]);
});

test('a fallen boss is called out before the victories that wait', () => {
  const notices = dungeon();
  notices.setSYNotlice(SYNotType.ply, new Msg.J2CSZZoneNotice({ parameters: ['S1', '', '', '', '甲', '', '3'] }));
  notices.setSYNotlice(SYNotType.boss, new Msg.S2CNotice({ Id: SYConfig.GQBOSS_NOTICE_ID, P: ['S2', '剑宗', 'x'] }));
  expect(notices.getSYNotliceQueues().map(({ type, name }) => [type, name])).toEqual([
    [SYNotType.boss, 'S2剑宗'],
    [SYNotType.ply, ''],
  ]);
});

test.each([
  [0, 20, 0, '20点才可攻占'],
  [2, 20, 30, '活动开启第3天20点30分才可攻占'],
])('an opening %i days after the season begins, at %i:%i, is told in words', (days, hour, minute, words) => {
  const start = Date.parse('2025-06-10T10:00:00+08:00') / 1000;
  ShenYM.I.times.info = new Msg.S2CSZInfo({ Term: 1, StartTime: start, EndTime: start + 1_000_000 });
  const time = `2025-06-${10 + days} ${hour}:${String(minute).padStart(2, '0')}:00`;
  expect(dungeon().getFBOpenTimeDesc(time)).toBe(words);
});
