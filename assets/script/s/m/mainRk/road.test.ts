import { expect, test } from 'vitest';
import { RankN } from '#s/m/rank/RankN';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('both tabs list their rankings, and worshipping on both puts the badge out', async () => {
  const game = await playHeadless({ veteran: 1 });
  const ingots = countOf(game.player, ITEM.ingot);
  const isLit = () => RDM.I.getDataById(RId.MainRk_Rank).isShow;
  await game.until('the badge', isLit);
  await game.tap('LobyQi/rank');
  await game.see({ text: 'S1.凌波仙子', within: 'seat1' });
  await game.tap('btnWorship');
  await game.tap({ text: '跨服排行' });
  await game.see({ text: 'S1.凌波仙子', within: 'node2' });
  await game.see('gear');
  await game.tap('btnWorship');
  await game.until('the badge to go out', () => !isLit());
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots + 40);
});

test('a late reply is not drawn under another ranking, and a reopened window asks afresh for what it has shown', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('LobyQi/rank');
  await game.see({ text: 'S1.凌波仙子', within: 'seat1' });
  const [byPower] = RankN.I.AllActData.values();
  await game.tap('board2');
  await game.see({ text: '110', within: 'seat1' });
  RankN.I.UpdateRank(byPower);
  expect(await game.shows({ text: '110', within: 'seat1' })).toBe(true);

  const asked = game.player.received(ProtoId.C2SAllRank_ID).length;
  await game.tap('btn_back');
  await game.tap('LobyQi/rank');
  await game.see({ text: 'S1.凌波仙子', within: 'seat1' });
  expect(game.player.received(ProtoId.C2SAllRank_ID)).toHaveLength(asked + 2);
});
