import { Component, type Node } from '#engine';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';

const FULL_TURN = 360;
const inOneTurn = (angle: number) => ((angle % FULL_TURN) + FULL_TURN) % FULL_TURN;

/** On a wheel that turns: it clicks as each slot passes, and rings when it comes to rest. */
export class WheelClicks extends Component {
  static on(wheel: Node, slots: number): void {
    wheel.getOrAddComponent(WheelClicks).slots = slots;
  }

  slots = 1;
  private isTurning = false;
  private angle = 0;

  override onLoad(): void {
    this.angle = inOneTurn(this.node.angle);
  }

  override update(): void {
    const before = this.angle;
    this.angle = inOneTurn(this.node.angle);
    const slotAt = (angle: number) => Math.floor((angle * this.slots) / FULL_TURN);
    const hasTurned = this.angle !== before;
    if (slotAt(this.angle) !== slotAt(before)) AudEng.I.playEffectMusic(AudioEffectUri.effect53);
    if (this.isTurning && !hasTurned) AudEng.I.playEffectMusic(AudioEffectUri.effect28);
    this.isTurning = hasTurned;
  }
}
