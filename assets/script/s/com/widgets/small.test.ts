/*
 * Plays three small widgets in a headless game, where time moves on through `game.pass`, given in
 * seconds. The nodes hang under `topUI`, so they are active and get their updates.
 */
import { expect, test, vi } from 'vitest';
import { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { playHeadless } from '#tests/support/headless';
import { BtnLongTouch } from '../BtnLongTouch';
import { AddPry } from '../v/AddPry';
import { LabelTimer } from '../v/LabelTimer';

function nodeOnScreen(): Node {
  const node = new Node('widget');
  GmMgr.I.topUI.addChild(node);
  return node;
}

test('a label timer waits while hidden, and finishes a second after it has shown 0', async () => {
  const game = await playHeadless();
  const node = nodeOnScreen();
  const label = node.addComponent(Label);
  const timer = node.addComponent(LabelTimer);
  const finished = vi.fn();
  // Three seconds, with one text for running and another for standing still.
  timer.init(3, null, finished, '剩{0}', '停{0}');
  timer.play();
  await game.pass(1.2);
  node.active = false;
  await game.pass(5);
  // One second was counted before hiding; the five hidden ones are not, so 2 is left.
  expect(label.string).toBe('停2');
  node.active = true;
  await game.pass(2.2);
  // The label has reached 0, but the callback must wait one more second.
  expect([label.string, finished.mock.calls]).toEqual(['剩0', []]);
  await game.pass(3);
  // Finishing again by hand must not call back a second time.
  timer.finish();
  expect([label.string, finished.mock.calls]).toEqual(['停0', [[0]]]);
});

test('only a long press fires, once, and its release can still tell', async () => {
  const game = await playHeadless();
  const press = Object.assign(nodeOnScreen().addComponent(BtnLongTouch), {
    touchInterval: 0.3,
    touchHoldEvent: vi.fn(),
  });
  // The two seconds span several intervals of 0.3 yet may fire once. The short press after it
  // shows that the flag is reset.
  for (const [seconds, isLong] of [
    [0.2, false],
    [2, true],
    [0.1, false],
  ] as const) {
    press.touchStart();
    await game.pass(seconds);
    press.touchEnd();
    expect(BtnLongTouch.longTouch).toBe(isLong);
  }
  expect(press.touchHoldEvent).toHaveBeenCalledOnce();
});

test('an attribute line keeps to its place however long its numbers are', async () => {
  const game = await playHeadless();
  UIMgr.I.showPrefab('p/m/com/AddPry', GmMgr.I.topUI);
  const line = (await game.see('AddPry')).need('', AddPry);
  // The distance from the anchor to the right side, turned into world coordinates so that scaling
  // counts.
  const rightEdge = (node: Node) => node.toWorld({ x: node.width * (1 - node.anchorX), y: 0 }).x;
  const place = rightEdge(line.node);
  // The long number comes first: the line must shrink for it, then return to full scale for 120.
  for (const [amount, isWhole] of [
    [987_654_321, false],
    [120, true],
  ] as const) {
    line.fill({ type: 1, name: '生命', value: amount, gain: amount, icon: true });
    await game.pass(0.1);
    expect([rightEdge(line.node), line.node.scaleX === 1]).toEqual([expect.closeTo(place), isWhole]);
    expect(rightEdge(line.gain.node)).toBeLessThanOrEqual(place + 0.01);
  }
});
