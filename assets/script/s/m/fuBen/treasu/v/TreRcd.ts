import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { RichTextClick } from '#s/com/RichTextClick';
import { DigLogType } from '../../ids';
import { TreaN } from '../TreaN';

/** The lucky finds of the treasure dig: the player's own, and everybody's. */
export class TreRcd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<TreRcd>({ prefabName: 'p/m/fuBen/treasu/TreRcd', title: '挖宝记录' });
  }

  list!: List;
  noRecord!: Node;

  private type = DigLogType.own;
  private lines: string[] = [];

  override onShow(): void {
    this.addE(EId.On_Trea_DigLog, this.showLines);
    TreaN.I.CSGetDigLog(this.type);
  }

  onTab(toggle: Toggle): void {
    this.type = DigLogType.own + Number(toggle.node.name);
    TreaN.I.CSGetDigLog(this.type);
  }

  renderRow(item: Node, index: number): void {
    item.need('line', RichTextClick).string(this.lines[index]);
  }

  private showLines(lines: string[], type: number): void {
    if (type !== this.type) return;
    this.lines = lines;
    this.list.numItems = lines.length;
    this.noRecord.active = lines.length === 0;
  }
}
