import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapData } from '#m/map/MapData';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ANSWER_WITHIN_MS, GENERAL_REFUSAL, tellRefusal } from '#m/ui/OpenRequests';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { plugs } from '#s/uts/plugs';
import { ProtoId } from '#types/proto';

const DEAD = 1;
const IN_PLACE = 1;
const LACKS_ITEM = 10115;

/** The panel of a fallen role: the seconds until it rises, and the offer to rise at once. Showing its node starts it. */
export class NodeAlive extends CmpBse {
  revT!: Label;
  reCost!: Label;
  reSprite!: Sprite;
  BRev!: Node;
  /** The row of `reSprite` and `reCost`. */
  price!: Node;

  /** The request has no reply of its own: the role's life state tells. */
  private asked: TimerHandle | null = null;

  override onLoad(): void {
    E.I.addE(RoleM.I.getAttrEId('LifeState'), this.stopWaiting, this);
  }

  override onEnable(): void {
    this.setTimeOut();
  }

  override onDisable(): void {
    E.I.onE(EId.On_LobyUIBgActive, false);
  }

  upUi(): void {
    const cost = reviveCost();
    const isSkyTower = plugs.TTBossM && MapData.I.currentMap?.InstanceType === plugs.TTBossM.InstanceType;
    this.price.active = this.BRev.active = Boolean(cost) && !isSkyTower;
    if (!cost) return;
    setItemIcon(this.reSprite, cost.id, true);
    this.reCost.string = String(cost.num);
  }

  setTimeOut(): void {
    this.upUi();
    this.refItl(this.revT, RoleM.I.d.ReviveTime);
    this.reviveBg();
  }

  refItl(label: Label, reviveTime: number): void {
    const write = () => {
      label.string = String(Math.max(0, reviveTime - Now()));
    };
    if (reviveTime <= Now() && !RoleM.I.d.LifeState) {
      this.risen();
      return;
    }
    this.node.active = true;
    this.unscheduleAllCallbacks();
    write();
    this.schedule(() => (reviveTime > Now() ? write() : this.risen()), 1);
  }

  revLife(): void {
    const cost = reviveCost();
    if (RoleM.I.d.LifeState !== DEAD || !cost || this.asked) return;
    if (BagM.I.getNumByIId(cost.id) < cost.num) {
      MsgToast.Show(Config.I.getMsgC(LACKS_ITEM, Config.I.GetCfgItem(cost.id)?.Name ?? ''));
      return;
    }
    this.asked = this.after(ANSWER_WITHIN_MS, () => {
      this.stopWaiting();
      tellRefusal(GENERAL_REFUSAL);
    });
    NetMgr.I.sendMessage(ProtoId.C2SReviveLife_ID, { ReviveType: IN_PLACE });
  }

  reviveBg(): void {
    const { parent, active } = this.node;
    if (!parent) return;
    const { d, isFighting } = RoleM.I;
    const isDown = d.ReviveTime > Now() || d.LifeState === DEAD;
    E.I.onE(EId.On_LobyUIBgActive, active && parent.active && !isFighting && isDown);
  }

  private risen(): void {
    this.unscheduleAllCallbacks();
    E.I.onE(EId.On_BossChangeTarget, false);
    this.node.active = false;
  }

  private stopWaiting(): void {
    this.cancel(this.asked);
    this.asked = null;
  }
}

function reviveCost(): ItemCount | null {
  const text = Config.I.Cfg_Map_Data[MapData.I.currentMap?.MapId ?? 0]?.ReliveItem;
  return text ? String2Item(text) : null;
}
