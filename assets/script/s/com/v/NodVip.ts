import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { gtVpNl } from '#m/uts/gameTexts';
import { loopOn } from '#s/uts/loopingSheet';
import { withChildView } from '../childView';

/** A player's VIP or SVIP level, beside a name. */
export class NodVip extends CmpBse {
  /** Shows or redraws the holder's one badge. `hideNumber` is that player's own choice. */
  static setVipItem(holder: Node, level: number, hideNumber: boolean | number = false, scale = 1): void {
    withChildView(holder, { name: 'NodVip', prefab: 'p/com/NodVip', type: NodVip }, (badge) => {
      badge.node.scale = scale;
      badge.upUi(level, hideNumber);
    });
  }

  n_Vip!: Node;
  n_SVip!: Node;
  vip_Ani!: Node;
  svip_Ani!: Node;
  lb_Vip!: Label;
  lb_SVip!: Label;

  override start(): void {
    loopOn(this.vip_Ani, 'e/com/ui_8007');
    loopOn(this.svip_Ani, 'e/com/ui_8008');
  }

  upUi(level: number, hideNumber: boolean | number = false): void {
    const { N, L } = gtVpNl(level);
    this.n_Vip.active = N === 'VIP';
    this.n_SVip.active = N === 'SVIP';
    this.lb_Vip.node.active = this.lb_SVip.node.active = !hideNumber;
    (N === 'VIP' ? this.lb_Vip : this.lb_SVip).string = L;
  }
}
