import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Node, touches } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { Attr, Attribute } from '#s/com/attr/Attribute';
import { ActM } from '#s/m/activy/ActM';
import { fillBag, useRows } from '#s/m/bag/bag.fixture';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { gearId, ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { watchEvent, watchToasts } from '#tests/support/wire';
import { Msg } from '#types/proto';
import { ViewBlock } from './ViewBlock';

let holder: Node;
const source = (id: number) => Config.I.Cfg_ItemSource_Data[id]!;
const watchJumps = () => vi.spyOn(Link.I, 'To').mockClear().mockReturnValue(true);

beforeAll(loadGameData);
beforeEach(async () => {
  useRows({ Cfg_ItemSource: [{ Id: 90, Desc: '活动', FuncId: 600, FuncParam: 'p', FuncId2: '601|602' }] });
  holder = new Node('holder');
  (await showRoot()).defaultUI.addChild(holder);
});

test('a source link leads to the activity that runs, and closes the popups', () => {
  ActM.I().setActiveData([new Msg.Activity({ ActId: 602, Name: '寻宝' })]);
  const jumps = watchJumps();
  const closings = watchEvent(EId.On_ItemTips_Close);
  const onResult = vi.fn();
  ViewBlock.ShowSourceItemMultiByFromID('404|90', holder, onResult);
  expect(textsOf(holder)).toEqual(['<color=#46ff69><u>寻宝</u></c>']);
  touches.tap(holder.children[0]);
  expect([jumps.mock.calls, onResult.mock.calls, closings.length]).toEqual([[[602, 'p']], [[true]], 1]);
  expect(source(90).FuncId).toBe(600);
});

test('a source that is no jump is only told', () => {
  const jumps = watchJumps();
  const toasts = watchToasts();
  expect([ViewBlock.ToItemSource(source(1)), jumps.mock.calls, toasts]).toEqual([false, [], [source(1).Desc2]]);
});

test('from the divine domain a jump waits until it has been left, and then runs once', async () => {
  const jumps = watchJumps();
  const toasts = watchToasts();
  vi.spyOn(ShenYM.I, 'isShow', 'get').mockReturnValue(true);
  let isRefused = true;
  const sureExitShenYu = vi.spyOn(ShenYM.I, 'sureExitShenYu');
  sureExitShenYu.mockImplementation((left) => void (isRefused || left?.()));
  RoleM.I.isFighting = true;
  expect([ViewBlock.ToItemSource(source(90)), toasts]).toEqual([false, ['战斗中，请稍候']]);
  RoleM.I.isFighting = false;
  const leave = async () => {
    ViewBlock.ToItemSource(source(90));
    await settle();
    touches.tap(MsgBox.I!.WFS.confirmBtnNode);
  };
  await leave();
  E.I.onE(EId.On_SY_LoadingClose);
  isRefused = false;
  await leave();
  expect([sureExitShenYu.mock.calls.length, jumps.mock.calls.length]).toEqual([2, 0]);
  E.I.onE(EId.On_SY_LoadingClose);
  E.I.onE(EId.On_SY_LoadingClose);
  expect(jumps).toHaveBeenCalledOnce();
});

test('attribute rows, before the first level and at the last', async () => {
  const level = new Attribute({ attrs: [Attr.of('Attr_1', 30), Attr.of('Attr_6', 250)] });
  ViewBlock.showAttrAdd(null, level, holder, '', '+');
  await settle();
  expect(textsOf(holder)).toEqual(['生命：0', '+30', '暴击：0%', '+2.5%']);
  ViewBlock.showAttrAdd({ attrs: level.attrs.slice(1) }, null, holder);
  await settle();
  expect(textsOf(holder)).toEqual(['暴击：2.5%', '已满级']);
});

test('sockets show gems and locks, and empty again', async () => {
  useRows({ Cfg_EquipMosaic: [1, 2, 3, 4, 5].map((Socket) => ({ Socket, Quality: Socket })) });
  fillBag([
    { Id: 'piece', IId: gearId(0, 1, 3), N: 1 },
    { Id: 'gem', IId: ITEM.ruby, N: 1 },
  ]);
  const sockets = async (MosaicInfo: { Id: string; Typ: number }[]) => {
    ViewBlock.ShowStoneInfo({ ItemId: 'piece', MosaicInfo }, holder);
    await settle();
    const sprites = holder.children.flatMap((list) => list.children.map((socket) => socket.need('gem').$Sprite));
    return sprites.map((sprite) => (sprite?.enabled ? sprite.__p__?.split('/').pop() : ''));
  };
  expect(await sockets([{ Id: 'gem', Typ: 2 }])).toEqual(['', '304_h', '', 'img_suo2', 'img_suo2']);
  expect(await sockets([])).toEqual(['', '', '', 'img_suo2', 'img_suo2']);
});

test('a stamina item is asked about until the player has had enough of that', () => {
  fillBag([{ Id: 'pill', IId: ITEM.herb, N: 1 }]);
  const ask = vi.spyOn(UIMgr.I, 'showWinFSmall1').mockReturnValue();
  const onUse = vi.fn();
  ViewBlock.usePower(ITEM.herb, '', onUse, 'boss');
  (ask.mock.calls[0][2] as { noTipCall(ticked: boolean): void }).noTipCall(true);
  for (const key of ['boss', 'other']) ViewBlock.usePower(ITEM.herb, '', onUse, key);
  expect([ask.mock.calls.length, onUse.mock.calls.length]).toEqual([2, 1]);
});
