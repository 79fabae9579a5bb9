import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { gtVpNl } from '#m/uts/gameTexts';
import { SetGrey } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { MatM } from '../MatM';
import { MatN } from '../MatN';
import { MatItm } from './MatItm';

/** The page of the material instances. */
export class MatUI extends CmpBse {
  list!: List;
  sweepBtn!: Node;

  override onLoad(): void {
    this.addE(EId.ON_MAT_ALL_DAT, this.redraw);
  }

  override onEnable(): void {
    MatN.I.getLsDat();
  }

  renderRow(item: Node, index: number): void {
    item.need('', MatItm).show(MatM.I.bkDat[index]);
  }

  buyAll(): void {
    const question = this.offer();
    // Midnight and a new VIP level bring another price, about which he is asked anew.
    const buy = () => (this.offer() === question ? MatN.I.oneKeyB() : this.buyAll());
    if (question) MsgBox.Ask(question, buy, { cross: true });
    else MsgToast.ShowWithColor('已到达当前VIP购买上限');
  }

  sweepAll(): void {
    const refusal = sweepRefusal();
    if (refusal) MsgToast.ShowWithColor(refusal);
    else MatN.I.oneKeyC();
  }

  private offer(): string {
    const { c1, c2, c3 } = MatM.I.oneKPay();
    const costs = [c1, c2].flatMap((sum, at) => (sum ? sum + Config.I.GetCfgItemName(at + 1) : []));
    const price = stringOutput(costs.join('和'), this.color_g);
    return c3 ? `是否花费${price}，为${c3}个副本各购买1次挑战次数？` : '';
  }

  private redraw(): void {
    const { bkDat } = MatM.I;
    this.list.numItems = bkDat.length;
    SetGrey(this.sweepBtn, sweepRefusal() !== '');
  }
}

function sweepRefusal(): string {
  const needed = MatM.I.oneKLim();
  const { N, L } = gtVpNl(needed);
  if (RoleM.I.d.VipLevel < needed) return `未达到${N}${L}，无法一键扫荡`;
  return MatM.I.bkDat.some(({ FightN }) => FightN > 0) ? '' : '挑战次数不足';
}
