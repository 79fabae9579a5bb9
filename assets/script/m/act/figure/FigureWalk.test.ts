import { expect, test, vi } from 'vitest';
import { Node, stage } from '#engine';
import { ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { MapCfg } from '#m/cfg/MapCfg';
import { RoleMD } from '#m/mgr/RoleMD';
import { AiaPly } from '../AiaPly';
import { shown, useActorStage } from '../actors.fixture';
import { comparFollow, setFollowers } from './followerChain';

const { STAND, RUN } = ACTION_TYPE;

useActorStage();

function walker(): AiaPly {
  MapCfg.I.actionLayer = shown(new Node('ActionLayer'));
  const figure = new AiaPly(1001, ACTION_RES_TYPE.ROLE, 3, RUN);
  figure.addToMap(10, 10);
  return figure;
}

function update(figure: AiaPly, times = 1): void {
  for (let count = 0; count < times; count++)
    for (const each of [figure, ...figure.followers]) each.walking.lateUpdate();
}

const eastward = (cells: number) => Array.from({ length: cells }, (_, index) => ({ x: 11 + index, y: 10 }));
const pet = (id: number) => CfgPse.I.getFollowerSkinResID(new RoleMD({ Show_PetId1: id }))[0];

test.each([
  [11, 10, 3, 6],
  [9, 10, 5, 6],
  [10, 9, 1, 6],
  [10, 11, 3, 6],
  [9, 9, 7, 9],
])('to cell %i,%i a figure faces %i and takes %i updates', (x, y, facing, updates) => {
  const figure = walker();
  const arrived = vi.fn();
  figure.walking.startMove([{ x, y }], arrived);
  update(figure, updates - 1);
  expect(arrived).not.toHaveBeenCalled();
  update(figure, 3);
  expect(arrived).toHaveBeenCalledOnce();
  expect(figure.position).toEqual(MapCfg.I.getPosByCell(x, y));
  expect([figure.roleCellSerial, figure.role.resourceDirect]).toEqual([{ x, y }, facing]);
});

test('a figure runs on if it gets a new path at once, and else stands', () => {
  const figure = walker();
  figure.walking.startMove(eastward(1), () => figure.walking.startMove([{ x: 12, y: 10 }]));
  update(figure, 7);
  stage.advance(0.3);
  expect([figure.walking.isMove, figure.role.resourceAction]).toEqual([true, RUN]);
  update(figure, 7);
  stage.advance(0.3);
  expect([figure.roleCellSerial.x, figure.role.resourceAction]).toEqual([12, STAND]);
});

test('stopping ends on the next cell and drops the rest of the path', () => {
  const figure = walker();
  const stopped = vi.fn();
  figure.walking.startMove(eastward(5));
  update(figure, 8);
  figure.walking.stopMove(stopped);
  update(figure, 50);
  expect([figure.roleCellSerial.x, figure.walking.isMove, stopped.mock.calls.length]).toEqual([12, false, 1]);
});

test.each([
  [255, 155],
  [0, 0],
])('behind scenery an opacity of %i becomes %i', (opacity, behind) => {
  const figure = Object.assign(walker(), { opacity });
  MapCfg.I.currentMapData = { mw: 640, mh: 640, data: Array.from({ length: 20 }, () => new Array(20).fill(2)) };
  figure.walking.startMove(eastward(1));
  update(figure);
  expect(figure.opacity).toBe(behind);
});

test('followers run twenty steps behind each other, and stand when their leader does', () => {
  const leader = walker();
  setFollowers(leader, [pet(7001), pet(7002)]);
  const [first, second] = leader.followers;
  const track: number[] = [];
  leader.walking.startMove(eastward(10));
  while (leader.walking.isMove) {
    update(leader);
    track.push(leader.x);
    if (track.length === 20) expect(first.x).toBe(320);
    if (track.length === 21) expect(first.role.resourceAction).toBe(RUN);
  }
  update(leader, 2);
  expect([first.x, second.x]).toEqual([track.at(-21), track.at(-41)]);
  expect([first.role.resourceAction, second.role.resourceAction]).toEqual([STAND, STAND]);

  MapCfg.I.mapFightNow = true;
  leader.walking.initPositionFollower();
  expect(second.x).toBe(track.at(-41));
  MapCfg.I.mapFightNow = false;
  leader.walking.initPositionFollower();
  expect(second.position).toEqual(leader.position);
});

test('the chain is rebuilt only where it differs, and its surplus goes', () => {
  const leader = walker();
  setFollowers(leader, [{ ...pet(7001), fairyResID: 8001 }, pet(7002), pet(7003)]);
  const [first, , third] = leader.followers;
  const shorter = [pet(7004), pet(7002)];
  expect(comparFollow(leader, [{ ...pet(7001), fairyResID: 8001 }, pet(7002)])).toBe(false);
  setFollowers(leader, shorter);
  stage.advance(0.3);
  expect([comparFollow(leader, shorter), leader.follower === first, third.isValid]).toEqual([true, true, false]);
  setFollowers(leader, []);
  expect(MapCfg.I.actionLayer?.children).toEqual([leader]);
});
