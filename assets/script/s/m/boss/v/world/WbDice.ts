import type { Label, Node, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import type { BgItem } from '#s/com/item/BgItem';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { ShieldState } from '../../ids';

/** The world boss's shield event: once the shield is broken all may throw, and the highest takes the prize. */
export class WbDice extends CmpBse {
  body!: Node;
  title!: Label;
  prize!: BgItem;
  own!: Label;
  best!: Label;
  roll!: Node;
  auto!: Toggle;

  override onEnable(): void {
    const { id, num } = String2Item(Config.I.Cfg_Boss_CfgCfg_Data.WorldDicePrize);
    this.prize.fill({ IId: id, N: num }, { needName: false });
    this.addE(EId.On_WBShieldInfoChange, this.diceShow);
    this.diceShow();
  }

  override onDisable(): void {
    E.I.remAll(this);
  }

  override uptPerS(): void {
    this.diceShow();
  }

  throwDice(): void {
    BossN.I.rollDice();
  }

  switchAuto({ isChecked }: Toggle): void {
    BossM.I.isAutoDice = isChecked;
    if (isChecked) this.throwDice();
  }

  private diceShow(): void {
    const { State, EndTime, MyPoints, MaxPoints, MaxNick } = BossM.I.wbShield;
    // The boss may go with its shield unbroken.
    const stands = State === ShieldState.standing && !BossM.I.isWorldOver;
    const left = EndTime - Now();
    this.body.active = stands || (State > ShieldState.standing && left > 0);
    if (!this.body.active) return;
    this.title.string = stands ? '首领护盾' : State === ShieldState.dice ? `破盾拼点 ${left}秒` : '拼点结束';
    this.own.string = stands ? '击破护盾后拼点' : `我的点数：${MyPoints || '未投掷'}`;
    this.best.string = MaxPoints ? `${MaxNick} ${MaxPoints}点` : '点数最高者得奖';
    this.roll.active = State === ShieldState.dice && !MyPoints;
    this.auto.isChecked = BossM.I.isAutoDice;
  }
}
