import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import { BatRtL } from '#s/m/result/BatRtL';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { isDown, standStill } from '../../roleInScene';

/** How soon an attack that came to nothing is tried again. */
const RETRY_SECONDS = 3;

/** A scene's switch for automatic fighting. While it is on, an idle role attacks. */
export class AutoFightBtn extends CmpBse {
  lit!: Node;
  effect!: Node;

  isOn = false;
  /** Sends the role to its target. */
  attack = () => {};
  /** The player has tapped, and hosting is out of the way. */
  onSwitch = (on: boolean) => this.switchTo(on);
  /** Whether hosting must stop before the player takes over. */
  asksHosting = () => true;
  /** While true, taps do nothing and nobody is attacked. */
  isOver = () => false;

  private triedAt = 0;

  override onEnable(): void {
    AiaCfg.I.showEffect('e/boss/ui_6121', this.effect, 'loop');
  }

  override uptPerS(): void {
    this.goOn();
  }

  /** Attacks, if the role is idle. A bar calls it when there may be a new target. */
  goOn(): void {
    const isBusy = RoleM.I.isFighting || BatRtL.I.awaitsResult || MapMove.I.isMove || isDown();
    if (isBusy || !MapCfg.I.isLoadMapComplete) this.triedAt = 0;
    else if ((this.isOn || SetM.I.AutoHelperState) && !this.isOver() && Now() >= this.triedAt + RETRY_SECONDS) {
      this.triedAt = Now();
      this.attack();
    }
  }

  /** Leaves the player a moment to switch it off, or to go. */
  rest(): void {
    this.triedAt = Now();
  }

  /** Only shows and keeps the state. */
  set(on: boolean): void {
    this.isOn = this.lit.active = on;
  }

  /** Also attacks, or halts, at once. */
  switchTo(on: boolean): void {
    this.set(on);
    // While hosting is being stopped, an idle role would be sent off again.
    if (!on) this.rest();
    if (on) this.attack();
    else standStill();
  }

  tapped(): void {
    if (this.isOver()) return;
    if (!this.asksHosting()) {
      this.onSwitch(!this.isOn);
      return;
    }
    SetM.I.stopAutoHelper((answer) => {
      if (answer !== HostingAnswer.Declined && this.isValid) this.onSwitch(!this.isOn);
    });
  }
}
