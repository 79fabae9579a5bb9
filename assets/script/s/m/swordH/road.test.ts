import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { NetMgr } from '#m/net/NetMgr';
import { FuncType } from '#s/m/grade/FuncType';
import { idlePercent } from '#sandbox/features/swordSoul/souls';
import { attrs, countOf, grant } from '#sandbox/services';
import { IDLE_GAIN, SWORD_ITEM, soulId } from '#table/swordSoul';
import { FIELD, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SwordM } from './SwordM';
import { SwdHSl } from './v/SwdHSl';

async function openSouls(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_MainRole');
  await game.tap('Bt_QinXin');
  await game.see('SwordH');
  return game;
}

const nameIn = (cell: number) => SwordM.I.soulIn(cell)?.cfg_Item.Name;

test('souls are inlaid, raised, replaced and taken off; the report is the gain in fight value', async () => {
  const game = await openSouls();
  const before = attrs(game.player).FightValue;
  expect(game.shows('btn_lvup')).toBe(false);
  await game.tap('slot8');
  await game.see({ text: '通关剑魂塔第150关解锁镶嵌位8' });
  await game.tap('slot1');
  await game.tap('soul1/equip');
  await game.tap('slot7');
  await game.tap('soul1/equip');
  await game.tap('btn_lvup');
  await game.see({ text: '纯钧 Lv.2' });
  await game.tap('btn_changed');
  await game.tap('soul0/equip');
  expect(nameIn(7)).toBe('轩辕');
  expect(SwordM.I.serverSwordSoulFV).toBe(attrs(game.player).FightValue - before);
  await game.tap('btn_changed');
  await game.tap('unequip');
  await game.see('soul0/equip');
  await game.tap('btn_close');
  expect(nameIn(7)).toBeUndefined();
  await game.tap('btn_zl');
  await game.see({ text: '核心剑魂' });
  await game.tap('btn_close');
  await game.tap('SwordH/ZhanLiNode/btn_help');
  await game.see({ text: '属性加成' });
});

test.each([
  [0, '合成', '剑魂塔通关30层后开启合成'],
  [30, '图录', '剑魂塔通关100层后开启图录'],
])('at floor %i the tab %s is refused', async (swordFloor, text, reason) => {
  const game = await openSouls({ swordFloor });
  await game.tap({ text });
  await game.see({ text: reason });
  expect(SwordM.I.hasFloorFor(FuncType.SwdHHC)).toBe(swordFloor === 30);
});

test('resolving asks about rare souls, and saved qualities act on new souls only', async () => {
  const game = await openSouls();
  await game.tap('btn_fj');
  await game.tap('quality5');
  await game.tap({ text: '确定' });
  await game.tap('btn_resolve');
  await game.see({ text: '分解成功' });
  expect(countOf(game.player, SWORD_ITEM.essence)).toBe(5000 + 400 + 3 * 125);
  await game.tap('quality3');
  await game.tap('Tog1');
  await game.tap('btn_close');
  await game.pass(1);
  grant(game.player, `${soulId('锐金')}:1`);
  await game.tap('slot1');
  await game.tap('soul0/equip');
  expect(SwordM.I.getAutoResolve()).toBe(true);
  expect(countOf(game.player, soulId('锐金'))).toBe(10);

  // What has been paid for is no loot.
  const [{ GoodsID }] = Config.I.Cfg_ShopCity_ByItem[soulId('锐金')]!;
  NetMgr.I.sendMessage(ProtoId.C2SShopBuy_ID, { GoodsId: GoodsID, Num: 1 });
  await game.pass(1);
  expect(countOf(game.player, soulId('锐金'))).toBe(11);
});

test('synthesis takes distinct souls, spare ones first, and gives the level foretold', async () => {
  const game = await openSouls({ swords: 1 });
  await game.tap({ text: '合成' });
  await game.tap('BtnComb');
  expect([soulId('锐金'), soulId('破军')].map((id) => countOf(game.player, id))).toEqual([8, 3]);
  await game.tap('root5');
  await game.tap(`leaf${soulId('不灭')}`);
  await game.tap('BtnComb');
  expect(nameIn(2)).toBe('沧海');
  const level = SwordM.I.getSyncLev(soulId('不灭'));
  await game.see({ text: `不灭 Lv.${level}` });
  await game.tap('BtnComb');
  expect([nameIn(2), nameIn(3)]).toEqual([undefined, undefined]);
  const made = SwordM.I.getUnEquipSouls().filter(({ cfg_Item }) => cfg_Item.Name === '不灭');
  expect(made.map(({ itemData }) => itemData.Lev)).toEqual([1, level]);
  expect(level).toBeGreaterThan(10);
});

test('the catalogue rises by stars and a grade, raises the master, and gives a step back', async () => {
  const game = await openSouls();
  const id = soulId('锐金');
  await game.tap({ text: '图录' });
  await game.drag(`kind${soulId('破军')}`, 0, -300);
  await game.pass(2);
  await game.tap(`kind${id}`);
  for (let step = 0; step < 6; step++) await game.tap('BtnUp');
  await game.see({ text: '升阶成功' });
  await game.tap('BtnMaster');
  await game.tap('btnLevelUp');
  await game.tap('btn_close');
  expect([SwordM.I.getTlStrengthLv(), countOf(game.player, id)]).toEqual([1, 3]);
  await game.tap('LabelChai');
  await game.see('SwrdCJ');
  await game.tap('confirm');
  expect([SwordM.I.getTlLevelId(id), countOf(game.player, id)]).toEqual([5, 5]);
  await game.tap(`kind${soulId('经验')}`);
  await game.see({ text: '2.10%' });
});

test('formations unlock by a level and by an item, are cultivated and break through', async () => {
  const game = await openSouls();
  await game.tap({ text: '剑阵' });
  for (const id of [4, 1]) {
    await game.tap(`zhen${id}`);
    await game.tap('BtnGo');
    await game.see('DSnGet');
    await game.pass(6);
  }
  for (let step = 0; step < 6; step++) await game.tap('BtnGo');
  expect([SWORD_ITEM.chart, SWORD_ITEM.intent, SWORD_ITEM.seal].map((id) => countOf(game.player, id))).toEqual([
    0, 470, 46,
  ]);
  await game.visit({ veteran: 1 });
  await game.inGame();
  expect(SwordM.I.jz.getJZGradeLevelById(1)).toBe('4_2_1');
  await game.tap('btn_MainRole');
  await game.tap('Bt_QinXin');
  await game.tap({ text: '剑阵' });
  await game.tap('SpriteSkill');
  await game.see({ text: '三才剑阵的升阶属性提升20%' });
});

test('an inlaid idle-gain soul raises the gain and heads the attributes; the link leads to the tower', async () => {
  const game = await openSouls();
  grant(game.player, `${soulId('经验')}:1`);
  await game.tap('slot1');
  const at = SwordM.I.getAllSortSouls(undefined, 0).findIndex(({ cfg_Item }) => cfg_Item.Name === '经验');
  game.find('SwdHSl')?.getComponent(SwdHSl)?.m_scroll.scrollTo(at, 0);
  await game.tap(`soul${at}/equip`);
  expect(idlePercent(game.player, IDLE_GAIN.experience)).toBe(2);
  await game.tap('SwordH/ZhanLiNode/btn_help');
  await game.see({ text: '挂机经验+2%' });
  await game.tap('SwAddP/bClose');
  await game.tap('LabelGo');
  await game.gone('SwordH');
  await game.see({ text: '剑魂塔' });
});

test('an empty choice leads to the tower that gives souls', async () => {
  const game = await playHeadless({ ...FIELD, level: 80 });
  await game.tap('btn_MainRole');
  await game.tap('Bt_QinXin');
  await game.tap('slot1');
  await game.tap({ text: '剑魂塔', within: 'SwdHSl' });
  await game.gone('SwdHSl');
  await game.see({ text: '剑魂塔' });
});

test('a row of the resolve window shows its attributes, and a tap selects or spares it', async () => {
  const game = await openSouls();
  await game.tap('btn_fj');
  const crystals = SwordM.I.getBagJingShi().length;
  await game.tap('item0');
  const row = game.texts(`SwrdFJ/item${crystals}`).join();
  expect(row).toMatch(/Lv\.1.*\+\d+/s);
  const held = SwordM.I.getUnEquipSouls().length;
  await game.tap(`item${crystals}`);
  await game.tap('btn_resolve');
  expect([SwordM.I.getUnEquipSouls().length, SwordM.I.getBagJingShi().length]).toEqual([held - 1, 1]);
});
