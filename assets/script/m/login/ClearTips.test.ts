/*
 * Runs the cache offer of the login view's prefab against its loading bar under fake timers. Ten
 * quiet seconds bring the offer up, progress hides it, and accepting it clears the cache and
 * leaves the game.
 */
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { instantiate, loader, stage, touches } from '#engine';
import { LoadSlot } from '#m/lgn/LoadBar';
import { LoginView } from '#m/lgn/LoginView';
import { Game } from '#m/sdk/Game';
import { loadGameData } from '#tests/support/assets';

beforeAll(loadGameData);

test('a loading that stands still offers to clear the cache, until it moves on', async () => {
  const node = instantiate(await loader.loadAsync('prefab', 'p/m/login/LoginView'));
  const view = node.need('', LoginView);
  const { loadbar, ClearTipsPanel: tips } = view;
  const universal = vi.fn();
  const exit = vi.spyOn(Game.I, 'exitGame').mockReturnValue();
  // Disabled before it joins the stage, so that the test and not the view drives the bar.
  view.enabled = false;
  stage.canvas.addChild(node);
  vi.useFakeTimers().stubGlobal('KQSDK', { universal });
  onTestFinished(() => {
    stage.clear();
    vi.useRealTimers().unstubAllGlobals().restoreAllMocks();
  });
  const isOfferedAfter = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return tips.node.active;
  };

  loadbar.begin();
  tips.watch(loadbar);
  // 9000 ms is short of the 10,000 ms limit; 1200 more make 10,200, which is past it.
  expect([isOfferedAfter(9000), isOfferedAfter(1200)]).toEqual([false, true]);
  loadbar.fill(LoadSlot.tables, 0.2);
  expect([isOfferedAfter(400), isOfferedAfter(10_000)]).toEqual([false, true]);

  stage.advance(0.1);
  touches.tap(tips.Clearbtn_ok);
  expect(universal).toHaveBeenCalledWith({ type: 'clearFileAll' });
  expect([exit.mock.calls.length, isOfferedAfter(1000)]).toEqual([1, false]);
});
