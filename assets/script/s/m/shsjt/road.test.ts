import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { codex } from '#sandbox/features/codex';
import { attrs, countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';

async function openCodex() {
  const game = await playHeadless({ veteran: 1 });
  await game.pass(6);
  expect(RDM.I.isRed(RId.SHSJT_Entry)).toBe(true);
  await tapEntry(game, 'btn_SHSJT');
  return game;
}

test("a fairy's star earns the points for her entry's next level, and the rewards add up", async () => {
  const game = await openCodex();
  const [power, jade] = [attrs(game.player).FightValue, countOf(game.player, ITEM.jade)];
  await game.tap('chapter2');
  await game.tap('infoBtn');
  await game.tap('actBtn');
  await game.see('getPointBtn');
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
  await game.tap('getPointBtn');
  await game.tap('btn_star');
  await game.until('the points', () => codex(game.player).records.get(21)?.CurPoint === 10);
  await game.tap('btn_back');
  await game.tap('infoBtn');
  await game.tap('upBtn');
  await game.tap('SHTJInfo/btn_close');
  await game.tap('rewardBtn');
  await game.tap('GetBtn');
  await game.see('NoDtTip');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 60);
});

test('a drag turns the carousel, and a pet that cannot awaken leads nowhere', async () => {
  const game = await openCodex();
  await game.drag('carousel', -150, -60);
  await game.gone('nd_0');
  await game.tap('nd_1/infoBtn');
  await game.tap('actBtn');
  await game.tap('getPointBtn');
  await game.see({ text: '彩色1转1级二变神兽才能觉醒' });
});
