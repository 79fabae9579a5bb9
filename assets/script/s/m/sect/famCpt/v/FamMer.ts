import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { FamilyMember } from '#types/proto';
import { SectN } from '../../SectN';
import { FamCptM } from '../FamCptM';
import { FamMerIt } from './FamMerIt';

/** Picks the family member for a place of the arena team. */
export class FamMer extends WinSm<WinFS1> {
  static Show(slot: number): void {
    UIMgr.I.showWinFSmall1<FamMer>({ prefabName: 'p/m/sect/fam/com/FamMer', title: '邀请' }, slot);
  }

  list!: List;
  noDtTip!: Node;
  pos = 0;
  Members: FamilyMember[] = [];

  override onShow([slot = 0]: [number?]): void {
    this.pos = slot;
    this.addEach([EId.On_Sect_FamInfo, EId.On_S2CFamilyJJCData], this.draw);
    this.addE(EId.On_Sect_FanRefresh, () => SectN.I.CFamInfo());
    this.addE(EId.On_S2CFamilyJJCAdd, this.colse);
    SectN.I.CFamInfo();
    this.draw();
  }

  renderRow(item: Node, index: number): void {
    item.need('', FamMerIt).setDt(this.Members[index], index, this.pos);
  }

  private draw(): void {
    this.Members = FamCptM.I.gYaoList().sort((a, b) => b.FV - a.FV);
    this.list.numItems = this.Members.length;
    this.noDtTip.active = !this.Members.length;
  }
}
