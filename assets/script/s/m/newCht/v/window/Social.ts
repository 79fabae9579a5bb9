import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { BlockedUser, S2CGetFriendInfos } from '#types/proto';
import { ChtM } from '../../ChtM';
import { ChtN } from '../../ChtN';
import { SocItm } from './SocItm';

/** The chat window's page of blocked players. */
export class Social extends CmpBse {
  cnt!: List;
  Lab_count!: Label;
  empty!: Node;

  private CRlist: BlockedUser[] = [];

  override onLoad(): void {
    this.addE(EId.On_GetFrienInfos, this.listS);
  }

  getInfos(): void {
    this.listS(ChtM.I.FriendInfos);
    ChtN.I.r_FriendInfos();
  }

  onRenderList(row: Node, index: number): void {
    row.need('', SocItm).setda(this.CRlist[index]);
  }

  private listS(summary: S2CGetFriendInfos | null): void {
    this.CRlist = [...(summary?.BList ?? [])];
    this.cnt.numItems = this.CRlist.length;
    this.empty.active = !this.CRlist.length;
    this.Lab_count.string = `${summary?.B ?? 0}/${summary?.Tb ?? 0}`;
  }
}
