import { type Label, type Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { setSprite } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import { GiftState } from '../../kinds';
import { OneSalM, type SecBuyInfo } from '../../OneSalM';
import { SalePage } from './SalePage';
import { SalItm } from './SalItm';
import { SupSal } from './SupSal';

const CHESTS = [501, 502, 503];

/** The day gifts. */
export class OneSal extends SalePage {
  gifts!: List;
  btnDaily!: Node;
  dailyName!: Label;

  private singles: SecBuyInfo[] = [];

  openDaily(): void {
    SupSal.Show(this.actId);
  }

  renderGift(item: Node, index: number): void {
    const cell = item.need('', SalItm);
    item.name = `gift${index}`;
    setSprite(item.need('chest', Sprite), `i/m/bag/itIcon/${CHESTS[Math.min(index, CHESTS.length - 1)]}`);
    cell.stData(this.singles[index], this.actId);
    cell.stZhe(this.singles[index].state === GiftState.bought);
  }

  protected showSingles(singles: SecBuyInfo[]): void {
    this.singles = singles;
    this.gifts.numItems = singles.length;
  }

  protected override draw(): void {
    super.draw();
    const pack = OneSalM.I.gSecInf(this.actId);
    this.btnDaily.active = Boolean(pack?.gId);
    this.dailyName.string = pack?.gName ?? '';
    RedDot.add1(this.btnDaily, { x: 68, y: 16 }, pack?.state === GiftState.claimable);
  }
}
