/*
 * Plays floating texts and reward drops on a layer below the battle node and looks at what lies
 * there as time passes. stage.advance takes seconds and drives the scene, the fake timers count
 * milliseconds, and loads are awaited apart from both. The layer from showUnit holds the unit
 * itself, so a count of 1 means that the added nodes have gone.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Node, stage, v2 } from '#engine';
import { arrive } from '#m/act/actors.fixture';
import { CLIENT_SHOW_TYPE as K } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { loadGameData, loadsDone } from '#tests/support/assets';
import { showRoot, textsOf } from '#tests/support/screen';
import { TweenUtils } from './TweenUtils';

beforeAll(loadGameData);
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
afterEach(() => void vi.useRealTimers());

async function showUnit() {
  const layer = new Node();
  const unit = new Node('unit_3');
  (await showRoot()).battle.addChild(layer);
  layer.addChild(unit);
  return { layer, unit };
}

// A row is kind, value and expected texts. A zero or absent value shows no text, yet its node
// stays for the full time and done still runs.
test.each([
  [K.DEFAULT_ATTACK, 120, ['-120']],
  [K.DEFAULT_ATTACK, '0', []],
  [K.CRIT, 300, ['-300']],
  [K.CRIT, 1_234_567, ['-1234567']],
  [K.BROKEN_DEFENSE, 90, ['-90']],
  [K.BACK_BLOOD, 45, ['+45']],
  [K.SHIELD_HURT, 80, ['80']],
  [K.Broken_Thunder_Bomb, '120', ['-120']],
  [K.Broken_Thunder_Bomb, undefined, []],
  [K.Broken_Thunder_Add, 3, ['X3']],
])('kind %i with %s shows %j, and is taken back after 1.5 s', async (kind, value, texts) => {
  const { layer, unit } = await showUnit();
  const done = vi.fn();
  TweenUtils.I.riseWorld(unit, value, kind, null, done);
  await loadsDone();
  stage.advance(1.4);
  expect([textsOf(layer), layer.childrenCount, done.mock.calls.length]).toEqual([texts, 2, 0]);
  stage.advance(0.2);
  expect([layer.childrenCount, done.mock.calls.length]).toEqual([1, 1]);
});

test('a great blow among others has its mark before the number, not above', async () => {
  const { layer, unit } = await showUnit();
  TweenUtils.I.floats.rise(unit, 300, { kind: K.CRIT, struck: 3 });
  await loadsDone();
  stage.advance(0.5);
  const [mark, number] = ['zi', 'ziti'].map((name) => layer.need(`float/dh/attackFont/${name}`));
  expect([textsOf(layer), mark.x < number.x]).toEqual([['-300'], true]);
  expect(mark.y).toBeCloseTo(number.y);
});

test('a pooled text is used again, but not one whose scene has gone', async () => {
  const rise = async ({ layer, unit }: { layer: Node; unit: Node }, value: number) => {
    TweenUtils.I.floats.rise(unit, value, { kind: K.REVIVE });
    await loadsDone();
    expect(textsOf(layer)).toEqual([`+${value}`]);
    return layer.children[1];
  };
  const first = await showUnit();
  const root = await rise(first, 1);
  stage.advance(2);
  expect(await rise(first, 2)).toBe(root);
  // The layer goes while the second text is still on it, so that text must not come back from the
  // pool.
  first.layer.destroy();
  stage.advance(2);
  expect(await rise(await showUnit(), 3)).not.toBe(root);
});

test('texts of one key that follow each other within 200 ms stack', () => {
  // Gaps of 150 ms raise the next text by 50 each, and a gap of 201 ms starts again at 0.
  // advanceTimersByTime answers vi, which is truthy, so && passes the height on.
  const heights = [0, 150, 150, 201].map((ms) => vi.advanceTimersByTime(ms) && TweenUtils.I.floats.getY('a'));
  expect(heights).toEqual([0, 50, 100, 0]);
});

test('dropped rewards lie in a column, the finest first, and fly off', async () => {
  const { layer } = await showUnit();
  const ofQuality = (quality: number) => ({
    IId: rowsOf(Config.I.Cfg_Item_Data).find((row) => row.Quality === quality)?.Id ?? 0,
  });
  const collected = [] as Node[];
  const done = vi.fn();
  TweenUtils.I.dropRes(layer, v2(), v2(), done, collected, [2, 5, 4].map(ofQuality));
  await arrive();
  // Three icons make one column. Qualities 4 and 5 each go to the front as they come, so 2, 5, 4
  // turns into 4, 5, 2 from y 0 upward. Sorting removes the order of arrival.
  const lying = collected.map((node) => `${node.sheetPath} ${node.x},${node.y}`).sort();
  expect(lying).toEqual(['e/newStoy/2 0,200', 'e/newStoy/4 0,0', 'e/newStoy/5 0,100']);
  // 1 s of lying and 1.5 s until done make 2.5 s.
  stage.advance(2.6);
  expect([layer.childrenCount, done.mock.calls.length]).toEqual([1, 1]);
});

test('reward icons that arrive after the flight do not stay', async () => {
  const { layer } = await showUnit();
  TweenUtils.I.dropRes(layer, v2(), v2());
  stage.advance(2);
  await arrive();
  expect(layer.childrenCount).toBe(1);
});
