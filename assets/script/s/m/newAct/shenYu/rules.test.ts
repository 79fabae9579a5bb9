import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { setServerTime } from '#m/uts/serverClock';
import { dropAll } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import { ActivityId } from '#s/m/activy/kinds';
import { loadGameData } from '#tests/support/assets';
import { holdClock, watchEvent, watchRequests } from '#tests/support/wire';
import { Msg, ProtoId } from '#types/proto';
import { ActKHType, SYActM } from './activity/SYActM';
import { costOf, getGridShareStr, getOpers } from './gridRules';
import { DomainBuff } from './ids';
import { blockOf } from './main/domainMap';
import { ShenYM } from './ShenYM';
import { Camp, GridType, OperType } from './SYConfig';
import { SYGXZDM } from './SYGXZDM';
import { SyMapM } from './SyMapM';
import { SYFB_TYPE } from './stages';

const domain = () => ShenYM.I;
const map = () => SyMapM.I;

beforeAll(loadGameData);
beforeEach(dropAll);

/** A season that is being prepared now, opens in a day and lasts so many. */
function seasonOf(days: number, Term = 1) {
  const now = Date.now() / 1000;
  const StartTime = now + DAY;
  return new Msg.S2CSZInfo({
    Term,
    PrepareStartTime: now,
    PrepareEndTime: StartTime,
    StartTime,
    EndTime: StartTime + days * DAY,
  });
}

describe('the season', () => {
  const pass = (days: number) => vi.advanceTimersByTime(days * DAY * 1000);

  test('however long it is, it ends at its end, and its entrances come and go with it', () => {
    holdClock();
    setServerTime(Date.now());
    watchRequests();
    const shown = watchEvent(EId.On_Act_RemoveBlackActId);
    const hidden = watchEvent(EId.On_Act_AddBlackActId);
    const ends = watchEvent(EId.On_SY_OverTime);
    domain().setActInfo(seasonOf(60));
    expect([domain().season.isPreparing, shown]).toEqual([true, [[ActivityId.SyFirstId]]]);
    pass(1.1);
    expect([domain().season.isPreparing, shown.length, hidden.length]).toEqual([false, 3, 2]);
    pass(58);
    expect(ends).toEqual([]);
    pass(2);
    expect([ends.length, hidden.length]).toEqual([1, 4]);
  });

  test('new dates call off what waited for the old ones', () => {
    holdClock();
    setServerTime(Date.now());
    watchRequests();
    const ends = watchEvent(EId.On_SY_OverTime);
    domain().setActInfo(seasonOf(2));
    domain().setActInfo(seasonOf(10));
    pass(5);
    expect(ends).toEqual([]);
  });
});

test('a full store drops its oldest report, and a report that comes again counts once', () => {
  const sent = watchRequests();
  const { reports } = domain();
  const report = (ReportId: number, IsRead = 0) => new Msg.SZReport({ ReportId, IsRead });
  const most = Config.I.Cfg_GodAttribute_Data[28]?.IntValue ?? 0;
  reports.updateReports(Array.from({ length: most }, (_, at) => report(at + 10)));
  reports.updateReports([report(500), report(500, 1), report(11, 1)]);
  expect([reports.getReportLength(), reports.getReportsById(10), reports.getReportsById(500)?.IsRead]).toEqual([
    most,
    undefined,
    1,
  ]);
  expect(reports.getUnReadReportsCount()).toBe(most - 2);
  expect(sent(ProtoId.C2JSZReadReport_ID)).toEqual([{ ReportIds: [10] }]);
});

test('a ranking that is asked for again takes the place of the first; the own row beyond it is kept apart', () => {
  const { ranks } = domain();
  const page = (Start: number, values: number[], SelfPos = 0) =>
    new Msg.J2CSZRanking({
      Type: 1,
      Start,
      SelfPos,
      Ranks: values.map((RankValue, at) => new Msg.SZRanking({ Sort: Start + at + 1, RankValue })),
    });
  ranks.updateRanking(page(0, [9, 8]));
  ranks.updateRanking(page(0, [9, 7], 2));
  expect([ranks.getRankingCount(1), ranks.getSelfDataIndex(1)]).toMatchObject([21, { selfpos: 2, selfgong: 7 }]);
  ranks.updateRanking(page(40, [3], 41));
  // Overtaken meanwhile, the player is sent another's row.
  ranks.updateRanking(page(40, [4], 42));
  expect([ranks.getRankingCount(1), ranks.getnewSelfDataIndex(1)]).toMatchObject([21, { selfpos: 41, selfgong: 3 }]);
  // In a new season there is no place yet.
  ranks.updateRanking(page(0, [9, 8]));
  expect([ranks.getSelfDataIndex(1), ranks.getnewSelfDataIndex(1)]).toEqual([
    { selfpos: 0, selfgong: 0, isget: false },
    undefined,
  ]);
});

test.each([
  ['come back by the minute', 40, 3, 43],
  ['stop at the maximum', 99, 5, 100],
  ['above it, from items, stay', 140, 5, 140],
])('action points %s', (_, told, minutes, expected) => {
  setServerTime(Date.now());
  const now = domain().getSYServerTime();
  domain().points.tell(told, now - minutes * domain().points.gXddRecoverInterval());
  expect(domain().points.getStrength()).toBe(expected);
});

describe('on the map', () => {
  beforeEach(() => {
    watchRequests();
    vi.spyOn(domain(), 'isShow', 'get').mockReturnValue(true);
    domain().getCampId = () => Camp.Hua;
    RoleM.I.d.UserId = 9;
    map().setMapSize(7, 7);
  });

  test('an area is read row by row, and what lies past the edge takes no value', () => {
    const area = (x: number, y: number, Blocks: number[]) =>
      map().updateGridAreaCamp(new Msg.J2CSZBlocks({ Center: blockOf({ x, y }), Blocks }));
    area(2, 2, [1, 2, 3, 4, 1, 2, 3, 4, 1]);
    const camps = [1, 2, 3].map((y) => [1, 2, 3].map((x) => map().getCampByIndex(blockOf({ x, y }))));
    expect(camps).toEqual([
      [1, 2, 3],
      [4, 1, 2],
      [3, 4, 1],
    ]);
    expect(map().findNearCampBlock(blockOf({ x: 3, y: 3 }))).toBe(blockOf({ x: 3, y: 2 }));
    expect(map().isNearCamp([{ x: 4, y: 2 }])).toBe(true);
    expect(map().isNearCamp([{ x: 5, y: 5 }])).toBe(false);
  });

  test('who walks on is shown there, and who has gone is not', () => {
    const people = (...Players: [UserId: number, position: number][]) => {
      const known = Players.map(([UserId, position]) => new Msg.SZMapPlayer({ UserId, position }));
      map().updateGridAreaCamp(new Msg.J2CSZBlocks({ Center: blockOf({ x: 3, y: 3 }), Players: known }));
      return map().getPlayerBlocks();
    };
    expect(people([5, 11], [6, 12], [RoleM.I.d.UserId, 13])).toEqual([11, 12]);
    expect(people([5, 14])).toEqual([14]);
  });

  test('a building that is told anew without a holder has none', () => {
    const block = blockOf({ x: 3, y: 3 });
    map()._addBuildData(new Msg.SZBuild({ Block: block, UserId: 7, MinerId: 7, Nick: '云游散人' }));
    map()._addBuildData(new Msg.SZBuild({ Block: block }));
    expect(map().getBuildData(block)).toMatchObject({ UserId: 0, MinerId: 0, Nick: '' });
  });

  test('a building that changes hands loses whoever prayed there', () => {
    const block = blockOf({ x: 3, y: 3 });
    map().updateOneGridCamp(block, Camp.Hua);
    map()._addBuildData(new Msg.SZBuild({ Block: block, MinerId: 7, Head: 3 }));
    map().updateOneGridCamp(block, Camp.Hua);
    expect(map().getMinerId(block)).toBe(7);
    map().updateOneGridCamp(block, Camp.Yue);
    expect([map().getMinerId(block), map().getMinerHead(block)]).toEqual([0, 0]);
  });

  const { Share, Capture, Seize, Help, Attack, Prayer } = OperType;
  test.each([
    [GridType.Grass2, 0, [Share, Capture]],
    [GridType.Grass2, Camp.Yue, [Share, Seize]],
    [GridType.Grass2, Camp.Hua, [Share]],
    [GridType.Altar_3, Camp.Yue, [Help, Share, Seize]],
    [GridType.Altar_3, Camp.Hua, [Help, Share, Prayer]],
    [GridType.Dragon, Camp.Hua, [Help, Attack]],
    [GridType.Dragon, Camp.Yue, []],
    [GridType.SearchBoss, 0, [Help, Share, Capture]],
  ])('a cell of type %i that camp %i holds offers %j', (type, camp, expected) => {
    const block = blockOf({ x: 1, y: 1 });
    map().updateOneGridCamp(block, camp);
    expect(getOpers(block, type)).toEqual(expected);
  });

  test('the last use of a buff leaves none', () => {
    const BuffId = DomainBuff.thrifty;
    for (const fields of [{ BuffId, Value: 1 }, { BuffId }]) domain().buffs.setSZBuff(new Msg.SZBuff(fields));
    expect(domain().buffs.getSZBuffs()).toMatchObject([{ Value: 0 }]);
  });

  test('a buff makes deeds cheaper, and a shared name cannot shift the fields', () => {
    const full = costOf(GridType.Altar_1);
    domain().buffs.setSZBuff({ BuffId: DomainBuff.thrifty, ExpireTime: 0, Value: 0 });
    expect(costOf(GridType.Altar_1)).toBe(full - 2);
    domain().setSYStage(2);
    const shared = getGridShareStr(blockOf({ x: 12, y: 34 }), GridType.Altar_1, 'a,b/c');
    expect(shared).toBe('5,1|2|,3|4|,2,4|9|/2/abc,0');
  });
});

test('an achievement is due as soon as its count is reached, and until it is claimed', () => {
  const [{ Id, TargetCount }] = rowsOf(Config.I.Cfg_GodActivityAch_Data).filter(({ Type }) => Type === SYFB_TYPE.GQ);
  const isDue = (Count: number, IsClaimed = false) => {
    SYGXZDM.I.setAchievements([new Msg.SZZoneAch({ Id, Count, IsClaimed })]);
    return SYGXZDM.I.isCanAchReceive(SYFB_TYPE.GQ);
  };
  expect([isDue(TargetCount - 1), isDue(TargetCount), isDue(TargetCount, true)]).toEqual([false, true, false]);
});

test('the recharges list what is claimable first, and hide what follows an open step', () => {
  setServerTime(Date.now());
  const actId = 45_104;
  const now = Date.now();
  const times = { StartTime: now - 1000, EndTime: now + 9000, CloseTime: now + 9000 };
  SYActM.I.setActInfos([new Msg.ShenYuActInfo({ ActId: actId, ActType: ActKHType.Recharge, Open: 1, ...times })]);
  const listed = (Count: number, claimed: number[]) => {
    const ids = Object.keys(Config.I.Cfg_SY_ActTask[actId] ?? {}).map(Number);
    const tasks = ids.map((TaskId) => ({ ActId: actId, TaskId, Count, State: Number(claimed.includes(TaskId)) }));
    SYActM.I.setActData(actId, tasks);
    SYActM.I.sPnTRInfo();
    return SYActM.I.allList.map(({ taskid, state }) => `${taskid}:${state}`);
  };
  expect(listed(30, [101])).toEqual(['102:1', '103:0', '104:0', '101:2']);
  expect(listed(130, [101, 102]).length).toBe(5);
});
