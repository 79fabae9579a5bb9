import { expect, test, vi } from 'vitest';
import { instantiate, loader, Node } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { Now, NowS } from '#m/uts/serverClock';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { SYConfig } from '#s/m/newAct/shenYu/SYConfig';
import { CthPet } from '#s/m/result/v/pet/CthPet';
import { gradeLevelOf } from '#sandbox/features/growth/grade';
import { petsOf } from '#sandbox/features/pet/pets';
import { countOf, levelOf, setAttrs } from '#sandbox/services';
import { ITEM } from '#table/items';
import { MAZE } from '#table/map';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SRankListCla } from './SRankListCla';
import { SRKItemType } from './sceneRanks';
import { CltPro } from './v/CltPro';
import { CollectBar } from './v/CollectBar';
import { GMTools } from './v/gm/GMTools';
import { MessageTester } from './v/gm/MessageTester';

async function run(game: HeadlessGame, row: string, ...values: number[]): Promise<void> {
  for (const [index, value] of values.entries()) await game.type(`GMTools/${row}/txt${index}`, String(value));
  await game.tap(`GMTools/${row}/btn`);
}

async function put(path: string): Promise<Node> {
  const node = instantiate(await loader.loadAsync('prefab', path));
  GmMgr.I.topUI.addChild(node);
  return node;
}

test('a game master makes an item, recharges, sends from the tester, and jumps to a map', async () => {
  const game = await playHeadless({ gm: 1 });
  await game.tap('btn_gm');
  const pearls = countOf(game.player, ITEM.pearl);
  await run(game, 'makeitem', ITEM.pearl, 7);
  expect(BagM.I.getNumByIId(ITEM.pearl)).toBe(pearls + 7);
  const jade = countOf(game.player, ITEM.jade);
  await run(game, 'recharge', 600);
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 600);

  await game.tap({ text: '协议' });
  await game.type('protoName', 'C2SGM');
  await game.tap('btnGetProto');
  await game.type('FieldKey', 'Data');
  await game.type('FieldValue', '[cleanbag,vip@2]');
  await game.tap('btnRun');
  await game.tap('btnRun');
  expect([BagM.I.getNumByIId(ITEM.pearl), RoleM.I.d.VipLevel >= 2]).toEqual([0, true]);

  await game.tap({ text: '命令' });
  await run(game, 'level', 2);
  expect(levelOf(game.player)).toBe(2);
  await game.type('txt_msg', `goMap@${MAZE}@0.5`);
  await game.tap('btn_send');
  await game.until('the maze', () => MapData.I.currentMap?.MapId === MAZE);
  await game.pass(2);
  expect([MapCfg.I.SCALE, MapMove.I.meRole?.scaleY]).toEqual([0.5, 0.5]);
});

test('the rows of advancement and partners reach their features', async () => {
  const game = await playHeadless({ gm: 1, veteran: 1 });
  const pets = petsOf(game.player).length;
  await game.tap('btn_gm');
  await run(game, 'setgrade', FuncType.Horse, 4, 2);
  await run(game, 'makepartner', 7002);
  expect([gradeLevelOf(game.player, FuncType.Horse), petsOf(game.player).length]).toEqual([4, pets + 1]);
});

test('nobody else gets the console, and a speed below 1 is ignored', async () => {
  const game = await playHeadless();
  expect(game.shows('btn_gm')).toBe(false);
  for (const line of ['speed@5', 'speed@0', 'speed@x', '0 ']) GMTools.sendddd(line);
  await game.pass(1);
  expect([SYConfig.OCCUPY_ACTION_SPEED, game.player.received(ProtoId.C2SGM_ID).map(({ Data }) => Data)]).toEqual([
    5,
    ['0 '],
  ]);
  SYConfig.OCCUPY_ACTION_SPEED = 1;
});

test.each([
  [1, '恭喜获得'],
  [0, '宠物捕捉失败'],
])('the catch fight %i ends in "%s" and one claim', async (tame, headline) => {
  const game = await playHeadless({ gm: 1 });
  await game.tap('btn_gm');
  await run(game, 'catch', tame);
  await game.see({ text: headline, within: 'CthPet' });
  if (tame) await game.tap('node_btnConfirm');
  else GmMgr.I.defaultUI.clearChildren();
  await game.pass(2);
  expect([CthPet.isShow, RoleM.I.isFighting, game.player.received(ProtoId.C2SGetBattlePrize_ID).length]).toEqual([
    false,
    false,
    1,
  ]);
});

test('the tester steps through ranges and counters, and still sends after a wrong path', async () => {
  const game = await playHeadless();
  const tester = Object.assign(new MessageTester(), {
    sendProtoNo: ProtoId.C2SAchieveShow_ID,
    sendProtoDat: { Ids: [0, 0] },
    filedKey: ['Ids[0]', 'Ids【1】', '__proto__.x'],
    filedvalue: ['【1~3】', '+5', '1'],
  });
  for (let sent = 0; sent < 4; sent++) tester.sendProto();
  await game.see({ text: 'key:__proto__.x, 有错误' });
  expect(game.player.received(ProtoId.C2SAchieveShow_ID).map(({ Ids }) => Ids.join())).toEqual([
    '1,5',
    '2,10',
    '3,15',
    '1,20',
  ]);
});

test('a bar of collecting calls back once, and the digging ends on every way out', async () => {
  const game = await playHeadless();
  const ended = vi.spyOn(MapMove.I.meRole!.marks, 'HTreaS');
  vi.spyOn(MapMove.I.meRole!.marks, 'TreaS').mockReturnValue();
  const full = vi.fn();
  const bar = (await put('p/m/com/CltPro')).need('', CltPro);
  bar.init(2, full, 0, 1);
  bar.hide();
  bar.show(NowS(), NowS() + 1000, 0, full, 1);
  await game.pass(3);
  expect([full.mock.calls.length, ended.mock.calls.length, bar.node.active]).toEqual([1, 2, false]);

  const parent = new Node('gone');
  parent.destroy();
  CollectBar.Show(parent, 1, full);
  CollectBar.Show(GmMgr.I.topUI, 1, full);
  await game.pass(2);
  expect([full.mock.calls.slice(1), CollectBar.I]).toEqual([[[false], [true]], null]);
});

test("a scene's list shows what it was given before it came, and pads a copy", async () => {
  const game = await playHeadless();
  const entries = [{ Type: SRKItemType.Player, UserId: 1, Rank: 0, Nick: '一二三四五六七', RankValue: 5 }];
  const holder = new SRankListCla();
  holder.init(SRKItemType.Player, GmMgr.I.topUI, '排行', '', { x: 0, y: 0 }, 1, 3);
  holder.uptRank(entries);
  await game.see({ text: '一二三四五六...' });
  expect([entries.length, game.texts('SRankList').filter((text) => text === '虚位以待').length]).toEqual([1, 2]);
});

test('the revival panel follows a time that comes late, asks once however often it is tapped, and hides', async () => {
  const game = await playHeadless({ veteran: 1, map: MAZE });
  setAttrs(game.player, { LifeState: 1 });
  await game.pass(0.5);
  await put('p/com/scence/NodeAlive');
  setAttrs(game.player, { ReviveTime: Now() + 5 });
  await game.pass(2);
  game.player.faults.delayMs = 2000;
  await game.tap('BRev');
  await game.tap('BRev');
  expect(game.player.received(ProtoId.C2SReviveLife_ID)).toHaveLength(1);
  await game.gone('NodeAlive', 6);
});
