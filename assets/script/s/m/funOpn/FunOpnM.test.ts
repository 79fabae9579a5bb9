import { beforeAll, expect, test } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { LobbySlot } from '#s/m/main/functionIds';
import { endFight, heard, pass, setRole, showLobby, shown, startFight, tap } from '#s/m/main/lobby.fixture';
import { loadGameData } from '#tests/support/assets';
import { settle } from '#tests/support/screen';
import { FlyIcn } from './FlyIcn';

beforeAll(loadGameData);

async function announced(): Promise<unknown[]> {
  await settle();
  const icons = GmMgr.I.topUI.children.map((node) => node.getComponent(FlyIcn)?.iconId);
  return icons.map((icon) => rowsOf(Config.I.Cfg_Client_Fn).find(({ PicId }) => PicId === icon)?.Decs);
}

test('functions that open in a fight are shown after its result, one by one, down to the last', async () => {
  await showLobby({ role: { Level: 5 } });
  const arrivals = heard(EId.On_MainCity_ShowEffect);
  expect([await announced(), shown('lbl_name1')?.$Label?.string]).toEqual([[], '天书修炼']);

  startFight();
  endFight();
  setRole({ CurrStage: 30, Level: 8 });
  expect(await announced()).toEqual([]);
  E.I.onE(EId.On_FightResult_Close);
  expect(await announced()).toEqual([]);
  pass(1.7);
  for (const name of ['灵宠', '闯关转盘', '自动闯关']) {
    expect(await announced()).toEqual([name]);
    tap('bgNode');
    pass(1.2);
  }
  expect(arrivals).toEqual([[LobbySlot.pet], [LobbySlot.stage], [LobbySlot.autoStage]]);
  expect([await announced(), shown('lbl_name1')?.$Label?.string]).toEqual([[], '锻造']);
});

test('a pet that comes during a show brings no second one over it', async () => {
  await showLobby();
  setRole({ Level: 2, CurrStage: 10 });
  pass(1.7);
  E.I.onE(EId.On_FightResult_Close);
  pass(1.7);
  expect(await announced()).toEqual(['挂机收益']);
});

test('a show that is swept away with the windows does not hold up the next', async () => {
  await showLobby();
  setRole({ Level: 2, CurrStage: 10 });
  pass(1.7);
  expect(await announced()).toEqual(['挂机收益']);
  GmMgr.I.topUI.clearChildren();
  pass(0.1);
  expect(await announced()).toEqual(['闯关转盘']);
});
