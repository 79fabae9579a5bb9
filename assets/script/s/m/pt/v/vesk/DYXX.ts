import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { page } from '#page/page';
import { showEntries } from '#s/com/item/itemLists';
import { ProtoId } from '#types/proto';

const SUBSCRIBE = 3;
const OPENED = 4;

/** Offers the channel's subscription, and its reward. */
export class DYXX extends CmpBse {
  prizes!: Node;
  subscribeBtn!: Node;
  claimBtn!: Node;
  taken!: Node;

  override start(): void {
    showEntries(this.prizes, String(Config.I.Cfg_Config_Data.VeskPrize ?? ''), { needName: true });
    this.addE(EId.On_RoleAttr_Change, this.draw);
    this.draw();
    page.KQSDK?.reportRoleInfo?.({ is_reg: OPENED });
  }

  subscribe(): void {
    page.KQSDK?.reportRoleInfo?.({ is_reg: SUBSCRIBE });
  }

  claim(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetVeskPrize_ID, {});
    this.colse();
  }

  private draw(): void {
    const { VeskMsg, VeskPrize } = RoleM.I.d;
    this.subscribeBtn.active = !VeskMsg;
    this.claimBtn.active = Boolean(VeskMsg && !VeskPrize);
    this.taken.active = Boolean(VeskMsg && VeskPrize);
  }
}
