import { expect, onTestFinished, test, vi } from 'vitest';
import { loader } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { ChgNet } from '#s/m/plymsg/ChgNet';
import { SPEEDS, withSpeed } from '#s/m/plymsg/switches';
import { startSampleFight } from '#sandbox/features/fight';
import type { SAMPLE_FIGHTS } from '#sandbox/fight/samples';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SceneBattle } from './SceneBattle';

const FIGHT_SECONDS = 90;

test('a fight is watched, one skipped, one run at double speed and one lost, and the map comes back each time', async () => {
  const game = await playHeadless();
  const scene = await game.until('the battle scene', () => SceneBattle.instance);
  const ends = () => game.player.received(ProtoId.C2SEndFight_ID).map(({ Idx }) => Idx);

  /** Answers the sandbox's outcome, how long the fight took, and the hit points that the figures ended with. */
  async function fight(name: keyof typeof SAMPLE_FIGHTS, meanwhile?: () => Promise<unknown>) {
    const started = game.seconds;
    let hitPoints: number[] = [];
    const watch = () => {
      hitPoints = scene.fight?.field.all.map(({ figure }) => figure.hp) ?? hitPoints;
    };
    scene.schedule(watch);
    const outcome = startSampleFight(game.player, name);
    await game.see('Battle/unit_18');
    await meanwhile?.();
    await game.until('the end of the fight', () => ends().includes(outcome?.report.Idx ?? 0), FIGHT_SECONDS);
    await game.gone('Battle');
    scene.unschedule(watch);
    await game.see('map/ActionLayer');
    await game.see('LobUI');
    return { outcome, hitPoints, seconds: game.seconds - started };
  }

  const watched = await fight('boss', () => game.see({ text: '第2/15回合' }, FIGHT_SECONDS));
  expect([watched.outcome?.won, watched.hitPoints]).toEqual([true, watched.outcome?.hitPoints]);

  const skipped = await fight('duel', async () => {
    ChgNet.I().C2SClientSwitch(withSpeed(SPEEDS[1]));
    await game.tap('btn_skip');
  });
  expect(skipped.hitPoints).not.toEqual(skipped.outcome?.hitPoints);

  const fast = await fight('boss');
  expect(fast.hitPoints).toEqual(fast.outcome?.hitPoints);
  expect(fast.seconds).toBeLessThan(watched.seconds * 0.75);

  const lost = await fight('lost');
  expect([lost.outcome?.won, lost.hitPoints[0]]).toEqual([false, 0]);
  expect(ends()).toEqual([1, 2, 3, 4]);
});

/** The battle scene's layout comes so many seconds after it was asked for, or fails each time. */
async function playWithSlowScene(seconds: number, fails = false) {
  const load = loader.load.bind(loader);
  const slow = vi.spyOn(loader, 'load').mockImplementation((kind, path, done) => {
    const isSlow = path === UI_PH.Battle;
    const answer = () => (isSlow && fails ? done?.(new Error('offline')) : load(kind, path, done));
    if (isSlow) setTimeout(answer, seconds * 1000);
    else answer();
  });
  onTestFinished(() => slow.mockRestore());
  const game = await playHeadless();
  startSampleFight(game.player, 'duel');
  await game.see('waiting');
  const ends = () => game.player.received(ProtoId.C2SEndFight_ID).length;
  return { game, ends };
}

test('a fight that comes long before its scene is played when the scene is there', async () => {
  const { game, ends } = await playWithSlowScene(12);
  await game.see('Battle/unit_18');
  expect([ends(), game.shows('waiting')]).toEqual([0, false]);
  await game.tap('btn_skip');
  await game.until('the end of the fight', () => ends() === 1);
});

test('a fight whose scene does not come is ended, and the player told', async () => {
  const { game, ends } = await playWithSlowScene(1, true);
  await game.see({ text: '网络不佳，界面加载失败，请重试' }, 30);
  await game.until('the end of the fight', () => ends() === 1);
  await game.see('LobUI');
  expect(game.shows('waiting')).toBe(false);
});
