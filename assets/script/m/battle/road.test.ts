import { expect, onTestFinished, test, vi } from 'vitest';
import { loader } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { ChgNet } from '#s/m/plymsg/ChgNet';
import { SPEEDS, withSpeed } from '#s/m/plymsg/switches';
import { startSampleFight } from '#sandbox/features/fight';
import type { SAMPLE_FIGHTS } from '#sandbox/fight/samples';
import { openHeadless, playHeadless, QUIET } from '#tests/support/headless';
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

test('a fight that comes before the battle scene is ended unseen, and later ones are shown', async () => {
  const load = loader.load.bind(loader);
  const offline = vi
    .spyOn(loader, 'load')
    .mockImplementation((kind, path, done) =>
      path === UI_PH.Battle ? done?.(new Error('offline')) : load(kind, path, done),
    );
  onTestFinished(() => offline.mockRestore());
  const game = await openHeadless(QUIET);
  await game.inGame();
  startSampleFight(game.player, 'duel');
  await game.until('the end of the fight', () => game.player.received(ProtoId.C2SEndFight_ID).length === 1);
  expect(game.shows('Battle')).toBe(false);
  offline.mockRestore();
  await game.until('the battle scene', () => SceneBattle.instance);
  startSampleFight(game.player, 'duel');
  await game.see('Battle/unit_18');
});
