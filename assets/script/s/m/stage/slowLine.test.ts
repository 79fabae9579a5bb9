import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { ANSWER_WITHIN_MS } from '#m/ui/OpenRequests';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { StageFn } from './ids';

test.each([
  ['the quick idle gain', StageFn.idle, 'btnGet', 'C2SAFKBuyTimes_ID'],
  ['the wheel', StageFn.wheel, 'BeginBtn', 'C2SStageDraw_ID'],
] as const)('with late replies, three taps on %s spend once', async (_, window, button, request) => {
  const game = await playHeadless({ stage: 30 });
  Link.I.To(window);
  await game.see(button);
  await game.pass(1);
  game.player.faults.delayMs = 2500;
  for (let taps = 0; taps < 3; taps++) await game.tap(button);
  await game.pass(3);
  expect(game.player.received(ProtoId[request])).toHaveLength(1);
});

test('a spin that gets no reply holds nothing up: the wheel can be spun again', async () => {
  const game = await playHeadless({ stage: 30 });
  Link.I.To(StageFn.wheel);
  await game.see('BeginBtn');
  game.player.faults.silent = true;
  await game.tap('BeginBtn');
  game.player.faults.silent = false;
  await game.pass(ANSWER_WITHIN_MS / 1000 + 1);
  await game.tap('BeginBtn');
  await game.see('Reward1');
});
