import { Color, type Label, type Sprite } from '#engine';
import { storedAccount } from '#m/lgn/ticket';
import type { ServerChose } from '#m/login/ServerChose';
import { Game } from '#m/sdk/Game';
import type { ServerInfo } from '#m/sdk/servers';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Utils } from '#m/uts/Utils';

export interface ServerGroup {
  labelText: string;
  servers: ServerInfo[];
}

/** The tab of one group of servers. */
export class ServerChoseItems1 extends CmpBse {
  Btn!: Sprite;
  TxtLabel!: Label;
  itemData?: ServerGroup;
  isChosed = false;
  parentObj?: ServerChose;

  override onLoad(): void {
    UIMgr.I.clk(this.Btn.node, this.setSelected, this);
  }

  updateUi(group?: ServerGroup): void {
    if (!group) return;
    this.itemData = group;
    this.TxtLabel.string = group.labelText;
  }

  setSelected(): void {
    if (!this.isChosed) this.parentObj?.setChosed(this);
  }

  setChosed(): void {
    this.isChosed = true;
    this.dress('i/com/b/btn_biaoqian2', '#ffffff');
    // On a first visit only the platform knows the account: "acc_token" comes with the first server login.
    if (Game.I.user_token || storedAccount()?.account_id) this.parentObj?.updateRightList();
  }

  clearChosed(): void {
    this.isChosed = false;
    this.dress('i/com/b/btn_biaoqian1', '#b87743');
  }

  private dress(picture: string, color: string): void {
    Utils.I.setSprite(this.Btn, picture);
    this.TxtLabel.node.color = Color.fromHEX(color);
    Utils.I.refLbl(this.TxtLabel.node);
  }
}
