import { type Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { XldxN } from '../XldxN';

/** The log of the events that the role has met. */
export class XlRcd extends WinSm<WinFS1> {
  noDataTip!: Node;
  Scv!: List;

  private listData: readonly string[] = [];

  override onShow(): void {
    this.addE(EId.On_S2CSeekingDragonGetEventLog, ({ Log }) => this.show(Log));
    XldxN.I.C2SSeekingDragonGetEventLog();
  }

  renderLine(node: Node, index: number): void {
    node.need('text', RichText).string = this.listData[index];
  }

  private show(lines: readonly string[]): void {
    this.listData = lines;
    this.noDataTip.active = lines.length === 0;
    this.Scv.node.active = lines.length > 0;
    this.Scv.numItems = lines.length;
  }
}
