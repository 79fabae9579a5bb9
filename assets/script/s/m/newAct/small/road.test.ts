import { expect, test } from 'vitest';
import { String2Item } from '#m/uts/itemTexts';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { WEEK_PRIZES } from '#table/welfare';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('the sign-in activity pays a day, and the timed shop sells out and refreshes', async () => {
  const game = await playHeadless({ veteran: 1, day: 400 });
  const [jade, ingots] = [ITEM.jade, ITEM.ingot].map((id) => countOf(game.player, id));
  await game.tap({ text: '天天有礼' });
  await game.tap({ text: '福缘有礼' });
  await game.tap('FYYL/get');
  await game.see('FYYL/taken');
  expect(game.shows('FYYL/get')).toBe(false);
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 10);
  await game.tap('btn_back');
  await game.tap({ text: '仙缘盛典' });
  await game.drag({ text: '仙缘兑换' }, -300, 0);
  await game.tap({ text: '年货集市' });
  await game.tap('PFLB/buy');
  await game.pass(1);
  await game.tap('PFLB/buy');
  await game.see('PFLB/soldOut');
  await game.pass(1);
  await game.tap('PFLB/refresh');
  await game.gone('PFLB/soldOut');
  expect(countOf(game.player, ITEM.jade)).toBe(jade);
  expect(countOf(game.player, ITEM.ingot)).toBeLessThan(ingots);
});

test('what the dice find waits until it is taken, and no throw goes out during a walk', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '仙境探秘' });
  await game.tap({ text: '遗迹探宝' });
  await game.tap('FndTre/five');
  await game.tap('FndTre/once');
  expect(game.player.received(ProtoId.C2SActYiJiTanBaoDice_ID)).toHaveLength(1);
  const worth = () => WEEK_PRIZES.reduce((sum, prize) => sum + countOf(game.player, String2Item(prize).id), 0);
  const before = worth();
  await game.tap('takeAll');
  await game.gone('takeAll');
  expect(worth()).toBeGreaterThan(before);
});
