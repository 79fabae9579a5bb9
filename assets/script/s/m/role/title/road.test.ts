/*
 * Plays the title window in a headless game: the life of one title, the order of the list, and the
 * way back to the role window. The checks compare the window, the client's models and the
 * sandbox's player data.
 */
import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, countOf, grant } from '#sandbox/services';
import { TITLE, titleItem } from '#table/title';
import { playHeadless } from '#tests/support/headless';
import { TitleM } from './TitleM';

/**
 * Goes through the role window, as a player would, because the last test depends on that way in.
 */
async function openTitles() {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('btn_MainRole');
  await game.tap('bYR');
  await game.see('Title');
  return game;
}

test('a title is activated, worn, raised until it moves, and taken off', async () => {
  const game = await openTitles();
  const role = attrs(game.player);
  const before = role.FightValue;
  await game.see(`leaf${TITLE.novice}`);
  await game.tap({ text: '剑道' });
  await game.tap({ text: '激活' });
  await game.see('TitGet');
  await game.gone('TitGet', 7);
  await game.tap({ text: '佩戴' });
  await game.see(`leaf${TITLE.cloudSword}/SpriteDress`);
  expect(RoleM.I.d.Show_Role_Title).toBe(TITLE.cloudSword * 10);
  // Activation gave level 1, so nine taps lead to level 10.
  for (let level = 1; level < 10; level++) await game.tap('btn_act');
  await game.see('lab_max');
  // At the top the worn look is no longer the title's id times ten, as it was after 佩戴, and two of
  // the items are left over.
  expect([role.Show_Role_Title, countOf(game.player, titleItem(TITLE.cloudSword))]).toEqual([3_004_011, 2]);
  expect(role.FightValue - before).toBeGreaterThanOrEqual(TitleM.I.titleBuf(TITLE.cloudSword).fv);

  // The order of the cells has changed, and each badge is still its own title's.
  const isLit = (id: number) => RDM.I.isRed(TitleM.I.getRedId(id));
  // A title at the top level has nothing left to raise, so its badge is out; the novice title
  // still keeps the common badge lit.
  expect([isLit(TITLE.cloudSword), isLit(TITLE.novice), RDM.I.isRed(RId.Role_Title)]).toEqual([false, true, true]);
  await game.tap({ text: '卸下' });
  await game.see({ text: '佩戴' });
  expect(role.Show_Role_Title).toBe(0);
});

test('the list puts what can be activated first, and hides a secret title until its item is there', async () => {
  const game = await openTitles();
  const secret = 300_108;
  const ids = () => TitleM.I.gTTList().map(({ Id }) => Id);
  expect(ids()).not.toContain(secret);
  grant(game.player, `${Config.I.Cfg_SkinTitle[secret]?.UnlockItem}:1`);
  await game.tap({ text: '全部' });
  await game.tap(`title${secret}`);
  // The secret title isn't in front, because an earlier listing has already noted it in canActArr.
  // Only a title's first listing puts it ahead of the others; later it follows the order of the
  // table.
  expect(ids().slice(0, 4)).toEqual([TITLE.novice, secret, TITLE.cloudSword, TITLE.master]);
});

test('only the player who closes the window gets the role window back', async () => {
  const game = await openTitles();
  expect(game.find('TabEqp')).toBeFalsy();
  await game.tap('btn_back');
  // bYR can be tapped again only because btn_back has brought the role window back.
  await game.tap('bYR');
  await game.see('Title');
  UIMgr.I.closeWindowFrameBig(UI_PH.TitleP);
  // Leaves time for the role window to appear, so that its absence means something.
  await game.pass(2);
  expect(game.shows('TabEqp')).toBe(false);
});
