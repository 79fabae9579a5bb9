import { expect, test, vi } from 'vitest';
import { GrowthSheet } from '#dev/GrowthSheet';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { AmeM } from '#s/m/ameTip/AmeM';
import { countOf, grant, setAttrs, tellItems } from '#sandbox/services';
import { gearId, ITEM } from '#table/items';
import { FEATURE, WIDGET_ITEM } from '#table/widgets';
import { FIELD, playHeadless } from '#tests/support/headless';
import { BuyTmsTip } from './item/BuyTmsTip';
import { ZhanLiUp } from './notice/ZhanLiUp';
import { askUnlessTicked, isUnasked } from './unasked';
import { BuyTip } from './v/BuyTip';
import { ItemSourcePanel } from './v/ItemSourcePanel';
import { RcdTip } from './v/RcdTip';
import { Reward1 } from './v/Reward1';

const nameOf = (itemId: number) => Config.I.GetCfgItemName(itemId);

test('the one source panel takes each new call whole, and only a jump closes it', async () => {
  const game = await playHeadless();
  const first = vi.fn();
  const second = vi.fn();
  await game.tap('nodeAddSilver');
  await game.see({ text: '获取材料' });
  ItemSourcePanel.Show(ITEM.silver, true, first, '升级所需');
  await game.see({ text: '升级所需' });
  ItemSourcePanel.Show(ITEM.silver, true, second);
  await game.gone({ text: '升级所需' });
  await game.tap({ text: '挑战关卡', within: 'ItemSourcePanel' });
  expect(second).not.toHaveBeenCalled();
  await game.tap({ text: '出售装备' });
  await game.see('Bag');
  await game.gone('ItemSourcePanel');
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});

test('nothing lies over what a popup opens: a dialog, or the feature that its item leads to', async () => {
  const game = await playHeadless({ veteran: 1 });
  Views.PrsInf.Show();
  await game.tap('btn_changeName');
  await game.tap('ChaNam/girl');
  await game.tap('WinFS1/btn_close');
  const popups = {
    BuyTip: () => BuyTip.Show('road', ITEM.feather),
    Reward1: () => Reward1.Show([{ Itemid: ITEM.feather, Itemnum: 1 }]),
  };
  for (const [popup, open] of Object.entries(popups)) {
    open();
    await game.tap(`${popup}/BgItem`);
    await game.tap({ text: '商城', within: 'InfItm' });
    await game.see('ShopP');
    await game.tap('btn_back');
    await game.see(popup);
  }
});

test('a gain of equipment rises piece by piece, and wearing it counts the power up', async () => {
  const game = await playHeadless();
  expect(game.shows('ZhanLiUp') || game.shows('LevelUp')).toBe(false);
  // The quick tip would put them on first.
  AmeM.I.AddItem = () => {};
  const pieces = [1, 2, 3].map((part) => gearId(0, part, 4));
  grant(
    game.player,
    pieces.map((IId) => ({ IId, N: 1 })),
  );
  for (const piece of pieces) await game.see({ text: nameOf(piece), within: 'EquipToast' });
  await game.gone('EquipToast');

  const before = RoleM.I.d.FightValue;
  await game.tap('btn_pkg');
  await game.tap(`item${pieces[0]}`);
  await game.tap('bEquip');
  await game.see({ text: `+${RoleM.I.d.FightValue - before}`, within: 'ZhanLiUp' });
  await game.see({ text: `${RoleM.I.d.FightValue}`, within: 'ZhanLiUp' });
});

test('of the rises during an animation the last is shown; a fall is never shown', async () => {
  const game = await playHeadless();
  const base = RoleM.I.d.FightValue;
  ZhanLiUp.Show(base + 50);
  await game.see({ text: '+50', within: 'ZhanLiUp' });
  for (const rise of [60, 80]) ZhanLiUp.Show(base + rise);
  await game.see({ text: '+30', within: 'ZhanLiUp' });
  await game.gone('ZhanLiUp');
  ZhanLiUp.Show(base + 40);
  await game.pass(0.5);
  expect(game.shows('ZhanLiUp')).toBe(false);
  ZhanLiUp.Show(base + 45);
  await game.see({ text: '+5', within: 'ZhanLiUp' });
});

test('a level gained by a won stage shows the old and the new one', async () => {
  const game = await playHeadless({ map: '' });
  grant(game.player, { IId: ITEM.experience, N: 99 });
  await game.tap('btnGKa');
  await game.tap('btnGo');
  await game.see('LevelUp/levels', 120);
  expect(game.texts('LevelUp')).toEqual(['1', `${RoleM.I.getLevel()}`]);
  await game.gone('LevelUp');
});

test('levels that pills bring are told over the bag, and their power with them', async () => {
  const game = await playHeadless({ ...FIELD, level: 30 });
  grant(game.player, { IId: ITEM.greenPill, N: 300 });
  await game.tap('btn_pkg');
  await game.tap('btnItm');
  await game.tap(`item${ITEM.greenPill}`);
  await game.tap('submit');
  await game.see('LevelUp/levels', 5);
  expect(game.shows('BagPg')).toBe(true);
  await game.see({ text: `${RoleM.I.d.FightValue}`, within: 'ZhanLiUp' }, 8);
});

test('from the bag a casket previews its looks, and a rune shows its features and is sold', async () => {
  const game = await playHeadless();
  grant(game.player, `${WIDGET_ITEM.robeCasket}:1`);
  const [rune] = grant(game.player, `${WIDGET_ITEM.fireRune}:1`);
  tellItems(game.player, [Object.assign(rune, { FeatureId: [FEATURE.vital] })]);
  await game.tap('btn_pkg');
  await game.tap('btnItm');
  await game.tap(`item${WIDGET_ITEM.robeCasket}`);
  await game.tap('btn_preview');
  await game.tap({ text: nameOf(108_061), within: 'ItmPv/list' });
  expect(game.texts('ItmPv/caption')).toEqual([nameOf(108_061)]);
  expect(game.texts('ItmPv/list')).toContain('未激活');
  expect(game.shows('ItmPv/left')).toBe(false);
  await game.tap('ItmPv/right');
  await game.see('ItmPv/left');
  await game.tap('WinFS1/btn_close');

  await game.tap('btnShH');
  await game.tap(`item${rune.IId}`);
  await game.see({ text: '攻击+45' });
  expect(game.texts('InfFuShi/features')).toEqual(['【特技】', '【长生】生命+300']);
  await game.tap('InfFuShi/sellBtn');
  await game.tap('confirm');
  await game.until('the rune is sold', () => countOf(game.player, rune.IId) === 0);
});

test('automatic buying is ticked only on confirmation, and a remembered answer stays remembered', async () => {
  const game = await playHeadless();
  UIMgr.I.showWindowFrameBig({ prefabName: 'p/dev/GrowthSheet' });
  const isTicked = () => game.shows('autoBuy/on');
  await game.tap('autoBuy');
  await game.tap('cancel');
  expect(isTicked()).toBe(false);
  await game.tap('autoBuy');
  await game.tap('BuyTip/tog');
  await game.tap('confirm');
  expect(isTicked()).toBe(true);
  // A new player cannot pay for five thousand feathers.
  await game.tap('raise');
  await game.see({ text: '元宝', within: 'ItemSourcePanel' });
  const { cost } = game.find('GrowthSheet')!.need('', GrowthSheet);
  cost.setData(ITEM.silver, 500);
  setAttrs(game.player, { Coin1: 700 });
  await game.until('the cost follows the purse', () => cost.count.string === '700/500');

  const agreed = vi.fn();
  UIMgr.I.showWindowFrameSmall({ prefabName: 'p/com/BuyTip' }, ITEM.feather, 'Sample', 1, agreed);
  await game.pass(1);
  expect(agreed).toHaveBeenCalledExactlyOnceWith(true);
  expect([game.shows('BuyTip'), isUnasked(`BuyTipSample${ITEM.feather}`)]).toEqual([false, true]);
});

test('the box for extra attempts leaves a foreign box alone, and stops buying after the last', async () => {
  const game = await playHeadless();
  const offer = { id: ITEM.ingot, num: 50, left: 1 };
  const buy = vi.fn(() => {
    offer.left = 0;
  });
  MsgBox.Show('别的提示');
  await game.see({ text: '别的提示' });
  const foreign = MsgBox.I;
  BuyTmsTip.Show(0, () => offer, buy);
  await game.pass(1);
  expect(foreign?.label.string).toBe('别的提示');
  foreign?.colse();
  await game.pass(1);
  await game.tap('confirm');
  expect(game.texts('MsgBox').join()).toContain('(0/0)');
  await game.tap('confirm');
  await game.gone('MsgBox');
  expect(buy).toHaveBeenCalledOnce();
});

test('a countdown closes the question without answering it', async () => {
  const game = await playHeadless();
  const answer = vi.fn();
  const closeCall = vi.fn();
  RcdTip.Show({ str: '{1}秒后开始', time: 2, closeCall }, answer, answer);
  for (const text of ['2秒后开始', '1秒后开始', '0秒后开始']) await game.see({ text });
  await game.gone('RcdTip');
  expect([closeCall.mock.calls.length, answer.mock.calls.length]).toEqual([1, 0]);
});

test('a tick spares its question, whatever the price, until another role logs in', async () => {
  const game = await playHeadless();
  const buy = vi.fn();
  const ask = (price: number) => askUnlessTicked({ key: 'road', text: `是否花费${price}？` }, buy);
  ask(160);
  await game.tap('MsgBox/togLabel');
  await game.tap('cancel');
  ask(9999);
  expect([buy.mock.calls.length, game.shows('MsgBox')]).toEqual([1, false]);
  RoleM.I.d.UserId++;
  ask(160);
  await game.see({ text: '是否花费160？' });
});
