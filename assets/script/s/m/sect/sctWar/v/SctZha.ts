import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { SectWarLeader } from '#types/proto';
import { SctN } from '../SctN';
import { SctWZI } from './SctWZI';

/** The strength of the sects' masters. */
export class SctZha extends WinMi {
  static Show(): void {
    const size = { width: 640, height: 852 };
    UIMgr.I.showWindowFrameMiddle<SctZha>({ prefabName: 'p/m/sect/sctWar/SctZha', size, title: '宗主战力' });
  }

  list!: List;
  empty!: Node;

  private leaders: readonly SectWarLeader[] = [];

  override start(): void {
    this.addE(EId.On_SectLeaderData, ({ Data }) => {
      this.leaders = Data;
      this.list.numItems = Data.length;
      this.empty.active = !Data.length;
    });
    SctN.I.s_SectLeaderD();
  }

  renderRow(item: Node, index: number): void {
    item.need('', SctWZI).init(this.leaders[index], index + 1);
  }
}
