/*
 * Opens the popup with a readable and an unreadable order, and checks what it shows, what reaches
 * `pay2` and that it goes away. `pay2` is replaced by a spy, so no payment starts.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { stage, touches } from '#engine';
import { box } from '#engine/testing';
import { GmMgr } from '#m/mgr/GmMgr';
import { iOSSDK, PayKind } from '#m/sdk/iOSSDK';
import { loadGameData, loadsDone } from '#tests/support/assets';
import { PayType } from './PayType';

const ORDER = JSON.stringify({ goods_name: '月卡', price: 1990 });

/**
 * The step after loading lets `start` fill in the labels, which callers read at once.
 */
async function open(data: string): Promise<PayType> {
  PayType.Show({ data });
  await loadsDone();
  stage.step();
  return PayType.instance!;
}

beforeAll(loadGameData);
beforeEach(() => {
  const layers = box('root').addComponent(GmMgr);
  layers.tipsUI = box('tipsUI', 720, 1280, layers.node);
});
afterEach(() => stage.clear());

it('shows the order and pays once, in the chosen way, however often the button is tapped', async () => {
  const pay = vi.spyOn(iOSSDK.I, 'pay2').mockImplementation(() => {});
  await open(ORDER);
  const popup = await open(ORDER);
  expect([popup.txt_goodsname.string, popup.txt_addValue.string]).toEqual(['月卡', '19.9']);
  touches.tap(popup.Type1.need('toggle2'));
  // Taken beforehand, since the first tap destroys the popup; the second must hit nothing there.
  const button = popup.BtnPay.toWorld();
  for (const time of [0, 100]) {
    touches.begin(button, time);
    touches.end(button, time + 50);
  }
  stage.step();
  expect([pay.mock.calls, PayType.instance]).toEqual([[[PayKind.alipay, ORDER]], null]);
});

it('opens and closes with an unreadable order', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Parsing throws inside `start`, which catches it, so the price label stays empty.
  const popup = await open('<html>');
  expect(popup.txt_addValue.string).toBe('');
  touches.tap(popup.BtnClose);
  expect(popup.isValid).toBe(false);
});
