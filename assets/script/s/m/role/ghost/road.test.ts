import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { BagM } from '#s/m/bag/BagM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, countOf, grant } from '#sandbox/services';
import { GHOST_ITEM, ghostPiece, ghostPill, ghostSkin, ghostWeaponSkin } from '#table/ghost';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { GhostM, starOf } from './GhostM';

async function openCompanion(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_MainRole');
  await game.tap({ text: 'Zorvan' });
  await game.see('Ghost');
  return game;
}

const first = () => GhostM.I.currZVNData(0);

test('a companion is activated, dressed, sent to battle and raised until the second can be activated', async () => {
  const game = await openCompanion();
  const before = attrs(game.player).FightValue;
  await game.tap('pill');
  await game.see({ text: 'Zorvan激活后方可吞噬灵丹' });
  await game.tap('btnActive');
  await game.tap('item3');
  await game.tap('batStatus');
  await game.see({ text: '穿戴齐所有装备方可出战' });
  await game.tap('oneKey');
  await game.see({ text: '已出战' });
  await game.tap({ text: '木灵·青阳' });
  await game.tap('btnActive');
  expect(game.player.received(ProtoId.C2SZVUnlock_ID)).toHaveLength(1);

  await game.tap({ text: '金灵·白藏', within: 'heads' });
  await game.tap('entries/level');
  await game.tap('nodeUp');
  await game.see({ text: '10/30' });
  for (let level = 0; level < 5; level++) await game.tap('nodeOneKeyUp');
  await game.see({ text: 'Lv.5', within: 'nodeLV' });
  expect(countOf(game.player, GHOST_ITEM.essence)).toBe(999 - 25);
  await game.tap('btn_back');
  await game.tap('pill');
  await game.tap({ text: '吞噬' });
  await game.until('the pills', () => first().LingDan.DrugLevel === 25);
  expect(countOf(game.player, ghostPill(1))).toBe(35);
  await game.visit({ veteran: 1 });
  await game.tap('btn_MainRole');
  await game.tap({ text: 'Zorvan' });
  await game.tap({ text: '木灵·青阳' });
  await game.tap('btnActive');
  await game.see('oneKey');
  const shown = GhostM.I.getAllFightValue(0)[1] + GhostM.I.getAllFightValue(1)[1];
  // The veteran's buffs add a few percent.
  expect((attrs(game.player).FightValue - before) / shown).toBeCloseTo(1.04, 1);
});

test('a worn piece rises in its slot, and composing moves on to what can be made', async () => {
  const game = await openCompanion({ spirit: 1 });
  const wornStar = (part: number) => {
    const piece = GhostM.I.wornPiece(first().Equips.EquipData[part - 1]);
    return piece && starOf(piece);
  };
  await game.tap('entries/star');
  await game.tap('GhtSta/combine');
  await game.see({ text: '消耗3件2星白藏灵刃可以进阶为3星' });
  await game.pass(1);
  await game.tap('GhtSta/combine');
  await game.see({ text: '合成材料不足' });
  await game.tap('GhtSta/material2');
  await game.see('ItemSourcePanel');
  await game.tap('btn_close');
  expect([wornStar(1), countOf(game.player, ghostPiece(1, 1))]).toEqual([2, 3]);

  grant(game.player, `${ghostPiece(2, 10)}:3`);
  await game.tap({ text: '合成' });
  for (let made = 0; made < 4; made++) {
    await game.tap('GhtCpd/combine');
    await game.pass(1);
  }
  expect([wornStar(2), ...BagM.I.getItemDataByIId(ghostPiece(2, 10)).map(starOf)]).toEqual([2, 2]);
  expect(RDM.I.isRed(RId.Red_ZV_HCSX)).toBe(false);
});

test('a piece is valued by the stars of its own companion, whichever is shown', async () => {
  await playHeadless({ veteran: 1, spirit: 1 });
  const slot = first().Equips.EquipData[0];
  const [, plain] = GhostM.I.oneEqpFV(slot);
  Object.assign(GhostM.I.wornPiece(slot)?.itemData ?? {}, { Star: 2, Attr: [{ k: 2, v: 10 }] });
  GhostM.I.currIdx = 7;
  const extra = 10 * (Config.I.Cfg_Attr_Relation_Data[2]?.FightValue ?? 0);
  expect(GhostM.I.oneEqpFV(slot)).toEqual([2 * plain + extra, 2 * plain]);
});

test('skills and the weapon rise, and the weapon wears its skin', async () => {
  const game = await openCompanion({ spirit: 1 });
  await game.tap('skills/skill2');
  await game.tap('actNd');
  await game.tap('btnUp');
  expect([first().Skills[2].Level, countOf(game.player, GHOST_ITEM.book)]).toEqual([2, 995]);
  await game.visit({ veteran: 1 });
  await game.tap('btn_MainRole');
  await game.tap({ text: 'Zorvan' });
  await game.tap('entries/weapon');
  await game.tap('raise');
  await game.see({ text: '灵武3阶' });
  await game.tap('weaponSkin');
  await game.tap('btn_active');
  await game.tap('DSnGet');
  await game.tap('btnHua');
  expect(attrs(game.player).Show_LW1_Skin).toBe(ghostWeaponSkin(1));
  await game.until('the skill in its skin form', () => first().LWSkill[0].ZVSkillId === 9806);
});

test('the skin is worn and transformed, and lends its skill', async () => {
  const game = await openCompanion({ spirit: 1 });
  await game.tap('entries/transform');
  await game.tap({ text: '前往激活' });
  await game.tap('btn_active');
  await game.tap('DSnGet');
  await game.tap('btnHua');
  await game.tap('btn_up');
  await game.tap({ text: '激活化神' });
  await game.tap('SkinExtGet');
  await game.tap('btn_back');
  await game.tap('entries/transform');
  await game.tap('goBtn');
  await game.see({ text: '将当前皮肤升至4星方可继续化神' });
  expect([countOf(game.player, ghostSkin(1)), countOf(game.player, GHOST_ITEM.incense)]).toEqual([10, 995]);
  await game.tap('btn_back');
  await game.tap('BtnSkillRight');
  await game.see({ text: '融灵·金戈铁马', within: 'CSkTp1' });
});
