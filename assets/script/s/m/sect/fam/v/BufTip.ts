import type { Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ONLINE_BONUS_RULES } from '../ids';

/** How many members are online, and what that adds. */
export class BufTip extends CmpBse {
  static Show(count: number, percent: number): void {
    UIMgr.I.showPrefab('p/m/sect/BufTip', GmMgr.I.topUI, (node) => node.need('', BufTip).draw(count, percent));
  }

  l_tip!: Label;
  l_dNum!: Label;
  l_bNum!: Label;

  private draw(count: number, percent: number): void {
    this.l_dNum.string = count;
    this.l_bNum.string = `${percent}%`;
    this.l_tip.string = Config.I.getMsgC(ONLINE_BONUS_RULES);
  }
}
