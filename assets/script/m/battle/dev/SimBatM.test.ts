import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { SceneBattle } from '#m/battle/SceneBattle';
import { BATTLE_TYPE, CLIENT_SHOW_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { heard, pass } from '#m/map/world.fixture';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { IndexGlobal } from '#page/IndexGlobal';
import { SKILL } from '#table/battle';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot } from '#tests/support/screen';
import { Msg, ProtoId } from '#types/proto';
import { BatSS } from './BatSS';
import { SimBatM } from './SimBatM';
import { FIGHT_TOOL, SimBatN } from './SimBatN';

const STEP_SECONDS = 4;
const unit = (P: number) => new Msg.FightUnit({ P, T: UNIT_TYPE.Monster, AnimId: 2001, H: 100, MH: 100 });
const blow = (P: number, target: number, V: number) => {
  const E = [new Msg.FightEffect({ K: CLIENT_SHOW_TYPE.DEFAULT_ATTACK, V })];
  return new Msg.FightStep({ P, R: 1, S: SKILL.strike, U: [new Msg.AtkUnit({ P: target, E })] });
};

function startFight(): void {
  const U = [unit(3), unit(13), unit(14)];
  const S = [blow(3, 13, 100), blow(14, 3, 30), blow(3, 14, 100)];
  E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, new Msg.S2CBattlefieldReport({ T: BATTLE_TYPE.QieCuo, Idx: 1, U, S }));
}

/** The hit points of the figures; null for one that is out of sight. */
const shown = () => SceneBattle.instance?.fight?.field.all.map(({ figure }) => (figure.active ? figure.hp : null));

async function press(button: 'next' | 'back' | 'runOrPause', seconds = STEP_SECONDS) {
  BatSS.I![button]();
  await pass(seconds);
  return shown();
}

beforeAll(loadGameData);
beforeEach(async () => {
  await showRoot();
  UIMgr.I.createUi({ prefabName: UI_PH.Battle, parent: GmMgr.I.battle });
  await settle();
  MapCfg.I.isLoadMapComplete = true;
  IndexGlobal.mode = 'DEV';
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  vi.spyOn(NetMgr.I, 'sendMessage').mockReturnValue();
  onTestFinished(() => {
    IndexGlobal.mode = 'Product';
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
});

test('a fight waits however long, goes on and back with its hit points and deaths, and ends once', async () => {
  const ended = heard(EId.On_FIGHT_END);
  SimBatM.I.setSwitch(true);
  startFight();
  await pass(30);
  expect(await press('back')).toEqual([100, 100, 100]);
  expect(await press('next')).toEqual([100, null, 100]);
  expect(await press('next')).toEqual([70, null, 100]);
  expect(await press('back')).toEqual([100, null, 100]);
  expect(await press('back')).toEqual([100, 100, 100]);
  expect(ended).not.toHaveBeenCalled();

  await press('runOrPause', 3 * STEP_SECONDS);
  expect([ended.mock.calls.length, BatSS.I]).toEqual([1, null]);
  startFight();
  await pass(10);
  expect(await press('next')).toEqual([100, null, 100]);
});

test('going back out of a running fight brings nobody back who had fallen before that step', async () => {
  SimBatM.I.setSwitch(true);
  startFight();
  await pass(10);
  BatSS.I!.runOrPause();
  while (SimBatM.I.StepIdx < 2) await pass(0.1);
  expect(await press('back')).toEqual([100, null, 100]);
  expect(await press('next')).toEqual([70, null, 100]);
});

test.each([
  ['is off', 'DEV', false, false],
  ['is on outside development mode', 'Product', true, true],
  ['goes off while the fight is held', 'DEV', true, false],
  ['goes on in the middle of the fight', 'DEV', false, true],
] as const)('a fight plays to its end when the switch %s', async (_, mode, atFirst, later) => {
  const ended = heard(EId.On_FIGHT_END);
  IndexGlobal.mode = mode;
  SimBatM.I.setSwitch(atFirst);
  startFight();
  await pass(STEP_SECONDS);
  SimBatM.I.setSwitch(later);
  await pass(3 * STEP_SECONDS);
  expect([ended.mock.calls.length, BatSS.I]).toEqual([1, null]);
});

test('an overlay that arrives after its fight has ended closes itself', async () => {
  SimBatM.I.setSwitch(true);
  startFight();
  SceneBattle.instance!.skipBattle();
  await pass(1);
  expect(GmMgr.I.fightUI.getChildByName('BatSS')).toBeNull();
});

test("the fight tool's replies are kept, unless they are no JSON; each is announced", () => {
  const told = heard(EId.On_TestBat_GMFight);
  vi.spyOn(console, 'error').mockReturnValue();
  const replies = [
    [FIGHT_TOOL.list, '["a"]'],
    [FIGHT_TOOL.load, '{"b":1}'],
    [FIGHT_TOOL.list, '<html>'],
    ['Other', '[2]'],
  ];
  void SimBatN.I;
  for (const [Fun, Data] of replies) E.I.onNE(ProtoId.S2CGMFightTools_ID, { Fun, Data });
  expect([SimBatM.I.GMToolsDataList, SimBatM.I.GMToolsCfgData]).toEqual([['a'], { b: 1 }]);
  expect(told.mock.calls.flat()).toEqual(replies.map(([Fun]) => Fun));
});
