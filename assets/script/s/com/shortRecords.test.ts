import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { monsterOnMap } from '#s/m/boss/roleInScene';
import { QMDJM } from '#s/m/qmdj/QMDJM';
import { WZTZM } from '#s/m/role/WZTZ/WZTZM';
import { SwordM } from '#s/m/swordH/SwordM';
import { attrs } from '#sandbox/services';
import { REALM_BOX } from '#table/bossLairs';
import { soulId } from '#table/swordSoul';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('records without places, and replies without the whole record, change what they mean', async () => {
  const game = await playHeadless({ veteran: 1, swords: 1, king: 1 });
  const { player } = game;
  const suit = WZTZM.I.gInfo(1);
  const worn = () => [WZTZM.I.gPartEquip(1, 1), WZTZM.I.gPartStone(1, 1), WZTZM.I.gPartStone(1, 4)];
  const before = worn();
  const bare = (slots: readonly { SItemId: string }[] = []) => slots.map(({ SItemId }) => ({ SItemId })).reverse();
  const King = { Id: 1, KingEquipData: bare(suit?.KingEquipData), KingWingData: bare(suit?.KingWingData) };
  player.send(ProtoId.S2CGetKingEquipData_ID, { PlayerKingEquip: [King] });
  player.send(ProtoId.S2CGetQiMenDunJiaData_ID, { PlayerZhenFa: [{}, { Active: 1, Lev: 3 }] });
  await game.rest();
  expect(before).not.toContain(undefined);
  expect(worn()).toEqual(before);
  expect(QMDJM.I.getQMDJDataCurr(1)).toMatchObject({ Id: 2, Lev: 3 });

  const souls = SwordM.I;
  const names = () => [1, 2, 7].map((cell) => souls.soulIn(cell)?.cfg_Item.Name);
  expect(names()).toEqual(['诛邪', '沧海', '轩辕']);
  player.send(ProtoId.S2CSwordSoulEquip_ID, { CellId: 2 });
  player.send(ProtoId.S2CSwordSoulStarUp_ID, { ItemIId: soulId('诛邪') });
  player.send(ProtoId.S2CSwordSoulStrength_ID, { Level: 3 });
  await game.rest();
  expect(names()).toEqual(['诛邪', undefined, '轩辕']);
  expect(['诛邪', '破军'].map((name) => souls.getTlLevelId(soulId(name)))).toEqual([9, 17]);
  expect(souls.getTlStrengthLv()).toBe(3);

  const lists = { A: [{ k: 9999, v: 5 }], B: [{ k: 113, v: '云清岚' }] };
  expect(RoleM.I.GetUser({ UserId: 7, ...lists }).d).toMatchObject({ Nick: '云清岚', FightValue: 5 });
});

test('a treasure whose record names only its owner is opened once', async () => {
  const game = await playHeadless({ veteran: 1, map: 2602, realmBox: 1 });
  const { player } = game;
  const { answers } = player.world;
  answers.set('C2SMiJingBossInfo', () => player.send(ProtoId.S2CMiJingBossInfo_ID, {}));
  const BoxUserId = attrs(player).UserId;
  answers.set('C2SMiJingBossBoxInfo', () => player.send(ProtoId.S2CMiJingBossBoxInfo_ID, { BoxUserId }));
  answers.set('C2SMiJingOpenBox', () => player.send(ProtoId.S2CMiJingOpenBox_ID, { Items: [{ IId: 2, N: 5 }] }));
  const box = await game.until('the box', () => monsterOnMap(REALM_BOX));
  await game.tap(Object.assign(box, { name: 'treasure' }).name);
  await game.tap('BosFMO/open');
  await game.see({ text: '珍宝已取尽' });
  expect(player.received(ProtoId.C2SMiJingOpenBox_ID)).toMatchObject([{ BoxId: 101 }]);
});
