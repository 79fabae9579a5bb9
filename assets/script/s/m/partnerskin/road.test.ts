/*
 * Walks the skin pages as a player would, from a link through activation, star-ups and wearing to
 * the extension and back. Results are read from the screen, from the client's managers and from
 * the sandbox's own records, so a step that changes only one side is caught. Skins are mostly
 * picked by type from the configuration, not by a fixed id. Short passes of time let the client
 * take in what the sandbox tells it.
 */
import { expect, test } from 'vitest';
import { CfgPse } from '#m/cfg/CfgPse';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { HeroN } from '#s/m/hero/HeroN';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import { SkinFn } from '#s/m/skin/ids';
import { SkinM } from '#s/m/skin/SkinM';
import { ownedSkin, tellSkins } from '#sandbox/features/growth/ownedSkins';
import { giveHero } from '#sandbox/features/hero/heroes';
import { attrs, grant } from '#sandbox/services';
import { SKIN_ITEM } from '#table/skin';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

/** The skin has the id of the figure in whose shape it is. */
const DEER = 3001;
/**
 * The figure ridden while the skin 3001 is worn; without it the role rides figure 3001 itself.
 */
const GREEN_DEER = 3021;

test('a mount skin stays chosen while the bag changes, and is activated, starred, worn and taken off', async () => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(FuncType.Horse, FuncType.HorseSkin);
  await game.tap({ text: '经典' });
  await game.tap({ text: '碧玉灵鹿', within: 'strip' });
  await game.tap('btn_active');
  await game.tap('DSnGet/back');
  expect(GradeM.I.FuncSkinExValue()).toBeGreaterThan(0);
  // The bag changes while the skin is selected; the star-up after it must still reach this skin
  // and not the first in the list.
  grant(game.player, `${SKIN_ITEM.suitStone}:1`);
  await game.tap('btn_up');
  expect(ownedSkin(game.player, DEER)?.L).toBe(2);
  await game.see({ text: '28/1' });
  await game.tap('btnHua');
  expect(attrs(game.player).Show_Horse_Skin).toBe(DEER);
  expect(CfgPse.I.getRoleSkinResID().horseResID).toBe(GREEN_DEER);
  await game.tap('btnNoH');
  // The role goes on riding, on the mount of the grade reached.
  expect(CfgPse.I.getRoleSkinResID().horseResID).toBe(DEER);
  await game.tap('SkinPage/cells/skill');
  await game.see({ text: '皮肤达到5星' });
});

test.each([
  [FuncType.FairyCx, 0],
  [FuncType.YanJa, 0],
  [FuncType.HeroSknExt, 1],
])('a skin of type %i rises until its extension holds it, which is raised on its own page', async (type, owner) => {
  const game = await playHeadless({ veteran: 1, merged: 1, mecha: 1 });
  giveHero(game.player, 1);
  // The client has to know of the hero, or `limitButtonUp` would refuse the activation of his
  // skin.
  HeroN.I.cHeroList();
  await game.pass(0.2);
  const [{ id }] = SkinM.I.gGoldSkinLiByType(type);
  const name = EXTENSION_KINDS[type]?.name;
  Link.I.To(SkinFn.partnerSkins, type, id, owner);
  await game.tap('btn_active');
  await game.tap('back');
  // The numbers are the stars reached: activation gives the first, so two taps bring 2 and 3. The
  // later loops count on in the same way.
  for (const _ of [2, 3]) await game.tap('btn_up');
  await game.tap({ text: `激活${name}` });
  await game.tap('SkinExtGet/back');
  for (const _ of [4, 5, 6]) await game.tap('btn_up');
  await game.tap({ text: `提升${name}` });
  // Following the link to the extension closes the skin window.
  await game.gone('PartnerSkinWin');

  for (const _ of [1, 2]) await game.tap('goBtn');
  expect(RoleM.I.gUserSkinExtD(id, type)?.Level).toBe(2);
  // At 6 stars the extension stops at level 2, and the page names the 9 stars that the next level
  // needs.
  await game.see({ text: `将当前皮肤升至9星方可继续${name}` });
  await game.tap({ text: '前往升星' });
  for (const _ of [7, 8, 9]) await game.tap('btn_up');
  // Back leads to the extension's page, because the player came from there; the next tap relies on
  // it.
  await game.tap('btn_back');
  await game.tap('goBtn');
  expect(RoleM.I.gUserSkinExtD(id, type)?.Level).toBe(3);
});

test('a refused gold change stays locked, and shows no popup', async () => {
  const game = await playHeadless({ veteran: 1 });
  const [{ id }] = SkinM.I.gGoldSkinLiByType(FuncType.Warrior);
  const choose = () => Link.I.To(SkinFn.gradeSkins, FuncType.Warrior, id);
  choose();
  await game.tap('btn_active');
  await game.tap('back');
  for (const _ of [2, 3]) {
    choose();
    await game.tap('btn_up');
  }
  choose();
  // Lowers the stars in the sandbox alone. The client still counts 3 and offers the change, so the
  // refusal has to come from the other side.
  Object.assign(ownedSkin(game.player, id) ?? {}, { L: 1 });
  await game.tap({ text: '激活星变' });
  await game.see({ text: '外观星级不足' });
  expect([game.shows('SkinExtGet'), game.shows({ text: '激活星变' })]).toEqual([false, true]);
});

test('a full grade is announced, and the top leaves nothing to tap', async () => {
  const game = await playHeadless({ veteran: 1, dressed: 1, mecha: 1 });
  const [{ id }] = SkinM.I.gGoldSkinLiByType(FuncType.YanJa);
  // If the skin is not owned yet, a record for it is made up; `tellSkins` then brings the 24 stars
  // to the client.
  const owned = Object.assign(ownedSkin(game.player, id) ?? { Id: id, W: 0 }, { L: 24 });
  tellSkins(game.player, [owned]);
  await game.pass(0.2);
  Link.I.To(SkinFn.mechaArmour, id);
  // `entries` gives the index as `grade`: two taps fill grade 1 and four more fill grade 2.
  for (const [grade, steps] of [2, 4].entries()) {
    for (let step = 0; step < steps; step++) await game.tap('goBtn');
    await game.see({ text: `铸甲第${grade + 1}阶已圆满` });
    await game.tap('SkinExtGet/back');
  }
  await game.see({ text: '已满级' });
  expect([game.shows('goBtn'), game.shows('unLockBtn')]).toEqual([false, false]);

  Link.I.To(SkinFn.partnerSkins, FuncType.YanJa, id);
  await game.tap('btn_up');
  await game.see({ text: '已满星' });
});

test("a dragon's skin, which has no extension, rises to the cap and is worn", async () => {
  const game = await playHeadless({ veteran: 1 });
  const [{ id }] = GradeM.I.gSkinList(FuncType.DrgTrain);
  Link.I.To(SkinFn.partnerSkins, FuncType.DrgTrain, id);
  await game.tap('btn_active');
  await game.tap('DSnGet/back');
  // Starts at 1 because activation gave the first star: a cap of 5 would take 4 taps.
  for (let star = 1; star < GradeM.I.gMaxStr(); star++) await game.tap('btn_up');
  await game.see({ text: '已满星' });
  await game.tap('btnHua');
  expect(attrs(game.player).Show_SL_Skin).toBe(id);
});

test("a hero's skin waits for the hero", async () => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(SkinFn.partnerSkins, FuncType.HeroSknExt, 0, 1);
  await game.tap('btn_active');
  // The refusal happens in the client, before a message is sent.
  expect(game.player.received(ProtoId.C2SUnlockSkin_ID)).toEqual([]);
});
