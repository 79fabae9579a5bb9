import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { instantiate, loader, Node, stage } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { dropAll } from '#m/uts/single';
import enterPackage from '#s/reg/entry';
import type { Feature } from '#s/reg/Feature';
import { GameRunTime } from '#s/reg/GameRunTime';
import { loadGameData } from '#tests/support/assets';

const { BottomUI, LobUI, TopUI, MapLoaded } = DragonBallId;
const loginViewHides = vi.fn();

function startGame(features: Feature[]): void {
  DragonBall.I.AddConfig('LoginViewHide', [BottomUI, LobUI, TopUI, MapLoaded], loginViewHides);
  enterPackage(features);
  E.I.onE(EId.On_StartSub);
  E.I.onE(EId.On_Login_Return_RoleInfo);
}

beforeAll(loadGameData);

beforeEach(async () => {
  loginViewHides.mockClear();
  const root = instantiate(await loader.loadAsync('prefab', 'p/com/root'));
  root.need('loginUI').clearChildren();
  stage.canvas.addChild(root);
});

afterEach(() => {
  stage.clear();
  dropAll();
  vi.restoreAllMocks();
});

it('starts the features step by step and waits for the marks of just those that are plugged in', () => {
  const steps: string[] = [];
  const note = (step: string) => () => void steps.push(step);
  startGame([
    { packets: note('packets'), mapScene: note('map'), mainViews: { Bottom1: note('Bottom1') } },
    { attach: note('attach'), models: note('models'), mainViews: { LobUI: note('LobUI') } },
  ]);
  E.I.onE(EId.On_Login_Return_RoleInfo);
  expect(steps).toEqual(['models', 'packets', 'attach', 'map', 'LobUI', 'Bottom1']);
  expect(MapCfg.I.firstLoadMapComplete).toBe(false);

  for (const mark of [LobUI, BottomUI, MapLoaded]) {
    expect(loginViewHides).not.toHaveBeenCalled();
    DragonBall.I.AddOne(mark, true);
  }
  expect(loginViewHides).toHaveBeenCalledOnce();
});

it('shows the other main views and a way out when one throws', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const wayOut = vi.spyOn(LoginMsgBox, 'show').mockImplementation(() => {});
  const Top1 = vi.fn();
  startGame([{ mainViews: { LobUI: () => JSON.parse('{'), Top1 } }]);
  expect(log).toHaveBeenCalledWith('LobUI:', expect.stringContaining('SyntaxError'));
  expect([Top1.mock.calls.length, wayOut.mock.calls.length]).toEqual([1, 1]);
});

it.each([
  ['defaultUI', { notCloseOnce: true }, ['shown', 'gone']],
  ['topUI', { notCloseOnce: true }, ['gone', 'gone']],
  ['sectUI', { forever: true, hideOnClose: true }, ['shown', 'shown']],
  ['tipsUI', { hideOnClose: true }, ['hidden', 'hidden']],
  ['tipsUI', { name: 'ConnectAimn' }, ['shown', 'shown']],
  ['chatUI', {}, ['shown', 'shown']],
] as const)('two clear-outs leave a child of %s with %o %o', (layer, marks, expected) => {
  const child = Object.assign(new Node(), marks);
  GmMgr.I[layer].addChild(child);
  const states = expected.map(() => {
    GameRunTime.I.ClearAll();
    return !child.isValid ? 'gone' : child.active ? 'shown' : 'hidden';
  });
  expect(states).toEqual(expected);
});
