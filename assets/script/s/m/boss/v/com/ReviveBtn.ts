/*
 * Switches instant rising on and off, and carries it out when the role falls. Changes of
 * `LifeState` or `ReviveTime` lead to `uptRve`, which shows the count-down, halts the role and, if
 * the switch is on, calls `revLife`. `SceneControls` supplies `revBox` and also calls `revLife`
 * from its `onRise`.
 */
import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { CmpBse } from '#m/ui/CmpBse';
import { BossN } from '../../BossN';
import { isDown, standStill } from '../../roleInScene';

/** A scene's switch for rising at once. It also shows the count-down of a fallen role. */
export class ReviveBtn extends CmpBse {
  lit!: Node;
  effect!: Node;
  /** A `NodeAlive`. */
  revBox: Node | null = null;

  isOn = false;
  onChange = (_on: boolean) => {};
  /** The item that rising takes is missing. */
  onLack = () => {};
  isOver = () => false;

  override onEnable(): void {
    AiaCfg.I.showEffect('e/boss/ui_6123', this.effect, 'loop');
    this.addEach([RoleM.I.getAttrEId('LifeState'), RoleM.I.getAttrEId('ReviveTime')], this.uptRve);
    // A role that is already down when the button appears may bring no further change of
    // attributes, so the state is checked once on the next frame.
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

  revLife(): void {
    if (!this.isOver()) BossN.I.cRevLife(undefined, this.onLack);
  }

  uptRve(): void {
    // During a fight even the count-down box keeps its state.
    if (RoleM.I.isFighting) return;
    if (this.revBox) this.revBox.active = isDown();
    if (!isDown()) return;
    standStill();
    if (this.isOn) this.revLife();
  }
}
