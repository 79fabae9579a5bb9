import { expect, test } from 'vitest';
import type { SceneBattle } from '#m/battle/SceneBattle';
import { startSampleFight } from '#sandbox/features/fight';
import type { SAMPLE_FIGHTS } from '#sandbox/fight/samples';
import { type Client, enterGame } from '#tests/support/journey';
import { ProtoId } from '#types/proto';

type WithScene = Client<{ SceneBattle: typeof SceneBattle }>;

const TOWN = 101;
const FIGHT_MS = 90_000;

test('a fight is watched, one skipped, one run at double speed and one lost, and the map comes back each time', async () => {
  const game = await enterGame({ query: { map: TOWN, crowd: 0 } });
  await game.until('the battle scene', () => game.evaluate(({ SceneBattle }: WithScene) => !!SceneBattle.instance));
  const ends = () => game.player.received(ProtoId.C2SEndFight_ID).map(({ Idx }) => Idx);

  /** Answers the sandbox's outcome, the time on the stage's clock, and the hit points that the figures ended with. */
  async function fight(name: keyof typeof SAMPLE_FIGHTS, meanwhile?: () => Promise<unknown>) {
    const watching = game.evaluate(
      ({ SceneBattle, stage }: WithScene) =>
        new Promise<{ seconds: number; hitPoints: number[] }>((resolve) => {
          const seen = { seconds: 0, hitPoints: [] as number[] };
          const scene = SceneBattle.instance as SceneBattle;
          const count = (dt: number) => {
            seen.seconds += dt;
            seen.hitPoints = scene.fight?.field.all.map(({ figure }) => figure.hp) ?? seen.hitPoints;
          };
          scene.schedule(count);
          stage.on('frame-end', () => {
            if (seen.seconds === 0 || scene.fight) return;
            scene.unschedule(count);
            resolve(seen);
          });
        }),
    );
    const outcome = startSampleFight(game.player, name);
    await game.see('Battle/unit_18');
    await meanwhile?.();
    await game.until('the end of the fight', () => ends().includes(outcome?.report.Idx ?? 0), FIGHT_MS);
    await game.gone('Battle');
    await game.see('map/ActionLayer');
    await game.see('LobUI');
    return { outcome, shown: await watching };
  }

  const watched = await fight('boss', async () => {
    await game.see({ text: '第2/15回合' }, FIGHT_MS);
    await game.shot('battle-boss');
  });
  expect([watched.outcome?.won, watched.shown.hitPoints]).toEqual([true, watched.outcome?.hitPoints]);

  const skipped = await fight('duel', async () => {
    await game.tap('btn_speed');
    await game.see({ text: '×2' });
    await game.tap('btn_skip');
  });
  expect(skipped.shown.hitPoints).not.toEqual(skipped.outcome?.hitPoints);

  const fast = await fight('boss');
  expect(fast.shown.hitPoints).toEqual(fast.outcome?.hitPoints);
  expect(fast.shown.seconds).toBeLessThan(watched.shown.seconds);

  const lost = await fight('lost', () => game.shot('battle-lost'));
  expect([lost.outcome?.won, lost.shown.hitPoints[0]]).toEqual([false, 0]);
  expect(ends()).toEqual([1, 2, 3, 4]);
}, 240_000);
