import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { countOf, grant } from '#sandbox/services';
import { gearId } from '#table/items';
import { FIELD, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

const BROCADE_BAG = 102001;
const worn = (part: number) => BagM.I.getEquipedDataByType(FuncType.RoleEquip)[part]?.itemData.IId;

test('items come first and keep their chosen number; then the best pieces are worn with one request', async () => {
  const game = await playHeadless();
  grant(game.player, [`${BROCADE_BAG}:3`, [gearId(0, 2, 4), gearId(0, 2, 5), gearId(0, 5, 4)].map((id) => `${id}:1`)]);
  await game.tap('AmeItm/bDec');
  E.I.onE(EId.On_FightResult_Close);
  grant(game.player, `${BROCADE_BAG}:4`);
  await game.pass(6);
  expect(game.player.received(ProtoId.C2SWearOneEquip_ID)).toEqual([]);
  await game.tap('AmeItm/btnUse');
  expect(countOf(game.player, BROCADE_BAG)).toBe(5);
  await game.until('the countdown', () => worn(2) === gearId(0, 2, 5) && worn(5) === gearId(0, 5, 4));
  expect(game.player.received(ProtoId.C2SWearOneEquip_ID)).toHaveLength(1);
});

test('better gear is offered over an open window too, and put on when nobody answers', async () => {
  const game = await playHeadless({ level: 45 });
  await game.tap('btn_pkg');
  grant(game.player, `${gearId(2, 2, 4)}:1`);
  await game.see('Ame');
  await game.until('the countdown', () => worn(2) === gearId(2, 2, 4), 5);
  expect([game.shows('Bag'), game.shows('Ame')]).toEqual([true, false]);
});

test('gear that comes in a fight is put on between automatic fights', async () => {
  const game = await playHeadless({ ...FIELD, level: 45 });
  await game.until('a fight', () => RoleM.I.isFighting);
  grant(game.player, `${gearId(2, 2, 4)}:1`);
  await game.until('the gear to be worn', () => worn(2) === gearId(2, 2, 4), 45);
});
