/*
 * Runs the stage windows in a game scene and checks what a player would see and what is sent to
 * the server. The tests open a window, then feed server messages through E.I.onNE, change
 * attributes through setRole, tap nodes by name and advance the clock by hand. Where a window has
 * just been opened, settle is awaited before anything is looked up.
 */
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { type Node, stage, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { loadGameData, loadsDone } from '#tests/support/assets';
import { settle, textsOf } from '#tests/support/screen';
import { Msg, ProtoId } from '#types/proto';
import { GKN } from './GKN';
import { setRole, showGame } from './stage.fixture';
import { GKRun } from './v/GKRun';
import { GkaPan } from './v/GkaPan';
import { OnHook } from './v/OnHook';

beforeAll(loadGameData);

const screenTexts = () => textsOf(GmMgr.I.node);

function shown(name: string): Node[] {
  const found: Node[] = [];
  // Nodes hidden by a parent do not count, so an empty result means that the player cannot see
  // one.
  GmMgr.I.node.walk((node) => void (node.name === name && node.activeInHierarchy && found.push(node)));
  return found;
}

const tap = (name: string) => touches.tap(shown(name)[0]);

test('the stage panel follows the role: condition, button, wheel mark, ranking, the end', async () => {
  const game = await showGame({ CurrStage: 9, Level: 7, StageDrawGroup: 1, StageDrawTimes: 1 });
  GkaPan.Show();
  await settle();
  const SimpleDataRank = [new Msg.SimpleRank({ R: 1, Name: '甲', SortValue: 48 })];
  E.I.onNE(ProtoId.S2CAllRank_ID, new Msg.S2CAllRank({ Type: 1, Param: 1027, SimpleDataRank }));
  expect(screenTexts()).toEqual(expect.arrayContaining(['角色达到8级(未达成)', '第48关', '虚位以待']));
  // Level 7 misses the required 8, so the button is hidden; one draw left gives one wheel effect.
  expect([shown('btnGo'), shown('turntab'), shown('SpritePass')].map(({ length }) => length)).toEqual([0, 1, 4]);

  setRole({ Level: 8, StageDrawTimes: 0 });
  expect(shown('turntab')).toEqual([]);
  tap('btnGo');
  expect(game.timesSent(ProtoId.C2SStageFight_ID)).toBe(1);

  // With CurrStage 60 the stage line is complete: a single met condition is shown and the button
  // goes.
  setRole({ CurrStage: 60 });
  expect(screenTexts()).toContain('所有关卡已通关');
  expect(shown('btnGo')).toEqual([]);
});

test.each([
  ['by its button', () => tap('btnGo')],
  ['by itself', () => stage.advance(5.2)],
])('the map-change overlay goes %s although its clouds never came', async (_, leave) => {
  const { root } = await showGame({ CurrStage: 10 });
  // Nothing is created, so aniNd stays empty and timerFinish closes without waiting for an
  // animation.
  vi.spyOn(UIMgr.I, 'createUi').mockReturnValue();
  UIMgr.I.showPrefab('p/m/guanKa/ChnMap', root.specUI);
  await settle();
  expect(screenTexts()).toContain('5S后自动前往');
  leave();
  expect(shown('ChnMap')).toEqual([]);
});

test('the idle panel shows the terms and what waits, and what was collected', async () => {
  const game = await showGame();
  OnHook.show();
  await settle();
  expect([shown('GuanKa'), shown('BtnInc')].flat()).toEqual([]);
  E.I.onNE(ProtoId.S2CAFKGetBuyInfo_ID, { Coin: 30, LeftTimes: 2, NoticeVip: 0, NoticeTimes: 0 });
  expect(screenTexts()).toEqual(expect.arrayContaining(['立刻获取', '2次', expect.stringMatching(/30仙玉.*120分钟/)]));
  expect([shown('tipRt'), shown('vipHint')].flat()).toEqual([]);

  setRole({ AFKCoin: 500 });
  setRole({ AFKCoin: 520 });
  await settle();
  tap('BtnInc');
  expect(game.timesSent(ProtoId.C2SGetAFKPrize_ID)).toBe(1);
  // The attribute falls to zero before the answer arrives, so the popup has to work from the
  // amounts noted at the tap.
  setRole({ AFKCoin: 0 });
  E.I.onNE(ProtoId.S2CGetAFKPrize_ID, { Tag: 0 });
  await settle();
  expect(textsOf(shown('Reward1')[0])).toContain('520');
  expect(shown('noRewd')).toHaveLength(1);
});

test('a hurried second tap on the free quick gain does not pay for the next one', async () => {
  const game = await showGame({ Coin3: 10 });
  OnHook.show();
  await settle();
  const terms = (Coin: number) =>
    E.I.onNE(ProtoId.S2CAFKGetBuyInfo_ID, { Coin, LeftTimes: 2, NoticeVip: 0, NoticeTimes: 0 });
  terms(0);
  tap('btnGet');
  E.I.onNE(ProtoId.S2CAFKBuyTimes_ID, { Tag: 0 });
  // No time passes between the taps, and at the last one a price of 10 already applies; a single
  // request may go out.
  tap('btnGet');
  terms(10);
  tap('btnGet');
  expect(game.timesSent(ProtoId.C2SAFKBuyTimes_ID)).toBe(1);
});

describe('the wheel', () => {
  async function openWheel(role: Parameters<typeof showGame>[0] = {}) {
    const game = await showGame({ CurrStage: 40, StageDrawGroup: 1, StageDrawTimes: 4, ...role });
    void GKN.I;
    GKRun.Show();
    await settle();
    // Plays the server's answer to a draw; without Ids it is a refusal.
    const draw = (...Id: number[]) => E.I.onNE(ProtoId.S2CStageDraw_ID, { Id });
    return { ...game, wheel: GKRun.I as GKRun, draw };
  }

  test('stops on the first prize, shows all, and refuses a second tap meanwhile', async () => {
    const { wheel, draw, toasts, timesSent } = await openWheel();
    tap('BeginBtn');
    tap('BeginBtn');
    expect(toasts()).toEqual(['请不要重复点击!']);
    setRole({ StageDrawTimes: 1 });
    draw(107, 103, 105);
    // 5.2 seconds end the spin of 5 but not the rest of 0.6, so the end is not yet reported;
    // another 0.6 pass both.
    stage.advance(5.2);
    expect(timesSent(ProtoId.C2SStageDrawEnd_ID)).toBe(0);
    stage.advance(0.6);
    await settle();
    const slots = wheel.ListNode.children;
    const heights = slots.map((slot) => slot.toWorld({ x: 0, y: 0 }).y);
    // The highest slot is the one at the top. 103 sits in slot 3, the first of the three in wheel
    // order although 107 leads the answer.
    expect(heights.indexOf(Math.max(...heights))).toBe(3);
    expect([shown('SpriteGain').length, shown('slot').length]).toEqual([3, 3]);
    expect(screenTexts()).toContain('连抽1次');
    expect([timesSent(ProtoId.C2SStageDraw_ID), timesSent(ProtoId.C2SStageDrawEnd_ID)]).toEqual([1, 1]);
    setRole({ StageDrawTimes: 0 });
    expect(screenTexts()).toContain('连抽0次');
  });

  test.each([
    [2, '是否进入下一轮', (wheel: GKRun) => wheel.isValid && shown('SpriteGain').length === 0],
    [0, '抽奖已结束', (wheel: GKRun) => !wheel.isValid],
  ])('asks once when the group changes to %i', async (StageDrawGroup, question, isAsItShouldBe) => {
    const { wheel, draw } = await openWheel({ XunBao_Jump: 1 });
    tap('BeginBtn');
    // The group changes before the answer arrives, so the wheel must still show the prizes of the
    // old one.
    setRole({ StageDrawGroup });
    draw(100, 101);
    // Past the three seconds of blinking, after which groupEnd asks; the spin itself is skipped
    // here.
    stage.advance(3.2);
    await settle();
    expect(screenTexts().filter((text) => text.includes(question))).toHaveLength(1);
    MsgBox.I?.WFS.onConfirm();
    await loadsDone();
    expect(isAsItShouldBe(wheel)).toBe(true);
  });

  test('can be spun again after a refusal, and ends a spin that is closed', async () => {
    const { wheel, draw, timesSent } = await openWheel();
    tap('BeginBtn');
    draw();
    tap('BeginBtn');
    draw(100);
    wheel.close();
    await settle();
    // The refused tap and the next make two requests; the closed spin reports its end once, from
    // onDestroy.
    expect([timesSent(ProtoId.C2SStageDraw_ID), timesSent(ProtoId.C2SStageDrawEnd_ID)]).toEqual([2, 1]);
  });
});
