import type { Node, RichText } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';
import { TierTab } from '../../ids';
import { RushM } from '../../RushM';
import { RushN } from '../../RushN';
import { CBRnIt } from './CBRnIt';
import { OFFER_STRIP } from './CBTeHu';

const BANNERS = {
  [TierTab.recharge]: 'banner_chongbangleichong',
  [TierTab.singleRecharge]: 'banner_danbichongzhi',
  [TierTab.spending]: 'banner_chongbangxiaofei',
};
const TIPS = {
  withDiamonds: '<color=#46ff69>充值</c>或<color=#46ff69>金钻兑换</c>指定档位仙玉可领奖，多次充值或兑换不累加',
  plain: '通过<color=#46ff69>充值界面购买</c>指定档位仙玉可领奖，多次充值不累加',
};

/** The tiers of a rush for recharging or spending. */
export class ChBnRn extends BaseActivity {
  list!: List;
  banner!: Node;
  tipBand!: Node;
  tip!: RichText;

  private tabType = TierTab.recharge;

  stData(actId: number, tabType: TierTab): void {
    this.actId = actId;
    this.tabType = tabType;
  }

  override start(): void {
    ActBnr.ActBannerS(this.banner, OFFER_STRIP);
  }

  override Show(actId: number): void {
    this.actId = actId;
    this.head?.show(actId, `i/m/xinFCB/${BANNERS[this.tabType]}`);
    this.tipBand.active = this.tabType === TierTab.singleRecharge;
    const tip = GmCfg.I.os_IOSPayOrTTGame ? TIPS.withDiamonds : TIPS.plain;
    this.tip.string = `<outline color=#080300 width=1><color=#ffffff>${tip}</c></outline>`;
    this.addEach([EId.On_Count_Task, EId.On_Task_Change], this.fill);
    this.fill();
    RushN.I.CActTask(actId);
  }

  renderLine(item: Node, index: number): void {
    const line = RushM.I.gTaskInf(this.actId)?.[index];
    if (line) item.need('', CBRnIt).stData(line);
  }

  private fill(): void {
    this.list.numItems = RushM.I.gTaskInf(this.actId)?.length ?? 0;
  }
}
