import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { BagM } from '#s/m/bag/BagM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, countOf, grant } from '#sandbox/services';
import { KING_ITEM, kingJade, kingPiece } from '#table/kingSuit';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { EQUIPMENT_PARTS } from '../ids';
import { KingBadge } from './ids';
import { WZTZM } from './WZTZM';

async function openSuits(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_MainRole');
  await game.tap('bKing');
  await game.see('WZSuit');
  return game;
}

test('a suit is worn and shown, its wing is activated, and rises as far as the life grid allows', async () => {
  const game = await openSuits();
  const before = attrs(game.player).FightValue;
  await game.tap('WZSuit/slot5');
  await game.see({ text: '(1/10)' });
  await game.tap('bOKEquip');
  await game.see({ text: '收集【星辰王装】二阶装备' });
  expect([WZTZM.I.gCollectLvNum(1), RDM.I.isRed(RId.KingSuit_Equip)]).toEqual([{ lv: 2, num: 1 }, false]);
  await game.tap('WZSuit/bWear');
  await game.see({ text: '当前法相幻化成功' });

  await game.tap({ text: '羽翼' });
  await game.tap('WZZY/bWear');
  await game.see({ text: '激活星辰之翼后方可幻化' });
  await game.tap('bIn');
  expect(Object.values(BagM.I.bagUnPlieItems).map((held) => held?.itemData.IId)).not.toContain(kingJade(1, 1));
  await game.tap('WZZY/bWear');
  for (let star = 0; star < 6; star++) await game.tap('bZhuLing');
  await game.see({ text: '星辰命格达到1阶方可注灵' });
  await game.tap({ text: '命格' });
  for (let position = 0; position < 8; position++) await game.tap('bLight');
  await game.tap({ text: '羽翼' });
  await game.tap('bZhuLing');
  expect(WZTZM.I.gInfo(1)).toMatchObject({ SuitLev: 1, LifeLev: 1, LifePos: 0, WingStar: 6 });
  expect([RoleM.I.d.Show_kingSuit, RoleM.I.d.Show_KingSuit_Wing]).toEqual([1, 1]);
  expect(countOf(game.player, KING_ITEM.lifeSand)).toBe(999 - 16);
  const model = WZTZM.I;
  const sets = [
    model.gEquipAttr(1),
    model.gSuitLvAttr(1),
    model.gCollectAttr(1),
    model.gLifeAttr(1),
    model.gWingAttr(1),
  ];
  const shown = sets.reduce((sum, { fightValue }) => sum + fightValue, 0);
  // The veteran's buffs add a few percent.
  expect((attrs(game.player).FightValue - before) / shown).toBeCloseTo(1.04, 1);
});

test('a locked suit tells what opens it, and is forged ahead', async () => {
  const game = await openSuits();
  await game.tap({ text: '骄阳王装' });
  await game.tap('bOKEquip');
  await game.see({ text: WZTZM.I.gLimit(3) });
  expect(WZTZM.I.gLimit(3)).toMatch(/^需达到飞升二阶.*开启$/);
  expect(game.player.received(ProtoId.C2SOneKeyKingEquipWear_ID)).toHaveLength(0);
  await game.tap({ text: '打造' });
  await game.tap({ text: '骄阳王装', within: 'WZDaZ' });
  await game.tap('WZDaZ/leaf301');
  await game.tap('combine');
  await game.see('UpStaS');

  const invites = () => RDM.I.isRed(KingBadge.King_Forge + 2);
  await game.until('more can be forged', invites);
  const best = EQUIPMENT_PARTS.map((part) => `${kingPiece(3, 3, part)}:1`);
  grant(game.player, best);
  await game.until('no piece is of use any more', () => !invites());
});

test.each([
  { tier: 2, part: 1, left: 1 },
  { tier: 3, part: 2, left: 1 },
])('one key puts in as many pieces as tier $tier takes, and the new one is worn', async ({ tier, part, left }) => {
  const game = await openSuits({ king: 1 });
  await game.tap({ text: '打造' });
  await game.tap('leaf101');
  await game.see('leaf101/on');
  await game.tap(`leaf10${tier}`);
  await game.tap({ text: '一键放入' });
  await game.tap('combine');
  await game.see('UpStaS');
  expect(WZTZM.I.gEquipNum(1, tier)).toBe(tier === 2 ? 2 : 1);
  expect(countOf(game.player, kingPiece(1, tier - 1, part))).toBe(left);
  expect(countOf(game.player, KING_ITEM.gold)).toBe(999 - 10 * tier);
});
