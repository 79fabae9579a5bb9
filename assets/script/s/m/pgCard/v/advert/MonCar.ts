import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { ActM } from '#s/m/activy/ActM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { ShopM } from '#s/m/shop/ShopM';
import { CARD_KIND } from '../../ids';
import { PgM } from '../../PgM';
import { MonIt } from './MonIt';

/** The activity page that advertises the month card or the life card. */
export class MonCar extends BaseActivity {
  CardSprite!: Sprite;
  /** The gift of the first month, the purchase, the daily prize, the privileges, and the month card's note. */
  prices: Node[] = [];
  BtnBuy!: Node;
  EndTime!: Label;

  override Show(actId: number): void {
    super.Show(actId);
    const isMonth = ActM.I().gActTypeById(actId) === CARD_KIND.month;
    const end = isMonth ? PgM.I.getIsMCard() : 0;
    const setting = (block: number) =>
      String(Config.I.Cfg_Config_Data[`${isMonth ? 'Month' : 'Life'}CardPrice${block}`] ?? '');
    const [first, purchase, daily, privileges] = this.prices.slice(0, -1).map((node) => node.need('', MonIt));
    setSprite(this.CardSprite, `i/com/prev/fldt_bm_${isMonth ? 'yuekaBanner' : 'zskbanner'}_6_152`);
    first.node.active = isMonth && !end;
    this.prices[4].active = isMonth;
    if (first.node.active) first.setData(setting(0), '首次开通月卡，额外赠送');
    for (const [index, block] of [purchase, daily].entries()) {
      const [items, ...words] = setting(index + 1).split('|');
      block.setData(items, words.join('\n'));
    }
    privileges.setData('', setting(3));
    this.BtnBuy.active = end <= Now();
    this.EndTime.node.active = end > Now();
    this.EndTime.string = `月卡剩余${toDateFormat(end, 'd')}天`;
  }

  buy(): void {
    ShopM.I.goToCharge();
  }
}
