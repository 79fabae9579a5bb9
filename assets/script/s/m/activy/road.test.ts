import { expect, onTestFinished, test, vi } from 'vitest';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { DAY } from '#m/uts/timeUnits';
import { ActComM } from '#s/com/actCom/ActComM';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { ZERO } from '#s/m/newAct/zroBuy/kinds';
import { ActTmTip } from '#s/m/newCht/v/ActTmTip';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { GKN } from '#s/m/stage/GKN';
import { CounterType, TaskState } from '#s/m/task/TaskType';
import { activity, count, GROUP, type Player, feature as sandboxFeature } from '#sandbox/services';
import { FEAST as SAMPLES } from '#table/feast';
import { GIFT_RANK } from '#table/giftRank';
import { OPENING } from '#table/openingActs';
import { EVENTS } from '#table/openingActsEvents';
import { PAID } from '#table/paidOffers';
import { FIELD, playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { ActKinds } from './ActKinds';
import { ActM } from './ActM';
import { CountActTaskN } from './CountActTaskN';
import { openActivity } from './EntranceByType';
import { PageKind } from './kinds';
import { serverPath } from './serverPicture';

const BOX = 19_901;
const FEAST = 19_902;
const KIND = 19_903;

function addToCalendar(player: Player, ...activities: ReturnType<typeof activity>[]): void {
  const added = sandboxFeature({ activities });
  const known = [
    [player.world.features, [added]],
    [player.world.activities, activities],
    [player.world.tasks, added.tasks ?? []],
  ] as [unknown[], unknown[]][];
  for (const [all, own] of known) all.push(...own);
  onTestFinished(() => {
    for (const [all, own] of known) all.splice(all.length - own.length);
  });
}

test('an activity starts, counts its task, opens through its container and ends during play', async () => {
  const game = await playHeadless({ now: '2025-06-02T23:59:30', day: 1 });
  const tasks = [{ Id: 19_904, Name: '闯关', Prize: '3:5', Target: 1, CounterType: CounterType.StageWins }];
  addToCalendar(
    game.player,
    activity({ ActId: BOX, Type: 1, Name: '盛典', area: 2 }),
    activity({ ActId: FEAST, Type: KIND, Name: '仙宴', container: BOX, from: '2 00:00', until: '3 00:00', tasks }),
  );
  const init = vi.fn();
  const ended = vi.fn();
  ActKinds.I.add(KIND, { page: 'p/m/newAct/com/ActHead', init });
  E.I.addE(EId.On_ActivityClosed, ended, ended);
  expect(ActM.I().isOpenById(FEAST)).toBe(false);
  await game.pass(40);
  expect([ActM.I().isOpenById(FEAST), ActM.I().getChildActivitys(BOX)]).toEqual([true, [FEAST]]);

  openActivity(FEAST);
  await game.see('head/time');
  expect([init.mock.calls.map(([, actId]) => actId), ActM.I().SActId]).toEqual([[FEAST], BOX]);
  count(game.player, CounterType.StageWins);
  CountActTaskN.I.C2SGetActTask(FEAST);
  ActTmTip.Show(FEAST);
  await game.see({ text: '2025年06月03日 23时59分59秒' });
  const task = await game.until('the task', () => ActComM.I.gTaskInf(FEAST)[0]);
  expect(task).toMatchObject({ Desc: '闯关', State: TaskState.Done });

  game.player.setNow(game.player.now() + DAY * 1000);
  await game.until('the end', () => ended.mock.calls.length > 0);
  expect([ended.mock.calls, ActM.I().haveChild(BOX), ActM.I().getAcvitityData(FEAST).ActId]).toEqual([
    [[FEAST, [FEAST]]],
    false,
    0,
  ]);
});

test('the page of an activity ends with it, but not the prize that was won there', async () => {
  const game = await playHeadless({ veteran: 1 });
  const end = (actId: number) => game.player.send(ProtoId.S2CActivityEnd_ID, { ActIds: [actId] });
  openActivity(PAID.floors);
  for (let card = 1; !game.shows('Reward1'); card++) await game.tap(`card${card}/back`);
  end(PAID.floors);
  await game.gone('FlopFloor');
  expect(game.shows('Reward1')).toBe(true);
});

test('places go by their pair and follow the latest record; a claimed lead always goes', async () => {
  await playHeadless();
  const store = ActM.I();
  const list = (ActId: number, ...Icon: object[]) =>
    store.setActiveData([new Msg.Activity({ ActId, Icon: Icon.map((at) => new Msg.ActivityIcon(at)) })]);
  list(45, { Pos: 2, Icon: 1 }, { Pos: 3, Container: 24 });
  list(5, { Container: 24, Icon: 2 });
  expect([store.getIconByPosAct(2, 45), store.getIconByPosAct(24, 5), store.getChildActivitys(24)]).toEqual([
    1,
    2,
    [5],
  ]);
  list(45, { Pos: 4 });
  expect([2, 3, 4].map((area) => store.getAreaActivitys(area).includes(45))).toEqual([false, false, true]);

  const rows = Object.fromEntries([5, 6, 7].map((Id) => [Id, { Id, Order: Id, GetType: 0 }]));
  Object.assign(Config.I.Cfg_LeadTo, rows);
  expect(store.getShowLeadToItem('5', '7')).toMatchObject({ Id: 7, GetType: 2 });
  expect([store._LeadToDataList.map(({ Id }) => Id).filter((id) => id in rows), rows[7].GetType]).toEqual([[6, 7], 0]);
});

const FESTIVAL = `act${GROUP.festival}`;
const MORE = `act${GROUP.more}`;

test.each([
  ['OpnHpy', 3, OPENING.carnival, 1],
  ['Qlxr', 44, EVENTS.theme, 1],
  ['SevDay', 1, OPENING.sevenDays, 1],
  ['SupRtn', 16, RebateActId.Rebate1, 0],
  ['ZroBuy', 8, ZERO.page, 0],
])('%s closes when its activity ends', async (window, day, actId, toasts) => {
  const game = await playHeadless({ veteran: 1, day });
  const said = vi.spyOn(MsgToast, 'ShowWithColor');
  onTestFinished(() => said.mockRestore());
  openActivity(actId);
  await game.see(window);
  game.player.setNow(game.player.now() + 40 * DAY * 1000);
  await game.gone(window);
  expect(said.mock.calls.filter(([text]) => text === '活动已结束')).toHaveLength(toasts);
});

test('the areas fold with their badges, and the more panel and its tabs follow the calendar', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T13:59:30' });
  await game.see(`${FESTIVAL}/RedDot`);
  await game.tap('TopActNode/btnOC');
  await game.gone(FESTIVAL);
  await game.see('TopActNode/btnOC/RedDot');
  await game.tap('TopActNode/btnOC');
  E.I.onE(EId.On_ActivityTimeChange, []);
  E.I.onE(EId.On_ActivityTimeChange, []);
  await game.tap(MORE);
  expect(game.find('TopActNode/content')?.children.filter(({ name }) => name === MORE)).toHaveLength(1);
  await game.tap(`ActMor/act${SAMPLES.noon}`);
  await game.see({ text: '秒杀礼包·一' });
  await game.gone('ActMor');
  await game.gone('ActGf', 40);
  await game.tap(MORE);
  await game.see(`ActMor/act${SAMPLES.daily}`);
  expect(game.shows(`ActMor/act${SAMPLES.noon}`)).toBe(false);
});

test('a free pack lights its activity until it is taken', async () => {
  const game = await playHeadless({ veteran: 1 });
  const badge = RId.ActBase + GIFT_RANK.shop;
  await game.until('its badge', () => RDM.I.isRed(badge));
  openActivity(GIFT_RANK.shop);
  await game.tap({ text: '免费' });
  await game.until('the badge to go', () => !RDM.I.isRed(badge));
  expect(game.shows({ text: '免费' })).toBe(false);
});

test('a new role has no entrance, notice or lead', async () => {
  const game = await playHeadless();
  await game.pass(2);
  expect([FESTIVAL, 'btnOC', 'ActNIcon', 'GudYL'].filter((name) => game.shows(name))).toEqual([]);
});

test("on the server's first day nothing leads to the festival that comes later", async () => {
  const game = await playHeadless({ level: 15, day: 1 });
  await game.pass(2);
  expect(game.shows('GudYL')).toBe(false);
});

test('a notice is paged through, and shows no picture from outside its folder', async () => {
  const game = await playHeadless({ veteran: 1 });
  const arrows = () => ['Btn_Left', 'Btn_Right'].map((name) => game.shows(name));
  await game.tap('ActNIcon');
  await game.see('Btn_Right');
  expect(arrows()).toEqual([false, true]);
  await game.tap('Btn_Right');
  await game.drag('Page_View', -200, 0);
  expect(arrows()).toEqual([true, false]);
  await game.tap('Btn_Close');
  await game.gone('ActNotice');
  const names = ['a/b', '../x', '/x', 'http://x', 'a/../../x'];
  expect(names.map((name) => serverPath('i/', name))).toEqual(['i/a/b', '', '', '', '']);
});

test('entrances and a rush button come and go during play', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T19:59:50' });
  const evening = { from: '20:00', until: '20:01', repeats: 1 };
  addToCalendar(
    game.player,
    activity({ ActId: KIND, Type: PageKind.jump, Name: '夜宴', area: 3, ...evening }),
    activity({ ActId: BOX, Type: 1, Name: '冲榜', area: 4, icon: 30_102, ...evening }),
    activity({
      ActId: FEAST,
      Type: PageKind.tasks,
      Name: '魅力',
      container: BOX,
      contest: () => ({ own: 99, others: 50 }),
      ...evening,
    }),
  );
  expect(game.shows(`act${KIND}`)).toBe(false);
  await game.see(`SecondActNode/act${KIND}`);
  await game.see({ text: '魅力榜' });
  await game.see({ text: 'S1.云游散人', within: 'AreaCb' });
  await game.tap('SecondActNode/btnOC');
  expect([`act${KIND}`, FESTIVAL, 'rush'].filter((name) => game.shows(name))).toEqual([]);
  await game.tap('SecondActNode/btnOC');
  await game.tap('rush');
  await game.see(`tab${FEAST}`);
  await game.gone('WinBB', 80);
  expect([`act${KIND}`, { text: '魅力榜' }].filter((name) => game.shows(name))).toEqual([]);
});

test.each([
  [{ text: '更多活动' }, 'ActMor'],
  ['push2', 'PuhILi'],
])('the row behind %j closes with the next fight', async (entrance, row) => {
  const game = await playHeadless({ ...FIELD, veteran: 1 });
  await game.tap(entrance);
  await game.see(row);
  GKN.I.fightNow();
  await game.gone(row);
});
