import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Node, stage } from '#engine';
import { Config } from '#m/cfg/Config';
import type { GmMgr } from '#m/mgr/GmMgr';
import { loadGameData, loadsDone } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { FlyPool } from './FlyPool';
import { MsgBox } from './MsgBox';
import { MsgToast } from './MsgToast';
import { StrFlyPool } from './StrFlyPool';
import { StrToast } from './StrToast';

const TICK_MS = 33;

let layers: GmMgr;
beforeAll(loadGameData);
beforeEach(async () => {
  layers = await showRoot();
  for (const pool of [FlyPool.I, StrFlyPool.I]) pool.get()?.destroy();
  await loadsDone();
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

function ticks(count: number): void {
  for (let tick = 0; tick < count; tick++) {
    vi.advanceTimersByTime(TICK_MS);
    stage.step();
  }
}

const shown = () => textsOf(layers.tipsUI);

it('keeps the newest 21 of a burst, starts one with each tick and stacks the older ones higher', () => {
  for (let number = 1; number <= 25; number++) MsgToast.ShowRaw(`<b>${number}</b>`);
  ticks(3);
  expect(shown()).toEqual(['5', '6', '7']);
  MsgToast.setStop(true);
  ticks(10);
  expect(MsgToast.I().curFlyP?.children.map(({ y }) => y)).toEqual([10, -40, -90]);
  ticks(30);
  expect(shown()).toEqual([]);

  MsgToast.MsgStop();
  MsgToast.setStop(false);
  ticks(18);
  expect(shown()).toEqual(Array.from({ length: 18 }, (_, index) => String(index + 8)));
});

it('a toast of several lines covers no other', () => {
  for (const text of ['甲', '长'.repeat(90), '乙']) MsgToast.ShowRaw(text);
  ticks(12);
  const [oldest, long, newest] = (MsgToast.I().curFlyP as Node).children;
  const gap = (upper: Node, lower: Node) => upper.y - upper.height / 2 - (lower.y + lower.height / 2);
  expect(Math.min(gap(oldest, long), gap(long, newest))).toBeGreaterThan(0);
});

it('goes on after the tips layer was emptied', () => {
  for (const text of ['前', '后']) {
    layers.tipsUI.clearChildren();
    MsgToast.Show(text);
    ticks(1);
    expect(shown()).toEqual([`<color=#fef4df>${text}</c>`]);
  }
});

it('offers a recharge, in place of an open box, when the premium currency is short', async () => {
  vi.spyOn(Config.I, 'GetCfgItemName').mockImplementation((id) => (Number(id) === 1 ? '仙玉' : ''));
  vi.useRealTimers();
  MsgBox.Show('是否购买');
  await settle();
  MsgToast.Show('您的仙玉不足');
  await settle();
  expect([layers.topUI.childrenCount, MsgToast.I().msgList]).toEqual([1, []]);
  expect(MsgBox.I?.label.string).toContain('是否充值');
});

it('drops a text whose parent has died, and lets the next one rise', () => {
  const dead = new Node();
  const alive = new Node();
  layers.topUI.addChild(alive);
  StrToast.Show(dead, '甲');
  StrToast.Show(alive, '乙');
  dead.destroy();
  ticks(16);
  expect([textsOf(alive), alive.children[0].y]).toEqual([['乙'], 90]);
});
