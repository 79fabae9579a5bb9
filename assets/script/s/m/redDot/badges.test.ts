import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { steadyMs } from '#m/uts/steadyClock';
import { loadGameData } from '#tests/support/assets';
import { showRoot } from '#tests/support/screen';
import { holdClock, watchEvent } from '#tests/support/wire';
import { ProtoId } from '#types/proto';
import { godRuneBadges } from './godRuneBadges';
import { RDM } from './RDM';
import { RedDot } from './RedDot';
import { RedLgc } from './RedLgc';
import { RedN } from './RedN';
import { RId } from './RId';

const BUTTON = 1;
const TAB = 2;
const LEFT = 3;
const RIGHT = 4;
const lit = () => [BUTTON, TAB, LEFT, RIGHT].filter((id) => RDM.I.isRed(id));

let target: Node;
beforeAll(loadGameData);
beforeEach(async () => {
  Game.I.StartTime = 0;
  target = new Node('target');
  target.setContentSize(100, 40);
  (await showRoot()).defaultUI.addChild(target);
});

describe('the tree', () => {
  it('lights the way up while any leaf shows, and a gate holds it back', () => {
    const state = { open: true, left: true, right: true };
    RedLgc.I.add([
      { id: LEFT, parent: TAB, when: () => state.left },
      { id: RIGHT, parent: TAB, when: () => state.right },
      { id: TAB, parent: BUTTON, when: () => state.open },
    ]);
    const after = (change: Partial<typeof state>) => {
      Object.assign(state, change);
      RDM.I.Check1('any');
      return lit();
    };
    expect(after({ left: false })).toEqual([BUTTON, TAB, RIGHT]);
    expect(after({ open: false })).toEqual([RIGHT]);
    expect(after({ open: true })).toEqual([BUTTON, TAB, RIGHT]);
    expect(after({ open: false, right: false })).toEqual([]);
    expect(after({ open: true })).toEqual([]);
    after({ left: true });
    RDM.I.remMap(LEFT);
    expect(after({})).toEqual([]);
  });

  it('goes on after a trigger that throws', () => {
    const logged = vi.spyOn(console, 'error').mockReturnValue();
    let broken = false;
    RDM.I.addMap(LEFT, () => broken && JSON.parse('{'));
    RDM.I.addMap(RIGHT, () => broken);
    broken = true;
    RDM.I.Check1('any');
    expect(lit()).toEqual([RIGHT]);
    expect(logged).toHaveBeenCalledOnce();
    logged.mockRestore();
  });

  it('gathers checks after the start and within a second, and misses no event', () => {
    const pass = holdClock();
    const first = EId.On_Task_Change;
    const second = EId.On_Count_Task;
    let due = false;
    RedLgc.I.add([
      { id: LEFT, when: () => due, on: [first] },
      { id: RIGHT, when: () => due, on: [second] },
    ]);
    const runs = watchEvent(EId.On_RedDot_State_Change);
    Game.I.StartTime = steadyMs();

    due = true;
    E.I.onE(first);
    E.I.onE(second);
    pass(4900);
    expect(runs).toHaveLength(0);
    pass(200);
    expect([runs.length, lit()]).toEqual([1, [LEFT, RIGHT]]);

    due = false;
    E.I.onE(first);
    E.I.onE(second);
    E.I.onE(second);
    pass(100);
    expect([runs.length, lit()]).toEqual([2, [RIGHT]]);
    pass(3000);
    expect([runs.length, lit()]).toEqual([3, []]);
  });

  it('checks hundreds of badges over several frames, and those registered before the login data with the first', () => {
    const pass = holdClock();
    const asked = new Set<number>();
    Game.I.StartTime = steadyMs();
    const ids = Array.from({ length: 200 }, (_, place) => 1000 + place);
    RedLgc.I.add(ids.map((id) => ({ id, when: () => asked.add(id), on: [EId.On_Task_Change] })));
    expect(asked.size).toBe(0);
    E.I.onE(EId.On_Count_Task);
    E.I.onE(EId.On_RoleAttr_Change, {});
    pass(5050);
    expect(asked.size).toBeGreaterThan(0);
    expect(asked.size).toBeLessThan(ids.length);
    pass(500);
    expect(ids.filter((id) => !RDM.I.isRed(id))).toEqual([]);
  });

  it("takes over the server's states, of which only 1 shows", () => {
    const activities = watchEvent(EId.On_RedDot_Activity);
    for (const id of [LEFT, RIGHT]) RDM.I.addMap(id, null, TAB);
    void RedN.I;
    const states = [
      [LEFT, 1],
      [RIGHT, 2],
      [RId.SLLH, 3],
      [RId.ActBase + 7, 1],
    ];
    E.I.onNE(ProtoId.S2CRedDotState_ID, { States: states.map(([RedDotId, State]) => ({ RedDotId, State })) });
    expect([...lit(), RDM.I.isRed(RId.ActBase + 7)]).toEqual([TAB, LEFT, true]);
    expect([RDM.I.getRedState(RIGHT), RDM.I.getRedState(BUTTON), RDM.I.getSllhRedState()]).toEqual([2, -1, 3]);
    expect(activities).toEqual([[7, 1]]);
  });

  it('lights god runes that can be inlaid, in rows whose function is open', () => {
    const open = vi.spyOn(OpenLmtM, 'isOpen').mockImplementation((id) => id === 45);
    const row = { Type: 3008, P: 1, GN: 0, ItemId: 9, hadChild: false };
    const rows = [{ ...row, Type: 3007 }, row, { ...row, GN: 46 }, { ...row, P: 2, hadChild: true }];
    const model = {
      getLvC: () => [{ ItemId: 8 }, { ItemId: 9 }],
      gItmC: (id: number) => id,
      canStk: (id: number) => id === 9,
    };
    RedLgc.I.add(godRuneBadges(rows, model));
    const runes = [...RDM.I.getDataMap().values()].filter(({ id, isShow }) => isShow && id > RId.GodRne_Tab);
    expect(runes.map(({ id }) => id - RId.GodRne_Tab).sort((a, b) => a - b)).toEqual([31, 102, 360, 362]);
    open.mockRestore();
  });
});

describe('a dot', () => {
  const shown = () => target.children.filter((child) => child.active).map((child) => child.name);

  it('sits once in the corner, follows the badge given last, and goes with its glow', () => {
    RedLgc.I.add([{ id: LEFT, when: () => true }]);
    RedDot.setPool();
    RedDot.Add(LEFT, target, null, 1, true);
    RedDot.Add(RIGHT, target, null, 1, true);
    expect(shown()).toEqual([]);
    RedLgc.I.add([{ id: RIGHT, when: () => true }]);
    expect(shown()).toEqual(['EffectDot', 'RedDot']);
    expect(target.need('RedDot').position).toMatchObject({ x: 46, y: 16 });
    RedDot.Rm(target);
    expect(target.children).toEqual([]);
  });

  it("corrects the tree when the bag's state is stale", () => {
    let usable = true;
    RedLgc.I.add([{ id: RId.Bag_Item, parent: BUTTON, when: () => usable }]);
    usable = false;
    RedDot.Add(RId.Bag_Item, target);
    expect([shown(), lit()]).toEqual([[], []]);
  });

  it('outside the tree is switched by its caller', () => {
    const steps = [false, true, true, false].map((show) => {
      RedDot.add1(target, { x: 1, y: 2 }, show);
      return `${shown().length}/${target.childrenCount}`;
    });
    expect(steps).toEqual(['0/0', '1/1', '1/1', '0/1']);
  });
});
