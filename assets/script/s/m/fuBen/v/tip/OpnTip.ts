import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { NodVip } from '#s/com/v/NodVip';

/** The extra openings of a secret realm's box: at the role's VIP level, and at the next. */
export class OpnTip extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<OpnTip>({ prefabName: 'p/m/fuBen/OpnTip', title: '开箱次数' });
  }

  sides: Node[] = [];
  marks: Node[] = [];
  counts: Label[] = [];
  arrow!: Node;
  description!: Label;

  override onShow(): void {
    this.addE(RoleM.I.getAttrEId('VipLevel'), this.draw);
    this.draw();
  }

  private draw(): void {
    const own = RoleM.I.d.VipLevel;
    const hasNext = Config.I.Cfg_MiJing_Box_Vip_Data[own + 1] !== undefined;
    for (const [side, level] of (hasNext ? [own, own + 1] : [own]).entries()) {
      this.counts[side].string = `${Config.I.Cfg_MiJing_Box_Vip_Data[level]?.ExtOpenTimes ?? 0}次`;
      if (!level || Config.I.Cfg_VIP_Data[level]) NodVip.setVipItem(this.marks[side], level, false, 1.4);
    }
    this.sides[1].active = this.arrow.active = hasNext;
    this.description.string = hasNext ? '提升VIP等级可增加开宝箱次数' : '已满级';
  }
}
