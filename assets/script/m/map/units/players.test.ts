import { beforeAll, expect, test, vi } from 'vitest';
import { touches } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { FIELD, heard, pass } from '#m/map/world.fixture';
import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { WinCnt } from '#m/ui/WinCnt';
import { terrainOf } from '#sandbox/features/map';
import { TITLES } from '#table/looks';
import { MAZE, TOWN } from '#table/map';
import { loadGameData } from '#tests/support/assets';
import { textsOf } from '#tests/support/screen';
import { ProtoId } from '#types/proto';
import { OWN_ID, showLife } from './units.fixture';

beforeAll(loadGameData);

test('the limit counts each player once, and those who wait come in oldest first, as they are by then', async () => {
  const { map, player, leave, move, near, terrain, drawn, warn } = await showLife(TOWN, { MaxNum: 3 });
  for (const id of [11, 11, 11, 12, 13, 14, 13, 15]) player(id);
  await pass(0.2);
  expect([...map.mapAllRole.keys()]).toEqual([OWN_ID, 11, 12]);
  expect(map.players.moreEnterPlayData.map(({ UserId }) => UserId)).toEqual([13, 14, 15]);

  move(13, terrain.route(near(3, 0), near(-4, 4)));
  E.I.onNE(ProtoId.S2COtherInfo_ID, { UserId: 13, ...toAttrLists({ Nick: '改名' }) });
  leave(14);
  leave(11);
  await pass(0.2);
  expect([[...map.mapAllRole.keys()], map.players.mapRoleCount, drawn()]).toEqual([[OWN_ID, 12, 13], 3, 3]);
  expect(map.getCharacter(13)?.roleCellSerial).toEqual(near(-4, 4));
  expect(textsOf(map.getCharacter(13)!)).toEqual(['改名']);
  expect(warn).not.toHaveBeenCalled();
});

test('a map change takes all players and the line with it, and keeps a crowd that came while it had to wait', async () => {
  const { map, player, change, drawn } = await showLife(TOWN, { MaxNum: 2 });
  player(11, { Show_PetId1: 7001 });
  player(12);
  BtlCfg.I.isFight = true;
  change(MAZE);
  player(21, {}, terrainOf(MAZE).start);
  await pass(0.5);
  expect(map.getCharacter(21)).toBeNull();

  BtlCfg.I.isFight = false;
  await pass(1.2);
  expect([[...map.mapAllRole.keys()], map.players.moreEnterPlayData, drawn()]).toEqual([[OWN_ID, 21], [], 2]);
});

test('a walker is drawn in front of whom it has passed, with its pet behind it, and the own role stays', async () => {
  const { map, player, move, near, terrain } = await showLife(TOWN);
  const from = near(2, -4);
  const to = near(2, 5);
  player(11, { Show_PetId1: 7001 }, from);
  const walker = map.getCharacter(11)!;
  const own = MapMove.I.meRole!;
  await pass(0.3);
  expect(walker.zIndex).toBeLessThan(own.zIndex);

  move(11, terrain.route(from, to));
  await pass(3);
  expect([walker.roleCellSerial, walker.role.resourceAction, walker.zIndex]).toEqual([to, 's', 4011 - walker.y]);
  expect(walker.zIndex).toBeGreaterThan(own.zIndex);
  expect(walker.follower?.y).toBeGreaterThan(walker.y + 50);
  expect(own.roleCellSerial).toEqual(terrain.start);
});

test('a transfer ends a walk, the own one too, on the new cell', async () => {
  const { map, player, move, near, terrain } = await showLife(TOWN);
  player(11);
  move(11, terrain.route(near(3, 0), near(3, 8)));
  E.I.onE(EId.On_SET_ROLE_MOVE, near(0, 8));
  await pass(0.3);
  const ends = heard(EId.On_MOVE_END);
  const { x: X, y: Y } = near(-9, -9);
  for (const UserId of [11, OWN_ID]) E.I.onNE(ProtoId.S2CTransfer_ID, { UserId, X, Y });
  await pass(1);
  const spot = map.walks.cellToSceneXY(X, Y);
  expect([...map.mapAllRole.values()].map(({ position }) => position)).toEqual([spot, spot]);
  expect(ends).toHaveBeenCalledOnce();
});

test.each([
  { WalkType: 0, atOnce: 1 },
  { WalkType: 1, atOnce: 0 },
])('a touched player is challenged once, with WalkType $WalkType', async ({ WalkType, atOnce }) => {
  const { map, player, near, sent } = await showLife(TOWN, { BattleType: 4, AttackType: 1, WalkType });
  player(11, {}, near(2, 6));
  await pass(0.2);
  touches.tap(map.getCharacter(11)!.roleAttr!);
  expect(sent(ProtoId.C2SStartFight_ID)).toHaveLength(atOnce);
  await pass(2);
  expect(sent(ProtoId.C2SStartFight_ID)).toEqual([{ Type: 0, Id: 11 }]);
});

test('nonsense about players changes nothing and is said once', async () => {
  const { map, player, leave, move, near, warn, drawn } = await showLife(TOWN);
  player(11);
  for (let repeat = 0; repeat < 3; repeat++) {
    move(99, [near(0, 0)]);
    leave(98);
    move(11, [near(3, 0), { x: 0, y: 0 }]);
    player(OWN_ID, { Nick: '冒名' });
  }
  await pass(0.5);
  expect([warn.mock.calls.length, drawn(), map.players.mapRoleCount, RoleM.I.d.Nick]).toEqual([3, 2, 2, '']);
  expect(map.getCharacter(11)?.roleCellSerial).toEqual(near(3, 0));
});

test.each([
  { who: 'a friend on a gang map', InstanceType: 4, attrs: { Gang: 'a' }, color: [108, 225, 252], gang: true },
  { who: 'a foe on a gang map', InstanceType: 4, attrs: { Gang: 'b' }, color: [255, 0, 0], gang: true },
  { who: 'anybody elsewhere', InstanceType: 0, attrs: { Gang: 'b' }, color: [6, 255, 0], gang: false },
])('the name of $who', async ({ InstanceType, attrs, color, gang }) => {
  const { map, player } = await showLife(TOWN, { InstanceType });
  RoleM.I.d.Gang = 'a';
  player(11, attrs);
  await pass(0.2);
  const figure = map.getCharacter(11)!;
  const { r, g, b } = figure.plates.txtName!.need('txtName').color;
  expect([[r, g, b], figure.plates.gang?.active]).toEqual([color, gang]);
});

test('a dead player shows no fight mark until it lives again', async () => {
  const { map, player } = await showLife(TOWN);
  player(11, { LifeState: 1, FightSign: 1 });
  const marks = () => [map.getCharacter(11)?.marks.ghost?.active, map.getCharacter(11)?.marks.fightNow?.active];
  await pass(0.4);
  expect(marks()).toEqual([true, false]);
  E.I.onNE(ProtoId.S2COtherInfo_ID, { UserId: 11, ...toAttrLists({ LifeState: 0 }) });
  await pass(0.4);
  expect(marks()).toEqual([false, true]);
});

test('on a field map another player who stands is marked as fighting', async () => {
  const { map, player } = await showLife(FIELD);
  player(11);
  await pass(0.4);
  expect(map.getCharacter(11)?.marks.fightNow?.children).toHaveLength(1);
});

test('where memory is scarce, players leave behind a big window and come back as they are by then', async () => {
  const { map, player, leave, drawn, warn } = await showLife(TOWN);
  vi.spyOn(map.players, 'getOsState').mockReturnValue(true);
  player(11);
  player(12);
  WinCnt.I.openNumPlus();
  player(13);
  leave(12);
  expect(drawn()).toBe(1);
  WinCnt.I.openNumLess();
  expect([[...map.mapAllRole.keys()], map.players.mapRoleCount, warn.mock.calls]).toEqual([[OWN_ID, 11, 13], 3, []]);
});

test('others wander over a field map without asking the server or steering the role', async () => {
  const { map, player, leave, near, sent } = await showLife(FIELD, { MapTrace: '' });
  MapCfg.I.isAutoWalk = false;
  MapMove.I.init(near(20, -20).x, near(20, -20).y);
  const asked = sent(ProtoId.C2SRoutePath_ID).length;
  player(11, {}, near(20, -20));
  const other = map.getCharacter(11)!;
  let walked = false;
  await pass(12, () => (walked ||= other.walking.isMove), 10);
  leave(11);
  await pass(7, undefined, 10);
  expect([walked, other.isValid, sent(ProtoId.C2SRoutePath_ID).length]).toEqual([true, false, asked]);
  expect(MapMove.I.roleCellSerial).toEqual(near(20, -20));
});

test('the own figure follows the role, and has followers only in the ordinary world and unless switched off', async () => {
  const { enter } = await showLife(TOWN);
  const own = MapMove.I.meRole!;
  const update = (attrs: Parameters<typeof toAttrLists>[0]) => RoleM.I.setUserInfo(toAttrLists(attrs));
  update({ Nick: '阿青', Show_Wing_Skin: 4101, Show_PetId1: 7001, InvincibleState: 1 });
  await pass(0.3);
  expect([own.outfit.wing?.resourceID, own.followers.length, textsOf(own.plates.txtName!)]).toEqual([
    4131,
    1,
    ['阿青'],
  ]);
  expect(own.getChildByName('statusShield')).not.toBeNull();
  update({ FamilyName: '听雨楼' });
  expect(textsOf(own.plates.txtFam!)).toEqual(['[族]听雨楼']);

  await enter(MAZE);
  expect(own.followers).toEqual([]);
  await enter(TOWN);
  expect(own.follower?.parent).toBe(own.parent);
  AiaCfg.I.autoData[STEPB.PBCW] = 1;
  E.I.onE(EId.On_RoleAttr_Change, {});
  expect(own.followers).toHaveLength(1);
  update({ PingBi_OwnPet: 1, InvincibleState: 0 });
  expect([own.followers, own.getChildByName('statusShield')]).toEqual([[], null]);
});

const RICH = { Show_Wing_Skin: 4101, Show_FaZheng_Role: 4201, Show_Role_Title: TITLES[0], Show_PetId1: 7001 };

function seenOf({ active, outfit, plates, followers }: AiaPly): string[] {
  const { role, wing, circle } = outfit;
  const parts = Object.entries({ role, wing, circle }).flatMap(([name, part]) => (part?.cleanAndRefuse ? [] : name));
  const pets = followers.filter((pet) => pet.active).map(() => 'pet');
  return [...(active ? [...parts, ...(plates.imageTitle?.active ? ['title'] : [])] : []), ...pets];
}

test.each([
  { client: 3, left: 'role circle title pet' },
  { client: 4, left: 'role wing circle pet' },
  { client: 7, left: 'role wing title pet' },
  { client: 10, left: '' },
  { block: STEPB.PBWING, left: 'role circle title pet' },
  { block: STEPB.PBOP, left: 'title' },
])(
  'switch %j acts at once on who is there and on who comes, and can be taken back',
  async ({ client = 0, block, left }) => {
    const { map, player } = await showLife(TOWN);
    const turn = (shown: boolean) => {
      if (block) AiaCfg.I.autoData[block] = shown ? 0 : 1;
      else map.switchChange(client, shown);
    };
    const seen = async () => {
      await pass(0.4);
      return [11, 12].map((id) => seenOf(map.getCharacter(id)!).join(' '));
    };
    player(11, RICH);
    await pass(0.4);
    turn(false);
    player(12, RICH);
    expect(await seen()).toEqual([left, left]);
    turn(true);
    expect(await seen()).toEqual(Array(2).fill('role wing circle title pet'));
  },
);

test("the own mount's track stays on the ground behind it, fades, and goes at once with a new look", async () => {
  const { near, terrain } = await showLife(TOWN);
  const prints = () => MapMove.I.actionLayer.children.filter(({ name }) => name === 'print').length;
  const ride = async (...way: Parameters<typeof terrain.route>) => {
    MapMove.I.moveStart(terrain.route(...way));
    await pass(0.8);
    expect(prints()).toBeGreaterThan(1);
  };
  RoleM.I.setUserInfo(toAttrLists({ Show_Horse_Skin: 3001, Show_Wing_Skin: 4101, HorseFoot: 1 }));
  await ride(terrain.start, near(0, 8));
  await pass(3);
  expect(prints()).toBe(0);
  await ride(near(0, 8), terrain.start);
  RoleM.I.setUserInfo(toAttrLists({ Nick: '阿青' }));
  expect(prints()).toBeGreaterThan(1);
  RoleM.I.setUserInfo(toAttrLists({ Show_Wing_Skin: 4102 }));
  expect(prints()).toBe(0);
});
