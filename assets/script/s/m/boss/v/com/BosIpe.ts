import type { Label, ProgressBar, Sprite, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { MINUTE } from '#m/uts/timeUnits';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { BossN } from '../../BossN';
import { InspireM } from '../../InspireM';
import { InspirePay } from '../../ids';

/** The popup that sells the attack bonus of a boss scene. */
export class BosIpe extends WinSm<WinFS1> {
  /** The records: `getIpe`, `getBuf`, `autoIpe`. */
  static override get I(): InspireM {
    return InspireM.I;
  }

  static show(): void {
    UIMgr.I.showWinFSmall1<BosIpe>({ prefabName: 'p/m/boss/BosIpe', title: '鼓舞' });
  }

  bonus!: Label;
  bar!: ProgressBar;
  left!: Label;
  rule!: Label;
  /** For ingots, then for jade. */
  coins: Sprite[] = [];
  prices: Label[] = [];
  auto!: Toggle;

  override onShow(): void {
    const { InspireStep, InspireMost, InspireSeconds } = Config.I.Cfg_Boss_CfgCfg_Data;
    this.rule.node.active = InspireMost > 0;
    this.rule.string = `每次鼓舞攻击+${InspireStep}%，最高${InspireMost}%，持续${InspireSeconds / MINUTE}分钟`;
    [InspirePay.ingot, InspirePay.jade].forEach((pay, index) => {
      const { id, num } = InspireM.I.priceOf(pay);
      setItemIcon(this.coins[index], id, true);
      PriceTag.Show(this.prices[index], id, num);
    });
    this.addE(EId.On_MultiBossInspireChange, this.uptPerS);
    this.uptPerS();
  }

  override uptPerS(): void {
    const model = InspireM.I;
    const end = model.getIpe()?.InspireTimestamp ?? 0;
    this.bonus.string = `攻击+${model.getBuf()}%`;
    this.bar.progress = model.getBuf() / (Config.I.Cfg_Boss_CfgCfg_Data.InspireMost || 1);
    this.left.string = end > Now() ? `剩余时间 ${toDateFormat(end, 'i:s')}` : '尚未鼓舞';
    this.auto.isChecked = model.isAuto;
  }

  withIngots(): void {
    this.buy(InspirePay.ingot);
  }

  withJade(): void {
    this.buy(InspirePay.jade);
  }

  switchAuto({ isChecked }: Toggle): void {
    InspireM.I.isAuto = isChecked;
  }

  private buy(pay: InspirePay): void {
    const { InspireMost } = Config.I.Cfg_Boss_CfgCfg_Data;
    if (InspireMost && InspireM.I.getBuf() >= InspireMost) MsgToast.Show('鼓舞已达上限');
    else if (ensure(InspireM.I.priceOf(pay), sayLacking)) BossN.I.c2SIpe(pay);
  }
}
