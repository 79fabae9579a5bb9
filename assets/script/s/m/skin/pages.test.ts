import { expect, test } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { BagM } from '#s/m/bag/BagM';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ownedSkin } from '#sandbox/features/growth/ownedSkins';
import { attrs, countOf, grant, pay } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SkinFn } from './ids';
import { SKINTYPE, SPIRIT_PILL } from './kinds';
import { SkinM } from './SkinM';

const BAMBOO = 1011;

async function enter(button: string, query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_MainRole');
  await game.tap(button);
  return game;
}

test('a fashion skin is activated, starred, worn, infused and refined up to its cap', async () => {
  const game = await enter('bSZ');
  await game.until('the badge', () => RDM.I.isRed(RId.Skin_YR));
  await game.tap({ text: '典藏' });
  await game.see({ text: '暂无典藏皮肤' });
  await game.tap({ text: '经典' });
  await game.tap({ text: '竹影听风', within: 'strip' });
  // Hidden, it is in no list between the change of the bag and its record.
  Object.assign(SkinM.I.gSkinCfg(BAMBOO) ?? {}, { IsShow: 0 });
  const { id: IId, num } = SkinM.I.gUItem(BAMBOO);
  pay(game.player, { IId, N: num - 1 });
  await game.tap('BT_SX');
  await game.see({ text: '点击任意区域关闭(2s)' });
  await game.gone('SknGet');
  grant(game.player, { IId, N: 1 });

  await game.tap('BT_SX');
  await game.tap('Bt_SX');
  expect(ownedSkin(game.player, BAMBOO)?.L).toBe(2);
  await game.see({ text: '2星', within: 'SkUpSt' });
  await game.tap('btn_close');
  await game.tap('BT_HH');
  expect(attrs(game.player).Show_Role_Skin).toBe(BAMBOO);
  await game.see({ text: '脱下' });

  await game.tap('BT_ZL');
  await game.tap('pour');
  expect(attrs(game.player).SkinReikiLev).toBe(1);
  await game.tap('btn_close');
  await game.tap('BT_LS');
  const pills = countOf(game.player, SPIRIT_PILL);
  await game.tap('BtnOneKey');
  expect(game.player.received(ProtoId.C2SSkinSpiritUp_ID)).toMatchObject([{ ItemId: SPIRIT_PILL, ItemNum: pills }]);
  expect(countOf(game.player, SPIRIT_PILL)).toBe(pills - 5);
  await game.tap('btn_close');
  await game.tap('Skin/btn_help');
  await game.see({ text: '时装加成总属性' });
  await game.tap('btn_close');
  await game.tap({ text: '沧海踏浪', within: 'strip' });
  await game.tap('Skin/cells/skill');
  await game.see('FSkTip');
});

test.each([
  [1, SKINTYPE.SZT],
  [3, SKINTYPE.YYT],
])('the fashion suit of tab %i gains its three bonuses and dresses all four looks', async (tab, kind) => {
  const game = await enter('bSZ', { dressed: 1 });
  Link.I.To(SkinFn.fashion, tab);
  const [{ id, require }] = SkinM.I.gGList(kind);
  await game.until('the badge', () => RDM.I.isRed(RId.Skin_SZTZ_Base + id));
  for (const parts of [2, 3, 4]) await game.tap(`bonus${parts}/acted`);
  await game.until('the badge to go', () => !RDM.I.isRed(RId.Skin_SZTZ_Base + id));
  await game.tap('BT_HH');
  const { Show_Role_Skin, Show_God_Skin, Show_Wing_Skin, Show_Horse_Skin } = attrs(game.player);
  expect([Show_Role_Skin, Show_God_Skin, Show_Wing_Skin, Show_Horse_Skin]).toEqual(require);
  await game.see('BT_TX');
});

test('a suit that the opener asks for wins over one with a badge, and the buttons act on it', async () => {
  const game = await playHeadless({ veteran: 1, dressed: 1 });
  const asked = SkinM.I.gGList(SKINTYPE.SZT)[2];
  Link.I.To(SkinFn.fashion, 1, asked.id);
  await game.see({ text: asked.name, within: 'SkName' });
  await game.tap('part0');
  await game.see({ text: '套装激活' });
});

test('an HD suit is activated by using its item, its own badge is put out, and it is worn', async () => {
  const game = await playHeadless({ level: 20 });
  const [first, suit] = SkinM.I.gGList(SKINTYPE.HD);
  const item = Config.I.Cfg_Skin_Data[suit.require[0]]?.UnlockItem ?? 0;
  grant(game.player, `${item}:1`);
  await game.until('the item', () => BagM.I.getNumByIId(item) > 0);
  await game.tap('btn_pkg');
  await game.tap({ text: '道具' });
  await game.tap(`item${item}`);
  await game.tap({ text: '使用', within: 'InfItm' });
  await game.until('the badge', () => RDM.I.isRed(RId.Skin_HDTZ_Base + suit.id));
  // It is the one shown, and so counts as seen once the player goes on to another.
  await game.tap(`strip/skin${first.id}`);
  expect(RDM.I.isRed(RId.Skin_HDTZ_Base + suit.id)).toBe(false);
  await game.tap(`strip/skin${suit.id}`);
  await game.tap('BT_HH');
  expect(attrs(game.player).Show_Role_Skin_Suit).toBe(suit.id);
});

test.each([
  ['仙装', SKINTYPE.XZ],
  ['荣耀', SKINTYPE.RYXZ],
])('an outfit of %s is put together, raised, worn and taken off', async (tab, kind) => {
  const game = await enter('Bt_XZhuan');
  if (kind === SKINTYPE.RYXZ) await game.tap({ text: tab });
  const [{ id, name }] = SkinM.I.gGList(kind);
  for (const part of [0, 1, 2, 3]) {
    await game.tap(`part${part}`);
    await game.see({ text: '仙装激活' });
    await game.tap('Bt_SX');
    await game.see({ text: '升 星', within: 'SkUpSt' });
    await game.tap('btn_close');
  }
  await game.see({ text: `已集齐套装【${name}】` });
  await game.tap('part0');
  await game.see({ text: '仙装升星' });
  await game.tap('btn_close');
  await game.tap('bonus2/acted');
  await game.tapHurriedly('bonus4/acted', 3, 0.3);
  expect(SkinM.I.gGInfo(id)?.lvStar).toBe(0);
  await game.tap('SX_BT');
  await game.see({ text: `${name} 1阶` });
  await game.tap('BT_HH');
  expect(attrs(game.player).Show_Role_Skin_Suit).toBe(id);
  await game.tap('BT_TX');
  expect(attrs(game.player).Show_Role_Skin_Suit).toBe(0);
});

test.each([
  ['GhostSkin', ZORVAN_SKINS[1]],
  ['GhtWepSkin', ZORVAN_WEAPONS[2]],
])('the item of a companion leads to its skins: %s', async (window, type) => {
  const game = await playHeadless({ veteran: 1 });
  const { Name = '', UnlockItem } =
    rowsOf(Config.I.Cfg_Skin_Data).find((row) => row.Type === type && row.UnlockItem) ?? {};
  grant(game.player, `${UnlockItem}:1`);
  await game.tap('btn_pkg');
  await game.tap('btnItm');
  await game.type('eSrch', Name);
  await game.tap('bSrch');
  await game.tap(`item${UnlockItem}`);
  await game.tap('btn_use');
  await game.see({ text: Name, within: window });
});
