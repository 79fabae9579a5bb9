import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SetGrey } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';
import { flash } from '#s/uts/flash';
import { BONUS_COINS, type BonusCoin } from '../../../ids';
import { TestM } from '../../TestM';
import { TestN } from '../../TestN';

/** In the order of the rows. */
export const COINS = ['Coin4', 'Coin3'] as const;

const EFFECT = { sheet: 'e/com/ui_8006', frameRate: 12, againMs: 80 };

/** Sells the damage bonuses of a run of the trial. */
export class THmAdd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<THmAdd>({ prefabName: 'p/m/fuBen/test/THmAdd', title: '伤害加成' });
  }

  STipD!: Label;
  SHDes!: Label;
  prices: RichText[] = [];
  buttons: Node[] = [];
  toggles: Node[] = [];
  effects: Node[] = [];

  override onShow(): void {
    const model = TestM.I;
    model.counted = { Coin3: model.bonusOf('Coin3').count, Coin4: model.bonusOf('Coin4').count };
    this.STipD.string = `每次加成可增加角色${model.getBuff().Rate}%的伤害(上限100%)`;
    this.addE(EId.On_RoleAttr_Change, this.redraw);
    this.addE(EId.On_ADD_Cont1, (count) => this.celebrate(this.effects[0], count));
    this.addE(EId.On_ADD_Cont2, (count) => this.celebrate(this.effects[1], count));
    for (const [row, coin] of COINS.entries()) {
      UIMgr.I.clk(this.buttons[row], () => buy(coin), this);
      UIMgr.I.clk(this.toggles[row], () => flipAuto(coin), this);
    }
    this.redraw();
  }

  private redraw(): void {
    for (const [row, coin] of COINS.entries()) {
      const { price, count, most, isAuto, isAtCap } = TestM.I.bonusOf(coin);
      this.prices[row].string = `<color=#8d4a2c>${price}/次(</c>${inGreen(count)}<color=#8d4a2c>/${most})</c>`;
      this.toggles[row].need('checkmark').active = isAuto;
      SetGrey(this.buttons[row], isAtCap);
    }
    this.SHDes.string = `伤害+${TestM.I.damageBonus()}%`;
  }

  private celebrate(holder: Node, times: number): void {
    if (times > 0) flash(holder, EFFECT.sheet, EFFECT.frameRate);
    if (times > 1) this.after(EFFECT.againMs, () => this.celebrate(holder, times - 1));
  }
}

const autoFlags = () => ({
  Coin3: Number(TestM.I.bonusOf('Coin3').isAuto),
  Coin4: Number(TestM.I.bonusOf('Coin4').isAuto),
});

function buy(coin: BonusCoin): void {
  const { FBID, unasked } = TestM.I;
  const auto = autoFlags();
  const send = () => TestN.I.cheer(FBID, Number(coin === 'Coin3'), auto.Coin3, Number(coin === 'Coin4'), auto.Coin4);
  if (TestM.I.bonusOf(coin).isAtCap) {
    MsgToast.ShowWithColor('已达到最大加成次数');
    return;
  }
  const { price } = TestM.I.bonusOf(coin);
  if (!ensure({ id: BONUS_COINS[coin], num: price }, showSources)) return;
  const remember = (ticked: boolean) => void (ticked ? unasked.add(FBID) : unasked.delete(FBID));
  const forget = () => remember(false);
  const str = '<color=#8d4a2c>是否确认消耗仙玉加成？</color>';
  if (coin === 'Coin4' || unasked.has(FBID)) send();
  else Views.RcdTip.Show({ str, togCall: remember }, send, forget, forget);
}

function flipAuto(coin: BonusCoin): void {
  const { isAuto, isAtCap, price } = TestM.I.bonusOf(coin);
  if (!ensure({ id: BONUS_COINS[coin], num: price }, showSources)) return;
  const flip = () => {
    const flags = autoFlags();
    flags[coin] = Number(!isAuto);
    const { Coin3, Coin4 } = flags;
    TestN.I.cheer(TestM.I.FBID, Coin3, Coin3, Coin4, Coin4);
  };
  const name = Config.I.GetCfgItemName(BONUS_COINS[coin]);
  const question = `<color=#8d5d2c>勾选后，本次及后续进入将自动消耗${name}加成至上限值，是否勾选？</c>`;
  if (isAuto || isAtCap) flip();
  else MsgBox.Ask(question, flip);
}
