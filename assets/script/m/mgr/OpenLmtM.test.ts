/*
 * Checks how one row of limits decides whether a function is open, whether its entry shows, and
 * which Chinese sentence explains a refusal. `limit` loads that row and puts the server ages and
 * the role into a known state; a test then changes single values and asks `OpenLmtM` or `Link`.
 * Both read the shared singletons, so `limit` has to run before the first question and the
 * singletons are dropped after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Config, type Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId, keyed } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { viewSource } from '#m/ui/Views';
import { dropAll } from '#m/uts/single';
import { Link } from './Link';
import { OpenLmtM } from './OpenLmtM';
import { RoleM } from './RoleM';
import { toAttrLists } from './RoleMD';

type Limits = Partial<Row<'Cfg_Client_Func_Data'>>;

/** Function 1 has these limits, on a server of 3 days, for a role of level 10 with 4 main tasks done. */
function limit(limits: Limits): void {
  Config.I.load({
    Items: {
      Cfg_Client_Func: [{ Id: 1, FuncId: 1, UI: 12, ...limits }],
      Cfg_King_Suit: [{ Id: 2, FeiShengId: 5 }],
      Cfg_FeiSheng: [{ Id: 5, Stage: 12 }],
    },
  });
  Game.I.ServerOpenAge = 3;
  Game.I.UnionServerOpenAge = 0;
  Game.I.MergeServerOpenAge = 0;
  RoleM.I.d.Level = 10;
  RoleM.I.d.HistoryTaskId = 4;
  // The list must be present: with `undefined`, `serverOpen1` counts each function as opened and
  // no limit would be reached.
  RoleM.I.d.OpenFunc = '';
}

afterEach(() => {
  dropAll();
  vi.restoreAllMocks();
});

// The first row sits exactly on its bounds: level 10 and day 3 are enough, and 4 tasks pass a
// limit of 3, while a limit of 4 still refuses. In the second, stage 9 goes unnamed because
// progress is looked at only when age and level give no reason.
it.each<[Limits, string]>([
  [{ LimitLv: 10, LimitDay: 3, LimitTask: 3 }, ''],
  [{ LimitDay: 5, LimitLv: 20, LimitStage: 9 }, '开服5天且角色达到20级开启'],
  [{ MergeDay: 2, LimitDay: 5 }, '合服2天开服5天开启'],
  [{ Reborn: 0, Break: 1, LimitLv: 11 }, '角色达到0转1重11级开启'],
  [{ LimitStage: 9, LimitVIP: 1 }, '通关第9关关卡开启'],
  [{ LimitTask: 4 }, '完成4个主线任务开启'],
  [{ LimitVIP: 10 }, 'VIP10开启'],
  [{ LimitVIP: 12 }, 'SVIP2开启'],
  [{ MontyCard: 1 }, '激活月卡开启'],
  [{ LifeCard: 1 }, '激活至尊卡开启'],
  [{ LimitMoney: 6 }, '充值满6元开启'],
])('words %o as "%s"', (limits, reason) => {
  limit(limits);
  expect([OpenLmtM.getLimitMsg(1), OpenLmtM.isOpen(1)]).toEqual([reason, !reason]);
});

it('differs between the two open tests only over ascension and missing rows', () => {
  // The row's 2 leads to suit 2, that to ascension 5, and that to stage 12, worded as 十二. `isOpen`
  // skips this chain, hence true.
  limit({ FeiSheng: 2 });
  expect([OpenLmtM.getLimitMsg(1), OpenLmtM.isOpen(1)]).toEqual(['需达到飞升十二阶开启', true]);
  expect([OpenLmtM.CalcLimit(2), OpenLmtM.isOpen(2)]).toEqual([true, false]);
});

it('counts the days of the merged server where the row asks for them', () => {
  limit({ LimitDay: 3, LimitUnionDay: 1 });
  expect(OpenLmtM.serDayLimit(1)).toBe(false);
  Game.I.MergeServerOpenAge = 1;
  // Once a merge has happened the union age counts: 2 days are fewer than 3, although the server's
  // own 3 days were enough.
  Game.I.UnionServerOpenAge = 2;
  expect(OpenLmtM.serDayLimit(1)).toBe(true);
});

it('follows the list of opened functions as it changes, for each player', () => {
  limit({ LimitLv: 99 });
  expect(OpenLmtM.isOpen(1)).toBe(false);
  RoleM.I.setUserInfo(toAttrLists({ OpenFunc: '5|1' }));
  expect(OpenLmtM.isOpen(1)).toBe(true);
  // Ids are compared whole, so "11" does not open function 1, and a user without a list has every
  // function.
  const others = ['1', '11', undefined].map((OpenFunc) => RoleM.I.GetUser(toAttrLists({ OpenFunc })));
  expect(others.map((user) => OpenLmtM.getLimitMsg1(1, user))).toEqual(['', '角色达到99级开启', '']);
});

it.each<[Limits, boolean]>([
  [{ ShowLv: 10, LimitLv: 99 }, true],
  [{ ShowLv: 10, ShowStage: 1 }, false],
  [{ ShowLv: -1, LimitLv: 99 }, false],
])('shows the entry of %o: %s', (limits, shown) => {
  limit(limits);
  expect(OpenLmtM.canShow(1)).toBe(shown);
});

it('shows where to gain what a main task lacks', async () => {
  const Show = vi.fn();
  vi.spyOn(viewSource, 'load').mockResolvedValue({ Show });
  limit({ Reborn: 1 });
  expect(OpenLmtM.isMTaskOpen(1)).toBe(false);
  await vi.waitFor(() => expect(Show).toHaveBeenCalledWith(73, true, null, '', '转生等级不足'));
});

it('jumps to an open function, and says why not to a closed one', () => {
  const toast = vi.spyOn(MsgToast, 'ShowWithColor').mockImplementation(() => {});
  const jumps: unknown[] = [];
  E.I.addE(EId.On_LinkTo, (link) => jumps.push(['any', link.param1]));
  // This listener is added second but is told first, since the expected jumps put the one keyed by
  // the row's UI 12 before the general one.
  E.I.addE(keyed(EId.On_LinkTo, 12), (link) => jumps.push([link.Cfg?.Id, link.param1, link.param2]));
  limit({ LimitLv: 11 });
  expect([Link.I.To(1), Link.I.To(2)]).toEqual([false, false]);
  expect(toast.mock.calls).toEqual([['角色达到11级开启']]);
  RoleM.I.d.Level = 11;
  expect(Link.I.To(1, 'tab')).toBe(true);
  expect(jumps).toEqual([
    [1, 'tab', undefined],
    ['any', 'tab'],
  ]);
});
