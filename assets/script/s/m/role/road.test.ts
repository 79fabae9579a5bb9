/*
 * Plays the role window in a headless game, tapping nodes by name or text and comparing what is
 * shown with the player's data. One test covers wearing gear and the badge, the other the sheet,
 * the card and links.
 */
import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { wornGear } from '#sandbox/features/bag';
import { attrs, grant, setAttrs } from '#sandbox/services';
import { gearId } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { SkillFn } from '../skill/ids';

test('one key puts on the best that the level allows, and the badges go out', async () => {
  const game = await playHeadless();
  grant(game.player, `${gearId(0, 1, 1)}:1|${gearId(0, 7, 4)}:1`);
  // Taken before the tap, as the value to beat once the gear is on.
  const before = attrs(game.player).FightValue;
  await game.until('the badge', () => RDM.I.isRed(RId.Role));
  await game.tap('btn_MainRole');
  await game.tap('bEquip');
  await game.gone('bEquip');
  // The granted piece for slot 7 is among the best, while the granted one for slot 1 loses to a
  // better piece. Both lists are sorted below, so the order of wearing doesn't matter.
  const best = [gearId(0, 1, 3), gearId(0, 5, 4), gearId(0, 6, 1), gearId(0, 7, 4), gearId(0, 10, 1)];
  expect(
    wornGear(game.player)
      .map(({ IId }) => IId)
      .sort(),
  ).toEqual(best.sort());
  expect(attrs(game.player).FightValue).toBeGreaterThan(before);
  await game.see({ text: String(attrs(game.player).FightValue), within: 'TabEqp' });
  await game.until('the badge to go', () => !RDM.I.isRed(RId.Role));

  // The player is still below level 3, so the tab answers with its condition and the page stays
  // closed.
  await game.tap({ text: '技能' });
  await game.see({ text: '角色达到3级开启' });
  expect(game.shows('SkillP')).toBe(false);
});

test('the sheet and the card show the role, and a jump into the open window keeps its page of skills', async () => {
  const game = await playHeadless({ veteran: 1 });
  // The level packs three numbers: 2_030_100 is 2 rebirths, 3 breaks and level 100. Atk8 counts in
  // ten-thousandths, so 1250 shows as 12.5%, while MuAt2k is shown as it is.
  setAttrs(game.player, { Level: 2_030_100, Atk8: 1250, MuAt2k: 7 });
  await game.tap('btn_MainRole');
  await game.tap('sheet');
  await game.see({ text: '等级：100级 2转3重' });
  expect([game.texts('attr24'), game.texts('attr40')]).toEqual([
    ['最终增伤：', '12.5%'],
    ['木增伤：', '7'],
  ]);
  await game.tap('RoleSe/btn_close');
  await game.tap('foot/card');
  await game.see({ text: '2转3重100级', within: 'PrsInf' });
  await game.see({ text: '太虚仙宗', within: 'PrsInf' });
  await game.tap('PrsInf/btn_close');

  // The same link is followed twice. The first time the role window is already open and stays on
  // Skill; after going back, the link leads to Talent.
  Link.I.To(SkillFn.talents);
  await game.see('Skill');
  await game.tap('btn_back');
  Link.I.To(SkillFn.talents);
  await game.see('Talent');
});
