import { expect, test } from 'vitest';
import { countOf, GROUP, pay } from '#sandbox/services';
import { ITEM } from '#table/items';
import { REBATES } from '#table/openingActsGifts';
import { playHeadless } from '#tests/support/headless';
import { RebateActId } from './ids';

test('what is recharged and spent comes back on all four tabs, and the window closes when a rebate ends', async () => {
  const game = await playHeadless({ veteran: 1, day: 18 });
  const jade = () => countOf(game.player, ITEM.jade);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${REBATES}`);
  await game.tap(`task${10 * RebateActId.Rebate1}/go`);
  await game.tap('charge9');
  await game.pass(1);
  await game.tap('btn_back');
  pay(game.player, `${ITEM.jade}:100`);
  const { Rebate1, RebateBig, RebateSup, RebateGifg } = RebateActId;
  for (const [tab, first] of [Rebate1, RebateBig, RebateSup, RebateGifg].entries()) {
    await game.tap(`WinFrm/${tab}`);
    const before = jade();
    await game.tap(`task${10 * first}/get`);
    await game.until(`tab ${tab} has paid`, () => jade() > before);
  }
  game.player.setNow(game.player.now() + 12 * 3_600_000 + 1000);
  await game.gone('SupRtn');
  expect(jade()).toBeGreaterThan(0);
});
