import type { Label, Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { GiftState, type PTTQItData } from '../kinds';
import { CelebrationPage } from './CelebrationPage';
import { fillDaySlot } from './daySlot';

/** The celebration whose days have fixed places. */
export class PTTQSPg extends CelebrationPage {
  NodeList: Node[] = [];
  LabelDes!: Label;

  protected readonly namesRewards = true;

  override initUI(): void {
    super.initUI();
    for (const [index, node] of this.NodeList.entries()) UIMgr.I.clk(node, () => this.doSelIcon(index + 1), this);
  }

  doSelIcon(day: number): void {
    this.select(day);
  }

  setItemUI(index: number, { itmeId, state, isRde }: PTTQItData, isSelected: boolean): void {
    const isClaimed = state === GiftState.claimed;
    const isDimmed = isClaimed || index + 1 < this.m_Day;
    fillDaySlot(this.NodeList[index], { itemId: itmeId, isSelected, isClaimed, isDimmed, isDue: isRde });
  }

  protected showItems(days: PTTQItData[]): void {
    for (const [index, node] of this.NodeList.entries()) {
      node.active = index < days.length;
      if (node.active) this.setItemUI(index, days[index], index + 1 === this.m_SelDay);
    }
  }

  protected showGift(): void {
    this.LabelDes.string = `第${this.m_SelDay}天`;
  }
}
