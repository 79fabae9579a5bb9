import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { AmeM } from '#s/m/ameTip/AmeM';
import { wear } from '#sandbox/features/bag';
import { forgedParts } from '#sandbox/features/forge/parts';
import { grant, type Player, TAG } from '#sandbox/services';
import { risenId } from '#table/eqpDev';
import { gearId } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { PARTS } from './kinds';

const LATEST = 5;
const ORANGE = 4;

/** A suit of stars of the first rebirth, on refined parts. */
async function playDressed(star: number) {
  const refine = (player: Player) => {
    for (const part of forgedParts(player)) part.SteelLevel = part.Part;
  };
  const game = await playHeadless({ level: 60, reborn: 3 }, { before: refine });
  const { player } = game;
  const suit = grant(
    player,
    PARTS.map((part) => ({ IId: risenId(1, star, part), N: 1 })),
  );
  const tag = wear(
    player,
    suit.map(({ Id }) => Id),
  );
  expect(tag).toBe(TAG.done);
  await game.pass(1);
  return game;
}

/** Each is stronger than the piece of that suit. */
const laterPieces = (parts: number[]) => parts.map((part) => ({ IId: gearId(LATEST, part, ORANGE), N: 1 }));

test('no prompt, countdown or single key takes a suit apart for pieces that are stronger alone', async () => {
  const game = await playDressed(3);
  const power = RoleM.I.d.FightValue;
  grant(game.player, laterPieces([2, 3]));
  await game.pass(10);
  await game.tap('btn_MainRole');
  if (game.shows('TabEqp/bEquip')) await game.tap('TabEqp/bEquip');
  await game.pass(10);
  expect(RoleM.I.d.FightValue).toBeGreaterThanOrEqual(power);
  expect(AmeM.I.curEqp()).toBeNull();
  await game.gone('bEquip');
});
