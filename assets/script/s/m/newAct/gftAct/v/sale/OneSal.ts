import type { Node } from '#engine';
import { RedDot } from '#s/m/redDot/RedDot';
import { GiftState } from '../../kinds';
import { OneSalM } from '../../OneSalM';
import { SalePage } from './SalePage';
import { SalItm } from './SalItm';
import { SupSal } from './SupSal';

/** The day gifts. */
export class OneSal extends SalePage {
  btnDaily!: Node;

  openDaily(): void {
    SupSal.Show(this.actId);
  }

  protected override draw(): void {
    super.draw();
    for (const node of this.libao) {
      const cell = node.need('', SalItm);
      cell.stZhe(cell.data?.state === GiftState.bought);
    }
    const pack = OneSalM.I.gSecInf(this.actId);
    this.btnDaily.active = Boolean(pack?.gId);
    RedDot.add1(this.btnDaily, { x: 68, y: 16 }, pack?.state === GiftState.claimable);
  }
}
