import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { WHOLE } from '#m/uts/numbers';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { setOrZero } from '../../rules';
import { canRaiseBuff } from '../../steps';
import { GREEN, openDialog, RED } from '../com/helpers';

/** A token's shared buff, which rises with the lower of the two partners' grades. */
export class MTknUp extends WinSm<WinFS1> {
  static Show(): void {
    openDialog('MTknUp', '情投意合');
  }

  tit_name!: Label;
  n_FV!: ZhanLiNode;
  lbl_Cur!: Label;
  nexAttr!: Node;
  lbl_Nex!: Label;
  upDesc!: Node;
  lbl_Desc!: Label;
  bt_Up!: Node;
  n_Full!: Node;

  override onShow(): void {
    this.addE(EId.On_WeddingTokenBuff, this.setData);
    this.setData();
  }

  raise(): void {
    MarryN.I.CSWedTBuffLevelUp(MarryM.I.Token_Id);
  }

  setData(): void {
    const model = MarryM.I;
    const { Token_Id } = model;
    const { Gear = 0, PartnerGear = 0, BuffLevel = 0 } = model.tokenOf(Token_Id) ?? {};
    const rows = model.getTokenGearByID(Token_Id);
    const now = rows[BuffLevel - 1];
    const next = rows.at(BuffLevel);
    const reached = Math.min(Gear, PartnerGear);
    const needed = BuffLevel + 1;
    this.tit_name.string = `${rows[0]?.BuffName ?? ''}·${BuffLevel}阶`;
    this.lbl_Cur.string = now?.Desc ?? '无加成';
    this.lbl_Nex.string = next?.Desc ?? '';
    this.nexAttr.active = this.upDesc.active = this.bt_Up.active = Boolean(next);
    this.n_Full.active = !next;
    this.lbl_Desc.string = `双方[${model.tokenName(Token_Id)}]都达到${needed}阶（${reached}/${needed})`;
    this.lbl_Desc.node.color = reached < needed ? RED : GREEN;
    this.bt_Up.need('red').active = canRaiseBuff(Token_Id);
    this.n_FV.show((setOrZero(rows[Gear - 1]).fightValue * (now?.BuffEffect ?? 0)) / WHOLE);
  }
}
