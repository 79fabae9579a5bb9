import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ConvertNum } from '#m/uts/numbers';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';
import { CrcyM } from '../CrcyM';
import { GdEgIt } from './GdEgIt';

/** The window in which jade is exchanged for ingots. */
export class GoldEg extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<GoldEg>({ prefabName: 'p/m/exChag/GoldEg' });
  }

  /** Advertises the next privilege. */
  bt_JH!: Node;
  cnt!: List;
  jade!: Label;
  ingots!: Label;

  override init(): void {
    this.addE(EId.On_RoleAttr_Change, this.showPurse);
    ActBnr.ActBannerS(this.bt_JH);
    this.showPurse();
    this.ListS();
  }

  ListS(): void {
    this.cnt.numItems = CrcyM.I.gExchL().length;
  }

  renderItem(item: Node, index: number): void {
    item.getComponent(GdEgIt)?.setdat(CrcyM.I.gExchL()[index], index + 1);
  }

  private showPurse(): void {
    this.jade.string = ConvertNum(RoleM.I.d.Coin3);
    this.ingots.string = ConvertNum(RoleM.I.d.Coin4);
  }
}
