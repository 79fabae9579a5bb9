import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { ProtoId, type S2CYJFXGetCanAttackList, type YJFXSect } from '#types/proto';
import { YJFXM } from '../../YJFXM';
import { PropPopup } from './PropPopup';
import { RivalRow } from './RivalRow';

/** A prop for a rival's sword. */
export class YjPrp2 extends PropPopup {
  sv!: List;

  private listData: YJFXSect[] = [];

  override start(): void {
    this.setTeam();
    E.I.hear(ProtoId.S2CYJFXGetCanAttackList_ID, this.attackList, this);
    NetMgr.I.sendMessage(ProtoId.C2SYJFXGetCanAttackList_ID);
  }

  attackList(reply: S2CYJFXGetCanAttackList): void {
    YJFXM.I.matchAttackData = reply;
    this.setTeam();
  }

  setTeam(): void {
    const sects = YJFXM.I.matchAttackData?.ShowAttack ?? [];
    this.listData = sects.filter(({ SectId }) => SectId !== RoleM.I.d.SectId);
    this.sv.numItems = this.listData.length;
  }

  render(row: Node, index: number): void {
    row.need('', RivalRow).setData(this.listData[index], (sectId) => this.useOn(sectId));
  }
}
