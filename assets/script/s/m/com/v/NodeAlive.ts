import type { Label, Node, Sprite } from '#engine';
import { MapData } from '#m/map/MapData';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { BossN } from '#s/m/boss/BossN';
import { reviveCost } from '#s/m/boss/roleInScene';
import { SKY_MAP } from '#s/m/boss/ttBoss/ids';

const DEAD = 1;

/** The panel of a fallen role: the seconds until it rises, and the offer to rise at once. Showing its node starts it. */
export class NodeAlive extends CmpBse {
  revT!: Label;
  reCost!: Label;
  reSprite!: Sprite;
  BRev!: Node;
  /** The row of `reSprite` and `reCost`. */
  price!: Node;
  /** The count-down has at least as many. */
  digits = 1;
  /** A scene may have its own way to rise at once. */
  onRise = () => BossN.I.cRevLife();

  override onEnable(): void {
    this.addE(RoleM.I.getAttrEId('ReviveTime'), this.setTimeOut);
    this.setTimeOut();
  }

  override onDisable(): void {
    E.I.remAll(this);
    E.I.onE(EId.On_LobyUIBgActive, false);
  }

  upUi(): void {
    const cost = reviveCost();
    const isSkyTower = MapData.I.currentMap?.InstanceType === SKY_MAP;
    this.price.active = this.BRev.active = Boolean(cost) && !isSkyTower;
    if (!cost) return;
    setItemIcon(this.reSprite, cost.id, true);
    PriceTag.Show(this.reCost, cost.id, cost.num);
  }

  setTimeOut(): void {
    this.upUi();
    this.refItl(this.revT, RoleM.I.d.ReviveTime);
    this.reviveBg();
  }

  refItl(label: Label, reviveTime: number): void {
    const write = () => {
      label.string = String(Math.max(0, reviveTime - Now())).padStart(this.digits, '0');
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
    this.onRise();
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
}
