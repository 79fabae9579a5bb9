/*
 * Plays the beast page headless, by taps, and checks the outcome in the role's attributes, the bag
 * and BeastM. The first test takes one beast from unlocking through equipping, strengthening and
 * star-ups, and its steps build on each other. The second starts from the awake state and looks at
 * a locked beast and at one skill.
 */
import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, countOf } from '#sandbox/services';
import { BEAST_ITEM, pieceId, soulId } from '#table/savageBeast';
import { playHeadless } from '#tests/support/headless';
import { BeastM } from './BeastM';

test('a beast is unlocked, dressed, raised in every way and taken along', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const beast = () => BeastM.I.gInfo(1);
  // FightValue is compared once, after the last tap, so the steps in between need not raise it.
  const tapAll = async (...targets: Parameters<typeof game.tap>[0][]) => {
    const before = role.FightValue;
    for (const target of targets) await game.tap(target);
    expect(role.FightValue, targets.join()).toBeGreaterThan(before);
  };
  await game.until('the badge', () => RDM.I.isRed(RId.Role_Beast));
  await game.tap({ text: '角色' });
  await game.tap({ text: '凶兽' });
  await tapAll('bActive');
  expect(countOf(game.player, soulId(1))).toBe(0);
  await tapAll('pieces/slot1');
  // Only one piece is worn so far, so takeLook answers with the toast instead of a request.
  await game.tap('bWear');
  await game.see({ text: '穿戴5件装备激活凶兽才可幻化' });
  await tapAll('bOKEquip');
  await game.see('BestGt');
  await game.gone('BestGt');
  // What is left in the bag is no better.
  expect(BeastM.I.rEquip(1)).toBe(false);

  await tapAll('bOKImprove');
  expect(beast()?.BeastEquips.map(({ Level }) => Level)).toEqual([1, 1, 1, 1, 1]);
  // Five pieces took 2 each for their first level: 999 - 10 leaves 989.
  expect(countOf(game.player, BEAST_ITEM.blood)).toBe(999 - 5 * 2);
  await tapAll('btnSX');
  await game.tap('bWear');
  await game.see('nWeared');
  expect(role.Show_Beast1).toBe(1);

  // The second part has exactly three pieces, the worn one among them: they go in by themselves, and it stays worn.
  await tapAll('bStar', 'parts/1', 'triad/combine');
  await game.see('UpStaS');
  expect(BeastM.I.gPartEquiped(1, 2)).toMatchObject({ Star: 2, Level: 1 });
  expect(countOf(game.player, pieceId(1, 2))).toBe(0);
});

test('a skill adds what the page shows, and a beast beyond the role says when it opens', async () => {
  const game = await playHeadless({ veteran: 1, beast: 'awake' });
  await game.tap({ text: '角色' });
  await game.tap({ text: '凶兽' });
  await game.tap('bDown');
  await game.tap('beast5');
  await game.see({ text: '角色达到4转0重后解锁' });
  await game.tap('Beast/bUp');
  await game.tap('beast1');
  const worth = attrs(game.player).Atk;
  const shown = BeastM.I.getEqpAttr()?.fightValue ?? 0;
  const fv = BeastM.I.gInfo(1)?.Fv ?? 0;
  await game.tap('skill4');
  await game.tap({ text: '升级' });
  await game.see({ text: '裂空  Lv.1/10' });
  expect(attrs(game.player).Atk).toBeGreaterThan(worth);
  // The gain in the beast's stored Fv has to equal the gain in getEqpAttr's fight value, which
  // feeds the attributes on the page.
  expect((BeastM.I.gInfo(1)?.Fv ?? 0) - fv).toBe((BeastM.I.getEqpAttr()?.fightValue ?? 0) - shown);
});
