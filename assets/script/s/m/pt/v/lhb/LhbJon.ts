import type { Label, Node } from '#engine';
import { Button } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { LHBM } from '#s/m/pt/LHBM';
import { LHBN } from '#s/m/pt/LHBN';
import type { CpsRPRole } from '#types/proto';
import { LhbItem } from './LhbItem';

/** Chooses the one role of the account that takes part. */
export class LhbJon extends CmpBse {
  areaLb!: Label;
  nickLb!: Label;
  moneyLb!: Label;
  arrow!: Node;
  dropDown!: Node;
  roles!: List;

  private listed: readonly CpsRPRole[] = [];
  private selectedId = 0;

  override onLoad(): void {
    this.addE(EId.On_LHB_selectedSer, this.select);
    this.addE(EId.On_S2CCpsRPPlayerJoin, () => Views.Lhb.I?.accountInfo());
  }

  fill(): void {
    const data = LHBM.I.playerData;
    this.listed = data?.AccountData ? data.PlayerData : [];
    this.arrow.active = this.listed.length > 0;
    this.node.need('selector', Button).interactable = this.arrow.active;
    if (data) this.select(LHBM.I.gCurrUid() || RoleM.I.d.UserId);
  }

  renderRole(item: Node, index: number): void {
    item.need('', LhbItem).setData(this.listed[index], this.selectedId);
  }

  toggleList(): void {
    this.showList(!this.dropDown.active);
  }

  join(): void {
    const id = this.selectedId;
    MsgBox.Ask('每个游戏账号在同一时间仅可以指定一个游戏角色参与活动，确定参加吗？', () => {
      if (id && id === LHBM.I.unJoinUid) LHBN.I.playerJion();
      else LHBN.I.switch(id);
    });
  }

  private showList(isOpen: boolean): void {
    this.dropDown.active = isOpen;
    this.arrow.angle = isOpen ? 180 : 0;
    if (isOpen) this.roles.numItems = this.listed.length;
  }

  private select(id: number): void {
    const role = this.listed.find(({ PlayerId }) => PlayerId === id);
    this.selectedId = id;
    this.areaLb.string = role?.AreaName ?? RoleM.I.d.AreaName;
    this.nickLb.string = role?.PlayerNick ?? RoleM.I.d.Nick;
    this.moneyLb.string = LHBM.I.rmbFormat(role?.XianJin ?? LHBM.I.actCfgInfo?.ActXuanChuanPrize ?? 0);
    this.showList(false);
  }
}
