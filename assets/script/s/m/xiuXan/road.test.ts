import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { DAY } from '#m/uts/timeUnits';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, countOf, grant, setAttrs } from '#sandbox/services';
import { CULTIVATION_ITEM } from '#table/cultivation';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { RealM } from './RealM';

type Game = Awaited<ReturnType<typeof playHeadless>>;
const { rebirthPill, realmExp } = CULTIVATION_ITEM;
const pair = () => [RoleM.I.getReborn(), RoleM.I.getBreak()];

async function openTab(game: Game, text: string): Promise<void> {
  await game.tap('btn_XiuXian');
  await game.tap({ text });
}

async function dismiss(game: Game, popup: string): Promise<void> {
  await game.tap(`${popup}/veil`);
  await game.gone(popup);
}

async function finishByPills(game: Game): Promise<void> {
  await game.tap('btnPrp');
  await game.tap('btnReb');
  await game.tap({ text: '确定' });
  for (const _ of [1, 2, 3]) await game.tap('Rebirt/BtnGain');
}

test('through the door, a task, a break-through and the prizes', async () => {
  const game = await playHeadless({ level: 20 });
  await game.tap('btn_XiuXian');
  await game.tap('btn_open');
  await game.gone('XXDor');
  expect(game.shows('btn_TP')).toBe(false);
  for (const _ of [1, 2]) await game.tap('RealmU/BtnGain');
  await game.see({ text: '140/100' });
  await game.tap('btn_R');
  await game.see({ text: '16' });
  await game.tap('btn_L');
  const power = attrs(game.player).FightValue;
  await game.tap('btn_TP');
  await dismiss(game, 'BrkSuc');
  expect([RealM.I.RMInfo, attrs(game.player).FightValue > power]).toEqual([{ Level: 2, CurExp: 40 }, true]);

  grant(game.player, { IId: realmExp, N: 460 });
  for (const _ of [3, 4]) {
    await game.tap('btn_TP');
    await dismiss(game, 'BrkSuc');
  }
  await game.tap('btn_day');
  await game.until('the badge of the order prize', () => RDM.I.isRed(RId.XX_Rm_Icon));
  await game.tap('btn_JJPize');
  await game.tap('btn_rec');
  expect(countOf(game.player, rebirthPill)).toBe(1);
  await game.until('no badge', () => !RDM.I.isRed(RId.XX_Rm_Icon));
});

test('a refused opening takes the door away', async () => {
  const game = await playHeadless({ level: 20 });
  game.player.quietly(() => setAttrs(game.player, { Level: 1 }));
  await game.tap('btn_XiuXian');
  await game.until('the request', () => game.player.received(ProtoId.C2SOpenRealmSystem_ID).length > 0);
  await game.gone('XXDor');
});

test.each([
  { realmDays: 2, pills: 1 },
  { realmDays: 4, pills: 0 },
])(
  'an order that is completed on day $realmDays and claimed days later brings $pills limited prizes',
  async (order) => {
    const game = await playHeadless({ level: 20, realm: 4, realmDays: order.realmDays });
    game.player.setNow(game.player.now() + 3 * DAY * 1000);
    await game.tap('btn_XiuXian');
    await game.tap('btn_JJPize');
    await game.tap('btn_rec');
    await game.see('RmRwd/claimed');
    expect(countOf(game.player, rebirthPill)).toBe(order.pills);
  },
);

test('a new role earns its first rebirth by its tasks, and goes on past the fifth break by pills', async () => {
  const game = await playHeadless({ level: 40, realm: 1 });
  setAttrs(game.player, { CurrStage: 30, FightValue: 10_000 });
  await openTab(game, '转生');
  await game.see('foot/2/lock');
  await game.tap('btnPrp');
  await game.see({ text: '领取任务后才可点击' });
  for (const _ of [1, 2, 3]) await game.tap('Rebirt/BtnGain');
  await game.tap('AnimNode');
  await dismiss(game, 'RebSuc');
  expect([...pair(), RoleM.I.getLevel()]).toEqual([1, 1, 40]);
  await game.gone('foot/2/lock');

  grant(game.player, { IId: rebirthPill, N: 20 });
  for (const stage of [2, 3, 4, 5]) {
    await finishByPills(game);
    await game.tap('btnBrk');
    await dismiss(game, 'RebSuc');
    expect(pair()).toEqual([1, stage]);
  }
  await game.see({ text: '下一转属性' });
  await finishByPills(game);
  await game.tap('AnimNode');
  await game.see({ text: '2转1重', within: 'RebSuc' });
  expect(countOf(game.player, rebirthPill)).toBe(0);
});

test('a step of ascension takes its claimed tasks, and the next group begins locked', async () => {
  const game = await playHeadless({ veteran: 1, feisheng: 5 });
  setAttrs(game.player, { FightValue: 500_000 });
  await openTab(game, '飞升');
  for (const _ of [1, 2]) await game.tap('FlyUp/BtnGain');
  await game.tap('btnOk');
  await game.tap('ascend');
  await game.see({ text: '一阶六重' });
  expect(attrs(game.player).FeiShengId).toBe(6);
  await game.tap('Tog2');
  await game.see({ text: '前一阶段飞升后解锁' });
  expect([game.shows('Tog1/on'), game.shows('Tog2/on')]).toEqual([true, false]);
});
