import { expect, test } from 'vitest';
import { CounterType } from '#s/m/task/TaskType';
import { attrs, count, countOf } from '#sandbox/services';
import { TITLE, titleItem } from '#table/title';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';
import { ProtoId } from '#types/proto';
import { MedalM } from './MedalM';

test('a task reads claimed only with the reply, and then brings its medal and unlocks the next', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const prize = titleItem(TITLE.novice);
  const power = role.FightValue;
  const held = countOf(game.player, prize);
  await tapEntry(game, 'btn_HdBook');
  await game.tap({ text: '勋章' });
  await game.tap({ text: '勋章任务' });
  game.player.faults.delayMs = 3000;
  await game.tap('medal1/BtnGain');
  await game.tap('medal1/BtnGain');
  expect([game.shows('medal1/state'), MedalM.I.owns(1), MedalM.I.isSecret(2)]).toEqual([false, false, true]);

  await game.see('medal1/state');
  expect(game.player.received(ProtoId.C2SGetTaskPrize_ID)).toHaveLength(1);
  await game.see('medal2/BtnGain');
  expect([countOf(game.player, prize) - held, role.FightValue > power]).toEqual([1, true]);
  await game.tap({ text: '荣誉勋章' });
  await game.see('medal1/BtnShow');
});

test('a star medal rises with its count, up to its last star', async () => {
  const game = await playHeadless({ veteran: 1 });
  expect(game.shows('ZhanLiUp'), "the star of the day's visit comes with the role").toBe(false);
  await tapEntry(game, 'btn_HdBook');
  await game.tap({ text: '勋章' });
  await game.tap({ text: '星级勋章' });
  await game.see({ text: '1/7', within: 'medal9' });
  const power = attrs(game.player).FightValue;
  count(game.player, CounterType.LoginDays, 70);
  await game.see('medal9/SpriteFull');
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
});
