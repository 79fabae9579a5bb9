import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { instantiate, loader, touches } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config, type Row } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapType } from '#m/cfg/mapKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { Now } from '#m/uts/serverClock';
import { SceQut } from '#s/com/SceQut';
import { SSLBBtn } from '#s/com/SSLBBtn';
import { type QuickOffer, QukBuy } from '#s/com/v/QukBuy';
import { BagM } from '#s/m/bag/BagM';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { CrcyN } from '#s/m/exChag/CrcyN';
import { SSLBM } from '#s/m/newAct/sslb/SSLBM';
import { SSLBN } from '#s/m/newAct/sslb/SSLBN';
import { SetM } from '#s/m/set/SetM';
import { MallType } from '#s/m/shop/ids';
import { ShopN } from '#s/m/shop/ShopN';
import { ITEM } from '#table/items';
import { shelf } from '#table/shelves';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { holdClock, watchEvent, watchRequests, watchToasts } from '#tests/support/wire';

let toasts: string[];
beforeAll(loadGameData);
beforeEach(async () => {
  await showRoot();
  watchRequests();
  toasts = watchToasts();
});
afterEach(() => {
  vi.restoreAllMocks();
});

const own = (count: number) => vi.spyOn(BagM.I, 'getNumByIId').mockReturnValue(count);

describe('leaving a scene', () => {
  const HERE = 7;
  function standOn(JumpNFrame: number) {
    const map = { MapId: HERE, Name: '妖王巢穴', InstanceType: MapType.DRBOSS, JumpNFrame };
    MapCfg.I.currentMapProtoData = map as Row<'Cfg_Map_Data'>;
    return { left: watchEvent(EId.On_AutoGameBackMap), goOn: vi.fn() };
  }

  it.each([
    [0, 8],
    [1, HERE],
  ])('needs no dialog with the flag %i for the map %i, and goes on only once', (flag, target) => {
    const { left, goOn } = standOn(flag);
    SceQut.Show(target, goOn, 'data');
    expect(left).toHaveLength(1);
    SceQut.quitMap();
    expect(goOn.mock.calls).toEqual([['data']]);
  });

  it('waits out a battle, and goes on although the stop of hosting is not confirmed yet', async () => {
    const { left, goOn } = standOn(1);
    SetM.I.AutoHelperState = true;
    SceQut.Show(8, goOn);
    await settle();
    touches.tap(MsgBox.I!.WFS.confirmBtnNode);
    await settle();
    expect(textsOf(SceQut.I!.node)).toContain('妖王巢穴');

    BtlCfg.I.isFight = true;
    touches.tap(SceQut.I!.Confirm);
    expect([toasts, left]).toEqual([['战斗中，请稍候'], []]);
    BtlCfg.I.isFight = false;
    SceQut.quitMap();
    expect(goOn).not.toHaveBeenCalled();
    touches.tap(SceQut.I!.Confirm);
    expect([goOn.mock.calls.length, SceQut.I]).toEqual([1, null]);
  });

  it('stops when the player stays in his team', async () => {
    const { left, goOn } = standOn(0);
    SetM.I.AutoHelperState = true;
    vi.spyOn(CTeamM.I, 'checkInSceTeam').mockImplementationOnce((answer) => answer(0));
    SceQut.Show(8, goOn);
    await settle();
    expect([left, goOn.mock.calls, MsgBox.I]).toEqual([[], [], null]);
  });
});

describe('the quick buy', () => {
  const buy = vi.fn();
  async function offer(fields: Partial<QuickOffer> = {}) {
    buy.mockClear();
    const [row] = shelf(MallType.quick, ITEM.ingot, [{ item: ITEM.greenPill, price: 50, sale: 8 }]);
    Object.assign(Config.I.Cfg_ShopCity_ByItem, { [ITEM.greenPill]: [{ ...row, GoodsID: 5 }] });
    vi.spyOn(ShopN.I, 'cBuy').mockImplementation(buy);
    QukBuy.Show({ itemId: ITEM.greenPill, itemNum: 2, ...fields });
    await settle();
    return GmMgr.I.topUI.getComponentsInChildren(QukBuy)[0];
  }

  it('stays open while the money is short, then buys', async () => {
    const callBack = () => {};
    const dialog = (await offer({ callBack }))!;
    expect(textsOf(dialog.node)).toEqual(['当前道具不足，是否购买经验丹?', '单价', '40']);
    own(79);
    touches.tap(dialog.WFS.confirmBtnNode);
    expect([toasts, dialog.isValid]).toEqual([['元宝不足'], true]);
    own(80);
    touches.tap(dialog.WFS.confirmBtnNode);
    expect([buy.mock.calls, dialog.isValid]).toEqual([[[5, 2, callBack]], false]);
  });

  it.each([{ itemNum: 0 }, { itemId: ITEM.silver }, { timeOut: 1 }])('closes at once for %o', async (fields) => {
    expect(await offer(fields)).toBeUndefined();
  });

  it('closes when the time is up, and sends out of the scene who declines', async () => {
    const pass = holdClock();
    const sentOut = watchEvent(EId.On_BossOutScene);
    const timed = (await offer({ timeOut: Now() + 3 }))!;
    pass(2000);
    expect(textsOf(timed.node)).toContain('1');
    pass(1000);
    expect([timed.isValid, sentOut]).toEqual([false, []]);
    touches.tap((await offer({ timeOut: Now() + 3 }))!.WFS.cancelBtnNode);
    expect(sentOut).toHaveLength(1);
  });
});

it('sells pet shares up to the limit, and none during the revival', async () => {
  const node = instantiate(await loader.loadAsync('prefab', 'p/com/SSLBBtn'));
  GmMgr.I.defaultUI.addChild(node);
  const buttons = node.getComponent(SSLBBtn)!;
  const share = { PetId: 3, MyAmount: 9 };
  Object.assign(Config.I.Cfg_1RMBPet, { 1: { 3: { ActId: 1, PetId: 3, LimitAmount: 10 } } });
  SSLBM.I.LBData[1] = share;
  vi.spyOn(CrcyN.I, 'scCharg').mockImplementation((id) => toasts.push(`pay ${id}`));
  vi.spyOn(SSLBN.I, 'sendExchangeGift').mockImplementation((_, id) => toasts.push(`exchange ${id}`) > 0);
  buttons.init({ ActId: 1, GoodID: 4, CostNum: 6, Items: '1:60', Price: 10, ItemStr: '' });
  own(60);
  await settle();
  const tapBoth = () => {
    for (const button of [buttons.btnBuy, buttons.btnExe]) touches.tap(button);
    return new Set(toasts.splice(0));
  };
  expect(tapBoth()).toEqual(new Set(['pay 4', 'exchange 4']));
  share.MyAmount = 10;
  expect(tapBoth()).toEqual(new Set(['最多购买(兑换)10份']));
  buttons.uptSta(true);
  expect(tapBoth()).toEqual(new Set(['复活期间暂无法操作，请耐心等待']));
});
