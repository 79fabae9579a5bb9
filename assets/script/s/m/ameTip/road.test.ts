import { expect, test } from 'vitest';
import { BlockTouches, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { raiseLevel } from '#sandbox/features/level';
import { countOf, grant } from '#sandbox/services';
import { gearId } from '#table/items';
import { dropLine } from '#tests/support/cuts';
import { FIELD, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { AmeM } from './AmeM';
import { AmeN } from './AmeN';

const BROCADE_BAG = 102001;
const worn = (part: number) => BagM.I.getEquipedDataByType(FuncType.RoleEquip)[part]?.itemData.IId;

test('items come first and keep their chosen number; then the best pieces are worn with one request', async () => {
  const game = await playHeadless();
  grant(game.player, [`${BROCADE_BAG}:3`, [gearId(0, 2, 4), gearId(0, 2, 5), gearId(0, 5, 4)].map((id) => `${id}:1`)]);
  await game.tap('AmeItm/bDec');
  grant(game.player, `${BROCADE_BAG}:4`);
  await game.pass(6);
  expect(game.player.received(ProtoId.C2SWearOneEquip_ID)).toEqual([]);
  await game.tap('AmeItm/btnUse');
  expect(countOf(game.player, BROCADE_BAG)).toBe(5);
  await game.until('the countdown', () => worn(2) === gearId(0, 2, 5) && worn(5) === gearId(0, 5, 4));
  expect(game.player.received(ProtoId.C2SWearOneEquip_ID)).toHaveLength(1);
});

test('an arrival brings up the best piece of its part, until that is put on', async () => {
  const game = await playHeadless();
  const [stored] = BagM.I.getItemDataByIId(gearId(0, 1, 3));
  grant(game.player, `${gearId(0, 1, 2)}:1`);
  await game.see('Ame');
  expect(AmeM.I.curEqp()).toBe(stored);
  AmeN.I.C2SWearOneEqupReq([stored.itemData.Id]);
  await game.pass(6);
  expect(worn(1)).toBe(gearId(0, 1, 3));
  expect(game.player.received(ProtoId.C2SWearOneEquip_ID)).toHaveLength(1);
});

test('a piece that came before its level is offered when the role has grown into it', async () => {
  const game = await playHeadless({ level: 29 });
  grant(game.player, `${gearId(2, 2, 4)}:1`);
  await game.pass(2);
  const isOffered = () => AmeM.I.pieces().some(({ itemData }) => itemData.IId === gearId(2, 2, 4));
  expect(isOffered()).toBe(false);
  raiseLevel(game.player, 30);
  await game.until('the offer', isOffered);
});

test('the tip makes way for a popup, and worn pieces open their ring', async () => {
  const game = await playHeadless();
  grant(game.player, `${gearId(0, 1, 3)}:1`);
  await game.see('Ame');
  const popup = new Node('popup');
  popup.addComponent(BlockTouches);
  GmMgr.I.topUI.addChild(popup);
  await game.pass(6);
  expect([game.shows('Ame'), worn(1)]).toEqual([false, undefined]);
  popup.destroy();
  await game.tap('Ame/btnUse');
  await game.see('tipsUI/contF');
});

test('better gear is put on between automatic fights, although a window hides its tip', async () => {
  const game = await playHeadless({ ...FIELD, level: 45 });
  await game.tap('btn_pkg');
  grant(game.player, `${gearId(2, 2, 4)}:1`);
  await game.until('the gear to be worn', () => worn(2) === gearId(2, 2, 4), 45);
  expect(game.shows('Bag')).toBe(true);
});

test('gear whose tip, or whose request to be worn, was lost with the line is offered again; what was declined is not', async () => {
  const game = await playHeadless({ level: 45 });
  grant(game.player, [2, 5].map((part) => `${gearId(2, part, 4)}:1`).join('|'));
  await game.tap('Ame/bClose');
  await game.see('Ame');
  await dropLine(game);
  await game.see('Ame');
  // The request goes out on a line that is dead already.
  game.player.faults.silent = true;
  await game.tap('Ame/btnUse');
  game.player.faults = {};
  await dropLine(game);
  await game.until('the gear to be worn', () => worn(5) === gearId(2, 5, 4));
  await game.pass(6);
  expect(worn(2)).toBeUndefined();
});
