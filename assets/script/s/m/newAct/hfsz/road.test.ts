import { expect, test } from 'vitest';
import { countOf, GROUP } from '#sandbox/services';
import { ITEM } from '#table/items';
import { DROPS, EVENTS } from '#table/openingActsEvents';
import { playHeadless } from '#tests/support/headless';

test('a first event of the merged server pays once it is over, each its own prize', async () => {
  const game = await playHeadless({ veteran: 1, day: 38 });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${EVENTS.merged}`);
  const jade = countOf(game.player, ITEM.jade);
  await game.tap('HFSZ/get');
  await game.see('HFSZ/stamp');
  expect([100, 500]).toContain(countOf(game.player, ITEM.jade) - jade);
});

test('the play that a button of the extra drops leads to brings them', async () => {
  const game = await playHeadless({ veteran: 1, day: 17 });
  await game.tap(`act${GROUP.opening}`);
  await game.tap({ text: '鸿运掉落' });
  const pearls = countOf(game.player, ITEM.pearl);
  await game.tap(`drop${DROPS[0].Id}`);
  await game.see('GuanKa');
  await game.tap('btnGo');
  await game.until('the pearl is there', () => countOf(game.player, ITEM.pearl) > pearls, 60);
});

test('the opening gift is bought out', async () => {
  const game = await playHeadless({ veteran: 1, day: 9 });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${EVENTS.openingGift}`);
  for (const yuan of [6, 30, 98]) {
    await game.tap({ text: `${yuan}元` });
    await game.gone({ text: `${yuan}元` });
  }
  expect(game.shows('OGFIt/buy')).toBe(false);
});
