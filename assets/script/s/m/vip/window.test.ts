import { expect, test } from 'vitest';
import { Views } from '#m/ui/Views';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { setAttrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { DayGift } from './kinds';
import { SpVipM } from './SpVipM';
import { VipM } from './VipM';
import { VipN } from './VipN';
import { VipDRw } from './v/VipDRw';

test('a new level is announced; its prize, its privileges, the daily gift and the contacts', async () => {
  const game = await playHeadless();
  setAttrs(game.player, { VipExp: 8000, Recharge: 8000 });
  await game.see('VipUp');
  await game.gone('VipUp');
  await game.until('the badge of the SVIP tier', () => RDM.I.isRed(RId.VIP_SVipLabel));
  await game.tap('btnVip');
  await game.tap('btnGet');
  await game.see({ text: 'VIP2礼包' });
  expect(VipM.I.hadGP(1)).toBe(true);
  await game.tap('btnPrivileges');
  await game.tap('VipPg/btnRight');
  await game.see({ text: 'VIP3特权' });
  await game.tap('btn_close');
  await game.tap({ text: 'SVIP' });
  await game.tap('btnGift');
  await game.tap('VipDRw/btnGet');
  await game.see('VipDRw/claimed');
  expect(VipM.I.dayGiftState()).toBe(DayGift.Claimed);
  await game.tap('btn_close');
  await game.tap('btnContact');
  await game.see('btnCopy');
  expect(SpVipM.I.getCopy()).toBe('专属客服:800001,贵宾热线:800002');
});

test('the daily gift can be claimed again in a window that is open over midnight', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T23:59:30' });
  setAttrs(game.player, { VipLevel: 12 });
  VipN.I.C2SGetVipDayGift();
  VipDRw.Show();
  await game.see('VipDRw/claimed');
  await game.see('VipDRw/btnGet', 45);
});

test('a level that is reached under a window points at no button that nobody sees', async () => {
  const game = await playHeadless();
  Views.AllGft.Show();
  await game.see('AllGft');
  setAttrs(game.player, { VipExp: 8000, Recharge: 8000 });
  await game.see('VipUp');
  await game.gone('VipUp', 3);
});

test('contacts are found by area and channel, and split where parts are missing', () => {
  const model = new SpVipM();
  const contact = (AreaId: number, ChatAccount = '') => ({ AreaId, ChannelId: '3|5', ChatAccount });
  model.saveChan({ data: [contact(17, 'A:1|B|:9'), contact(2)] });
  expect([model.anaLyInf(17, 4), model.getMinServer(5), model.getMinServer(4)]).toEqual(['', 2, 1]);
  model.anaLyInf(17, 5);
  expect([model.getTitList(), model.getNumList()]).toEqual([
    ['A:', 'B:'],
    ['1', '9'],
  ]);
});
