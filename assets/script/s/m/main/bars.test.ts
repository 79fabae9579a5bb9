import { beforeAll, expect, test, vi } from 'vitest';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { NowS } from '#m/uts/serverClock';
import { BagM } from '#s/m/bag/BagM';
import { DragonM } from '#s/m/dragon/DragonM';
import { GuideM } from '#s/m/guide/GuideM';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { loadGameData } from '#tests/support/assets';
import { settle, textsOf } from '#tests/support/screen';
import { Bottom1 } from './Bottom1';
import { enterMap, heard, pass, setRole, showLobby, shown, tap } from './lobby.fixture';
import { Top1 } from './Top1';

beforeAll(loadGameData);

const top = () => Top1.I as Top1;
const bottom = () => Bottom1.I as Bottom1;

test('the top bar follows the role, and after a rebirth shows that in place of the name', async () => {
  await showLobby({ role: { Level: 12, Coin1: 5, Coin3: 7, Coin4: 6 } });
  expect(textsOf(top().node)).toEqual(['云游散人', '12', '5', '6', '7']);
  setRole({ Level: 2_030_080, Coin3: 9 });
  expect(textsOf(top().node)).toEqual(['2转3重', '80', '5', '6', '9']);
});

test('a frame that the role does not own is reported once the login data is whole, and the head still shows', async () => {
  const { toasts } = await showLobby();
  expect(toasts).toEqual([]);
  E.I.onE(EId.On_Login_Success);
  expect(toasts).toEqual(['服务端数据错误，没有默认数据或者没有使用的数据']);
  expect(top().uHead.__p__).toBe('i/m/roleHead/head-1');
});

test("the first slot shows the shop's currency until the last window closes", async () => {
  await showLobby({ role: { Coin1: 5 } });
  vi.spyOn(BagM.I, 'getNumByIId').mockImplementation((id) => Number(id) * 2);
  const slot = () => [top().txtSilver1.string, top().sp_Silver.__p__];
  E.I.onE(EId.On_ShopItemSelect, 7);
  expect(slot()).toEqual(['14', 'i/m/bag/itIcon/7_h']);
  E.I.onE(EId.On_windowNumChange, false);
  expect(slot()).toEqual(['5', 'i/m/main/com/img_jinbi']);
});

test('with charging off the plus buttons only say so', async () => {
  const { toasts } = await showLobby();
  Game.I.nocharge = 1;
  for (const plus of ['nodeAddSilver', 'nodeAddYuanBao', 'nodeAddXianYu']) tap(plus);
  Game.I.nocharge = 0;
  expect(toasts).toEqual(['暂未开启', '暂未开启', '暂未开启']);
});

test('an event bar takes the place of the currencies for as long as the event lasts', async () => {
  await showLobby();
  const steps = [
    [EId.On_SYMap_Enter, 'ShenYuNode'],
    [EId.On_Top_InSYShowNormall, 'MainMode'],
    [EId.On_Top_InSYShowSYCoin, 'ShenYuNode'],
    [EId.On_YJYMFB_Enter, 'YJYMModel'],
    [EId.On_SYMap_Exit, 'YJYMModel'],
    [EId.On_YJYMFB_Exit, 'MainMode'],
  ] as const;
  for (const [event, row] of steps) {
    E.I.onE(event as typeof EId.On_SYMap_Exit);
    expect(['MainMode', 'normalMode', 'ShenYuNode', 'YJYMModel'].filter(shown), event).toEqual([row]);
  }
});

test.each([
  { isFight: true, MapType: 1, raised: [1, 1] },
  { isFight: false, MapType: 2, raised: [0, 0] },
])('a reconnect with %o', async ({ isFight, MapType, raised }) => {
  await showLobby();
  enterMap(5, { MapType });
  BtlCfg.I.isFight = isFight;
  const events = [heard(EId.On_FIGHT_END), heard(EId.On_MOVE_END)];
  E.I.onE(EId.On_ReLogin_Success);
  expect(events.map(({ length }) => length)).toEqual(raised);
});

test('buttons and entries appear with the level, and say why they do not open', async () => {
  const { toasts } = await showLobby({ role: { Level: 2 } });
  tap('btn_Grade');
  tap('btn_more');
  await settle();
  expect([shown('bJinJi'), shown('btn_SL')]).toEqual([undefined, undefined]);
  Game.I.openTipsSwitch = false;
  setRole({ Level: 50 });
  Game.I.openTipsSwitch = true;
  await settle();
  expect(shown('bJinJi')).toBeDefined();
  tap('btn_SL');
  expect(toasts).toEqual(['角色达到16级开启', '角色达到100级开启']);
  expect(bottom().zhuZhanMore.active, 'a refusal leaves the panel open').toBe(true);
});

test('the dragon comes once; after that the entry asks about the divine domain', async () => {
  await showLobby({ role: { Level: 100, SL_Times: NowS() + 3600 }, guests: /DragCm/ });
  const enterShenYuWithFunc = vi.spyOn(ShenYM.I, 'enterShenYuWithFunc').mockReturnValue();
  for (const asked of [0, 1]) {
    tap('btn_more');
    await settle();
    tap('btn_SL');
    expect(enterShenYuWithFunc).toHaveBeenCalledTimes(asked);
    // As its popup does.
    DragonM.I.hasDragCm = true;
    expect([shown('guest')?.parent?.name, bottom().zhuZhanMore.active]).toEqual(['topUI', false]);
  }
});

test.each([
  [24, ['btn_XianLv']],
  [11, []],
])('opening the panel in the guide of function %i points at %j, and a tap beside closes it', async (funcId, names) => {
  await showLobby();
  GuideM.I.begin({ ...Config.I.Cfg_Guide_Data[0], FuncId: funcId });
  const anchors = heard(EId.On_XSYD);
  const arrow = bottom().btn_more.need('s');
  tap('btn_more');
  pass(0.5);
  expect([anchors[0][0].map(({ Node }) => Node?.name), arrow.angle]).toEqual([names, 90]);
  tap('strong');
  pass(0.3);
  expect([shown('MrePan'), arrow.angle]).toEqual([undefined, 0]);
});
