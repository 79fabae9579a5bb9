/*
 * Plays the field fights of `ClientBattle` on a map with the game's data, and checks the figures
 * left, the flags set and the events raised. Each test calls `showLife` first, then has
 * `putMonster` raise the event of a monster entering; fights are not started directly but come
 * about as `pass` moves time on. The number from `drawn` includes the own role, so 1 means that
 * nobody else is there.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Node } from '#engine';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { GmCfg } from '#m/cfg/GmCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { CellValue, MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { FOX, showLife } from '#m/map/units/units.fixture';
import { FIELD, heard, pass } from '#m/map/world.fixture';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { TOWN } from '#table/map';
import { loadGameData } from '#tests/support/assets';
import { Msg } from '#types/proto';
import { ClientBattle } from './ClientBattle';
import { Skirmish } from './idle/Skirmish';

beforeAll(loadGameData);

/** So many cells to the right of the role, which meets a monster within seven. */
function putMonster(cells = 5, Fx = 5): void {
  const { x, y } = MapMove.I.roleCellSerial;
  MapData.I.currentVMMonsterPos = { x, y };
  // The id is 1 each time, so a second monster comes under the same id as the first.
  E.I.onE(EId.On_AddMonsterToMap, new Msg.S2CMonsterEnterMap({ Id: 1, IID: FOX, X: x + cells, Y: y - cells, Fx }));
}

// The met monster takes slot 3 and its companions fill the others, so 4 monsters give slots 2, 3,
// 4 and 8. At 12 the slots run out, and ten figures stand.
test.each([
  { MonsterNum: 1, slots: [3] },
  { MonsterNum: 4, slots: [2, 3, 4, 8] },
  { MonsterNum: 12, slots: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] },
])('a formation of $MonsterNum replaces the one before', async ({ MonsterNum, slots }) => {
  const { drawn } = await showLife(FIELD, { MonsterNum });
  MapCfg.I.bossResID = 2101;
  vi.spyOn(MapData.I, 'valueAt').mockReturnValue(CellValue.free);
  // Twenty cells are beyond the distance of a meeting, so no fight disturbs the formation while it
  // is measured.
  putMonster(20);
  putMonster(20, 3);
  const { enemies, enemyArr, enemy } = ClientBattle.I;
  expect([enemies.map(({ name }) => Number(name)), drawn()]).toEqual([slots, slots.length + 1]);
  if (MonsterNum === 1) return;
  const offset = (slot: number) => [enemyArr[slot]!.x - enemy!.x, enemyArr[slot]!.y - enemy!.y];
  expect([offset(8), offset(2)]).toEqual([
    [-100, 100],
    [100, 100],
  ]);
  // Slot 8 is the leader's: it wears the boss's look and has twice the health.
  expect([enemyArr[8]?.role.resourceID, enemyArr[8]?.hp]).toEqual([2101, enemy!.hp * 2]);
});

test('nobody of a formation stands in the lake', async () => {
  await showLife(FIELD, { MonsterNum: 3 });
  const shore = MapMove.I.roleCellSerial.x + 21;
  vi.spyOn(MapData.I, 'valueAt').mockImplementation(({ x }) => (x > shore ? CellValue.blocked : CellValue.free));
  putMonster(20);
  const cells = ClientBattle.I.enemies.map((enemy) => MapMove.I.cellAt(enemy));
  // As many different cells as monsters: nobody was kept out of the lake by being put on another's
  // cell.
  expect([cells.filter(({ x }) => x > shore), new Set(cells.map(({ x, y }) => `${x},${y}`)).size]).toEqual([[], 3]);
});

test('fight after fight is won, hides the others meanwhile, and leaves nothing behind', async () => {
  const { map, player, drawn } = await showLife(FIELD, { MonsterNum: 5 });
  MapCfg.I.isStopRunForTest = true;
  RoleM.I.setUserInfo(toAttrLists({ Show_PetId1: 7001 }));
  player(11);
  const ended = heard(EId.On_DelMonsterFromMap);
  const own = MapMove.I.meRole!;
  const fight = async () => {
    putMonster();
    await pass(0.3);
    // Kept from before the end, since `enemies` is empty once `endBattle` has cleared the
    // formation.
    const { enemies } = ClientBattle.I;
    expect([MapCfg.I.mapFightNow, map.getCharacter(11)?.active]).toEqual([true, false]);
    await pass(10, undefined, 15);
    expect(enemies.map(({ hp, isValid }) => hp > 0 || isValid)).not.toContain(true);
    expect([MapCfg.I.mapFightNow, map.getCharacter(11)?.active, drawn()]).toEqual([false, true, 3]);
    expect(own.position).toEqual(MapMove.I.roleMapMovePosition);
  };
  await fight();
  await fight();
  expect([ended.mock.calls.map(([id]) => id), map.mapAllMonster.size]).toEqual([[1, 1], 0]);
});

test('a fight that hangs is ended after 30 seconds', async () => {
  await showLife(FIELD);
  // The skirmish does not report its end now, so it is the time limit set in `initMe` that has to
  // end the fight. The watchdog, which fires every 5 seconds, must leave it alone.
  vi.spyOn(Skirmish.prototype, 'play').mockReturnValue();
  const ended = heard(EId.On_DelMonsterFromMap);
  putMonster();
  await pass(29, undefined, 10);
  expect(MapCfg.I.mapFightNow).toBe(true);
  await pass(2, undefined, 10);
  expect([MapCfg.I.mapFightNow, ended.mock.calls.length]).toEqual([false, 1]);
});

test('behind a window the fight is won, and a change of map need not wait for it', async () => {
  const { map, change, drawn } = await showLife(FIELD);
  const ended = heard(EId.On_DelMonsterFromMap);
  putMonster();
  await pass(0.2);
  map.walks.nextCell(0, 0);
  // As after a frame that took long.
  GmCfg.I.IsGameHide = true;
  // `checkPause` goes by `isWindowHide`, so the flag set above must not stop the layer by itself.
  ClientBattle.I.checkPause();
  expect([MapMove.I.actionLayer.active, MapCfg.I.mapFightNow]).toEqual([true, true]);
  GmCfg.I.IsGameHide = false;
  // The name is one of `topUIChild`, so the next `checkPause` takes the map as covered and ends
  // the fight.
  GmMgr.I.topUI.addChild(new Node('WinFrm'));
  await pass(0.2);
  expect([MapMove.I.actionLayer.active, MapCfg.I.mapFightNow, ended.mock.calls.length]).toEqual([false, false, 1]);

  change(TOWN);
  await pass(0.5);
  expect([MapData.I.currentMap?.MapId, drawn(), map.walks.toCell]).toEqual([TOWN, 1, { x: 0, y: 0 }]);
});

test('with field fights hidden there is no formation, and the monster goes after a pause', async () => {
  const { drawn } = await showLife(FIELD);
  AiaCfg.I.autoData[STEPB.PBVF] = 1;
  putMonster();
  await pass(1);
  // `initEnemy` returned before seating anyone, so the two figures are the role and the monster.
  // With `enemies` empty, `initMe` goes straight to `endBattle`, which takes the monster away.
  expect([MapCfg.I.mapFightNow, drawn()]).toEqual([false, 2]);
  await pass(1);
  expect([drawn(), ClientBattle.I.enemy]).toEqual([1, null]);
});
