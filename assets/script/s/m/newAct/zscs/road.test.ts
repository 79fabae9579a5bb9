import { expect, test } from 'vitest';
import { countOf, GROUP, pay } from '#sandbox/services';
import { HUNT, HUNT_ITEM } from '#table/hunts';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

async function openHunt(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap(`act${GROUP.more}`);
  return { game, held: (id: number) => countOf(game.player, id) };
}

test('the big demon is subdued, and its essence buys in the linked shop', async () => {
  const { game, held } = await openHunt();
  await game.tap(`act${HUNT.sword}`);
  await game.tap('ZSRSPan/btnXB1');
  await game.see({ text: '恭喜获得' });
  await game.tap('Reward1/bConf');
  await game.tap('ZSRSPan/btnXB10');
  await game.until('ten draws with their discount', () => held(HUNT_ITEM.sword) === 50);
  expect(held(HUNT_ITEM.essence)).toBe(71);
  await game.tap('Reward1/bConf');
  await game.tap('rtclick');
  await game.see('ActSC');
  await game.tap({ text: '2', within: 'buy' });
  await game.until('the purchase', () => held(HUNT_ITEM.essence) === 69);
});

test('in the evening small demons appear: a sword misses or wins a multiple, and unlocks ten-fold throws', async () => {
  const { game, held } = await openHunt({ now: '2025-06-11T20:30' });
  await game.see({ text: '小妖出现' });
  await game.tap(`act${HUNT.sword}`);
  await game.tap('btnXB10');
  await game.see({ text: '再斩妖5次后开启' });
  const jade = held(ITEM.jade);
  for (let draws = 0; draws < 5; draws++) {
    await game.tap('btnXB1');
    await game.pass(3);
  }
  expect(held(ITEM.jade)).toBeGreaterThan(jade);
  await game.tap('btnXB10');
  await game.until('the ten-fold throw', () => held(HUNT_ITEM.sword) === 45);
  expect(held(HUNT_ITEM.essence)).toBe(75);

  for (const item of [HUNT_ITEM.sword, ITEM.jade]) pay(game.player, { IId: item, N: held(item) });
  const draws = game.player.received(ProtoId.C2SActXunBaoDraw_ID).length;
  const free = { ActId: HUNT.sword, Stage: 2, StageEnd: 2e9, FreeTimes2: 1 };
  game.player.send(ProtoId.S2CGetScoreXunBaoData_ID, free);
  await game.tap({ text: '免费斩妖' });
  await game.until('the free throw', () => game.player.received(ProtoId.C2SActXunBaoDraw_ID).length > draws);
});
