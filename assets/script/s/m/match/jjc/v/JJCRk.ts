import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { WinSm } from '#m/ui/WinSm';
import type { SimpleRank } from '#types/proto';
import { JJCN } from '../JJCN';
import { RkItem } from './RkItem';

/** The first hundred of the arena. */
export class JJCRk extends WinSm {
  list!: List;
  own!: Label;

  private entries: readonly SimpleRank[] = [];

  override start(): void {
    this.addE(EId.On_JJCRankInfo, this.take);
    this.own.string = `第${RoleM.I.d.JJCRank}名`;
    JJCN.I.C2SAllRank();
  }

  renderRow(item: Node, index: number): void {
    const row = item.need('', RkItem);
    row.init(this.entries[index].R);
    row.upt(this.entries[index]);
  }

  private take(entries: readonly SimpleRank[]): void {
    this.entries = entries;
    this.list.numItems = entries.length;
  }
}
