import { expect, test } from 'vitest';
import { SceneBattle } from '#m/battle/SceneBattle';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { startFight } from '#sandbox/features/fight';
import { attrs, CAST } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { QieCuoM } from './QieCuoM';

test('a spar is fought, recorded, replayed, shared, and replayed from its card in the chat', async () => {
  const game = await playHeadless({ veteran: 1 });
  const watch = async () => {
    await game.until('the fight', () => RoleM.I.isFighting);
    await game.until('its end', () => !RoleM.I.isFighting, 180);
  };
  await game.until('the battle scene', () => SceneBattle.instance);
  await game.tap('btn_more');
  await game.tap('btnFriend');
  await game.tap('Fritem1/face');
  await game.tap('PInfo/qiecuoBtn');
  await watch();
  await game.tap({ text: '确定' });
  await game.tap('qiecuoBtn');
  await game.tap('btnPlayback');
  await watch();
  await game.tap('btnShare');
  await game.tap({ text: '跨服', within: 'PrbShw' });
  await game.tap('btn_back');
  await game.tap('ChatP');
  await game.tap({ text: 'S1.我' });
  await watch();
  await game.see('NewCht');
  expect(game.player.received(ProtoId.C2SGetQieCuoReport_ID)).toHaveLength(2);
  expect(QieCuoM.I.IsPlayBacking).toBe(false);
});

test("other players' fight is replayed from their card", async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('ChatP');
  await game.until('the battle scene', () => SceneBattle.instance);
  // It takes the place of a fight that is on, whose end is not its own.
  const enemies = [{ name: '木桩', hp: 5e8, atk: 1, def: 1, look: 2003 }];
  startFight(game.player, { kind: BATTLE_TYPE.Boss_Area_PVE, enemies });
  await game.until('another fight', () => RoleM.I.isFighting);
  await game.tap('qiecuoLink');
  await game.until('the fight', () => BtlCfg.I.fightType === BATTLE_TYPE.QieCuo);
  // The report of another fight is gone.
  QieCuoM.I.PlayBack(1, 2, 0);
  await game.rest();
  expect(game.shows('NewCht')).toBe(false);
  await game.see('NewCht', 180);

  await game.tap('qiecuoLink');
  await game.until('the replay', () => BtlCfg.I.fightType === BATTLE_TYPE.QieCuo);
  startFight(game.player, { kind: BATTLE_TYPE.Boss_Area_PVE, enemies });
  await game.until('a fight in its place', () => BtlCfg.I.fightType === BATTLE_TYPE.Boss_Area_PVE);
  await game.rest();
  expect(game.shows('NewCht')).toBe(false);
});

test('the card refuses the own role and the events, and its chat button arms a mention', async () => {
  const game = await playHeadless({ veteran: 1 });
  showPlayer(attrs(game.player).UserId);
  await game.tap('PInfo/qiecuoBtn');
  await game.see({ text: '无法切磋自己' });
  showPlayer(CAST[3].UserId, 'shenyu2');
  await game.see({ text: CAST[3].Nick, within: 'PInfo' });
  await game.tap('PInfo/qiecuoBtn');
  await game.tap('chatBt');
  await game.see({ text: '神域内不能操作' });
  expect(game.player.received(ProtoId.C2SQieCuo_ID)).toEqual([]);
  game.player.faults.silent = true;
  showPlayer(CAST[4].UserId);
  await game.see('PInfUI');
  game.player.faults.silent = false;
  game.player.send(ProtoId.S2COwnerInfo_ID, { Tag: 1, UserId: CAST[4].UserId });
  await game.gone('PInfUI');
  showPlayer(CAST[3].UserId);
  await game.pass(1);
  await game.tap('chatBt');
  await game.see({ text: `@[${CAST[3].UserId}]` });
});
