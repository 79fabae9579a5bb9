import { expect, test } from 'vitest';
import { RoleN } from '#s/m/role/RoleN';
import { SkinM } from '#s/m/skin/SkinM';
import { attrs, countOf, pay } from '#sandbox/services';
import { FURNACE_FIRE, godPill, pill } from '#table/drug';
import { playHeadless } from '#tests/support/headless';
import { DrugM } from './DrugM';

test('pills are eaten up to their limit, and a god pill until its grade can rise', async () => {
  const game = await playHeadless({ veteran: 1 });
  // A star of a role skin raises every pill's limit by one.
  RoleN.I.Send_UnlockSkin(SkinM.I.gList()[0].id);
  await game.tap('btn_MainRole');
  await game.tap('Bt_DYao');
  const power = attrs(game.player).FightValue;
  await game.tap('btnOne');
  await game.see({ text: '13/61' });
  await game.tap('btnAll');
  await game.see({ text: '61/61' });
  expect([countOf(game.player, pill(1, 1)), countOf(game.player, pill(1, 3))]).toEqual([11, 0]);
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);

  await game.tap({ text: '神丹' });
  await game.tap('Sprite2');
  await game.see({ text: '暂未激活' });
  for (const _ of [1, 2, 3, 4, 5]) await game.tap('btnUse');
  // Just what the grade costs.
  pay(game.player, { IId: FURNACE_FIRE, N: countOf(game.player, FURNACE_FIRE) - 2 });
  await game.until('the badge', () => DrugM.I.isGodReady(2));
  await game.tap('btnUp');
  await game.see({ text: '神丹攻击增加10%' });
  expect(DrugM.I.godRecord(2)).toMatchObject({ Grade: 1, Exp: 0, Sum: 5 });
  expect([countOf(game.player, godPill(2)), countOf(game.player, FURNACE_FIRE)]).toEqual([75, 0]);
});
