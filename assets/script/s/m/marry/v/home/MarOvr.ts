import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { canPay } from '#s/m/bag/costs';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { GREEN, openDialog, RED, say } from '../com/helpers';

const GREY = '#747474';

/** The conditions of a dissolution, and its button. */
export class MarOvr extends WinSm<WinFS1> {
  static Show(): void {
    openDialog('MarOvr', '斩断仙缘');
  }

  freePanel!: Node;
  conditions!: Node;
  lines: RichText[] = [];
  ticks: Node[] = [];
  times!: Node;
  timesLeft!: Label;

  private isActive = false;
  private isMatch = false;

  override onShow(): void {
    this.addE(EId.On_Marry_Divorce, this.colse);
    this.upUi();
  }

  /** Where the day of the binding isn't known, the server decides. */
  dissolve(): void {
    if (this.isActive || this.isMatch || !MarryM.I.getMarDay()) MarryN.I.CSDivorce();
    else say('未满足解除仙缘条件');
  }

  private upUi(): void {
    const model = MarryM.I;
    const days = model.getMarDayNum();
    const min = model.getReliveMin();
    const max = model.getReliveMax();
    const { ItemId, need } = model.getRelivePay();
    const met = [days > min && days <= max && canPay({ id: ItemId, num: need }), days > max];
    const texts = [
      `条件1：结缘天数大于${min}天小于${max}天，且消耗${need}${Config.I.GetCfgItemName(ItemId)}`,
      `条件2：结缘时长超过${max}天`,
    ];
    this.isActive = this.freePanel.active = model.getIsQH() === 1;
    this.conditions.active = !this.isActive;
    this.isMatch = met.includes(true);
    texts.forEach((text, at) => {
      this.lines[at].string = `<color=${met[at] ? GREEN : GREY}>${text}</c>`;
      this.ticks[at].active = met[at];
    });
    const { Times } = model.getCanMarry();
    const left = Times - model.getCurDayMT();
    this.times.active = Times > 0;
    this.timesLeft.string = `${left}/${Times}`;
    this.timesLeft.node.color = left > 0 ? GREEN : RED;
  }
}
