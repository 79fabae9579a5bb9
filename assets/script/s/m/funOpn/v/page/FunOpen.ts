import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ViewBlock } from '#s/uts/ViewBlock';
import { FunOpnM, previewRows } from '../../FunOpnM';
import { FunOpnN } from '../../FunOpnN';
import { GiftState } from '../../kinds';
import { FunOIt } from './FunOIt';

/** The function preview: what will open and when, and the gift of each opening. */
export class FunOpen extends CmpBse {
  icon!: Sprite;
  title!: Label;
  intro!: Label;
  condition!: Label;
  gift!: Node;
  btnClaim!: Node;
  claimed!: Node;
  list!: List;

  curdat: Row<'Cfg_Client_Fn'> | undefined;

  private readonly rows = previewRows();

  override onLoad(): void {
    this.addE(EId.On_FunIconSel, this.choose);
    this.addE(EId.On_Entrance_ReceiveGift, this.upUi);
    this.addE(EId.On_RoleAttr_Change, () => this.choose(this.curdat));
  }

  /** Turns to a gift that waits, else to what opens next. */
  upUi(): void {
    const wanted = FunOpnM.I.opnArr[0] ?? FunOpnM.I.showFn();
    this.choose(this.rows.find(({ ID }) => ID === wanted) ?? this.curdat ?? this.rows[0]);
  }

  renderRow(item: Node, index: number): void {
    item.need('', FunOIt).stData(this.rows[index], this.rows[index] === this.curdat);
  }

  claim(): void {
    if (this.curdat) FunOpnN.I.claim(this.curdat.ID);
  }

  private choose(row: Row<'Cfg_Client_Fn'> | undefined): void {
    if (!row) return;
    const state = FunOpnM.I.gState(row.ID);
    if (row !== this.curdat) ViewBlock.ShowItems(this.gift, row.Prize);
    this.curdat = row;
    setSprite(this.icon, `i/m/funOpn/${row.PicId}`);
    this.title.string = row.Decs;
    this.intro.string = row.Intro;
    this.condition.string = OpenLmtM.getLimitMsg(row.ID);
    this.btnClaim.active = state === GiftState.claimable;
    this.claimed.active = state === GiftState.claimed;
    this.list.numItems = this.rows.length;
  }
}
