import type { Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { BossN } from '../../BossN';
import { isDown, reviveCost, standStill } from '../../roleInScene';

/** A scene's switch for rising at once, with what each time costs. It also shows the count-down of a fallen role. */
export class ReviveBtn extends CmpBse {
  lit!: Node;
  effect!: Node;
  /** The row of `icon` and `cost`. */
  price!: Node;
  icon!: Sprite;
  cost!: Label;
  /** A `NodeAlive`. */
  revBox: Node | null = null;

  isOn = false;
  onChange = (_on: boolean) => {};
  isOver = () => false;

  override onEnable(): void {
    AiaCfg.I.showEffect('e/boss/ui_6123', this.effect, 'loop');
    E.I.addE(RoleM.I.getAttrEId('LifeState'), this.uptRve, this);
    E.I.addE(RoleM.I.getAttrEId('ReviveTime'), this.uptRve, this);
    E.I.addE(EId.On_InitMonsterToMap, this.showPrice, this);
    this.showPrice();
    this.scheduleOnce(this.uptRve, 0);
  }

  override onDisable(): void {
    E.I.remAll(this);
  }

  set(on: boolean): void {
    this.isOn = this.lit.active = on;
    this.onChange(on);
  }

  tapped(): void {
    this.set(!this.isOn);
    if (this.isOn) this.revLife();
  }

  /** A refusal switches the automatic revival off. */
  revLife(): void {
    if (!this.isOver()) BossN.I.cRevLife(undefined, () => this.isValid && this.set(false));
  }

  uptRve(): void {
    if (RoleM.I.isFighting) return;
    if (this.revBox) this.revBox.active = isDown();
    if (!isDown()) return;
    standStill();
    if (this.isOn) this.revLife();
  }

  private showPrice(): void {
    const cost = reviveCost();
    this.price.active = Boolean(cost);
    if (!cost) return;
    setItemIcon(this.icon, cost.id, true);
    PriceTag.Show(this.cost, cost.id, cost.num);
  }
}
