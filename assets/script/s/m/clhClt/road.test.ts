import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { countOf, GROUP, grant, isRunning } from '#sandbox/services';
import { keepsakeId, stoneId } from '#table/actCollections';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ClhN } from './ClhN';
import { GROUP_SETS } from './ids';
import { ClhClt } from './v/ClhClt';

async function openCollections(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap(`act${GROUP.more}`);
  await game.tap('act200');
  return { game, held: (id: number) => countOf(game.player, id) };
}
const isLit = () => RDM.I.isRed(RId.CJ_XS);

test('a final task without a record counts as claimed', async () => {
  const game = await playHeadless();
  ClhClt.Show();
  await game.see('SpriteYLQ');
  expect([game.shows('BtnGain'), game.shows('SpriteTip')]).toEqual([false, false]);
});

test('star stones are bought until the outfit is claimed', async () => {
  const { game, held } = await openCollections();
  await game.see({ text: '1/6' });
  await game.tap('btn_back');
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${GROUP.gifts}`);
  await game.tap({ text: '集缘礼包' });
  for (let pack = 0; pack < 2; pack++) {
    await game.tap({ text: '80', within: 'buy' });
    await game.pass(0.6);
  }
  await game.tap({ text: '50', within: 'buy' });
  await game.until('the last stone', () => held(stoneId(0)) === 3 && held(stoneId(5)) === 2);
  await game.until('the badge', isLit);
  await game.tap('btn_back');
  await game.tap(`act${GROUP.more}`);
  await game.tap('act200');
  await game.tap('BtnGain');
  await game.see('SpriteYLQ');
  expect(held(108_063)).toBe(1);
});

test('a keepsake from the box completes a group; the others are claimed with one key, and a suit with its pieces', async () => {
  const { game, held } = await openCollections();
  const { player } = game;
  const groups = GROUP_SETS.find(([first]) => isRunning(player, first)) ?? [];
  await game.tap('WinFrm/1');
  await game.see({ text: '青梅' });
  const jade = held(ITEM.jade);
  grant(player, [
    { IId: keepsakeId(0, 2), N: 1 },
    ...[1, 2].flatMap((group) => [0, 1, 2].map((at) => ({ IId: keepsakeId(group, at), N: 2 }))),
  ]);
  await game.tap(`group${groups[0]}/get`);
  await game.until('the first prize', () => held(ITEM.jade) === jade + 20);
  await game.tap('oneKey');
  await game.until('two more prizes', () => held(ITEM.jade) === jade + 120);
  await game.gone('oneKey');

  await game.tap('WinFrm/2');
  await game.tap('suit1/get');
  await game.until('the suit', () => held(108_065) === 1);
});

test('a collection pays once: the outfit stays claimed, and the next groups ask for keepsakes of their own', async () => {
  const { game, held } = await openCollections();
  grant(game.player, [
    ...[0, 1, 2, 3, 4, 5].map((at) => ({ IId: stoneId(at), N: 3 })),
    ...[0, 1, 2].map((at) => ({ IId: keepsakeId(0, at), N: 1 })),
  ]);
  await game.until('the badge', isLit);
  await game.tap('BtnGain');
  await game.see('SpriteYLQ');
  await game.tap('WinFrm/1');
  await game.tap('group201/get');
  await game.gone('group201/get');
  const jade = held(ITEM.jade);
  for (const monday of ['2025-06-16', '2025-06-23', '2025-06-30']) {
    game.player.setNow(Date.parse(`${monday}T00:01+08:00`));
    await game.pass(3);
    await game.see(`group${GROUP_SETS.map(([first]) => first).find((first) => isRunning(game.player, first))}/go`);
    ClhN.I.oneKey(200);
    for (const [first] of GROUP_SETS) ClhN.I.oneKey(first);
    await game.pass(1);
  }
  expect([held(108_063), held(ITEM.jade)]).toEqual([1, jade]);
});
