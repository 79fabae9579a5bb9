import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { windowLayers } from '#m/ui/createUi';
import { Floor } from '#m/ui/Floor';
import { Runs } from '#s/com/fights/Runs';
import { BatRtL } from '#s/m/result/BatRtL';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { isDown, standStill } from '../../roleInScene';

/** Long enough to cure, inspire or leave between two fights. */
const REST_SECONDS = 4;
/** A question that came by itself can be answered for so long: longer than any of them counts down. */
const QUESTION_SECONDS = 20;

function unaskedQuestions(): Node[] {
  const windows = windowLayers().flatMap(({ children }) => children);
  return windows.filter((window) => window.active && window.cameUnasked && !Floor.I.asides.has(window));
}

/** A scene's switch for automatic fighting. While it is on, a role that has stood idle for a moment attacks. */
export class AutoFightBtn extends CmpBse {
  lit!: Node;
  effect!: Node;

  isOn = false;
  /** Sends the role to its target. */
  attack = () => {};
  /** The player has tapped, and hosting is out of the way. */
  onSwitch = (on: boolean) => this.switchTo(on);
  /** After a dropped line or a reload. */
  resume = (on: boolean) => this.onSwitch(on);
  /** While true, taps do nothing and nobody is attacked. */
  isOver = () => false;

  /** How soon hosting tries again when an attack came to nothing. */
  hostedRetrySeconds = 5;

  private idleSeconds = 0;

  override onLoad(): void {
    Runs.I.watch('fights', { state: () => this.isOn, resume: (on) => this.resume(on) }, this);
  }

  override onEnable(): void {
    this.idleSeconds = 0;
    AiaCfg.I.showEffect('e/boss/ui_6121', this.effect, 'loop');
  }

  override uptPerS(): void {
    const isBusy = RoleM.I.isFighting || MapMove.I.isMove || isDown() || !MapCfg.I.isLoadMapComplete;
    // Over a slow line the result of a fight would come into the next.
    this.idleSeconds = isBusy || BatRtL.I.awaitsPrize ? 0 : this.idleSeconds + 1;
    const isHosted = SetM.I.AutoHelperState;
    const questions = unaskedQuestions();
    const pause = isHosted ? this.hostedRetrySeconds : REST_SECONDS;
    if (this.idleSeconds < (questions.length > 0 ? QUESTION_SECONDS : pause)) return;
    if (this.isOver() || !(this.isOn || isHosted)) return;
    this.idleSeconds = 0;
    // The fight would lie under them.
    for (const question of questions) question.destroy();
    this.attack();
  }

  /** Only shows and keeps the state. */
  set(on: boolean): void {
    this.isOn = this.lit.active = on;
  }

  /** Also attacks, or halts, at once. */
  switchTo(on: boolean): void {
    this.set(on);
    if (on) this.attack();
    else standStill();
  }

  /** Starts the pause anew: a result is being read. */
  rest(): void {
    this.idleSeconds = 0;
  }

  tapped(): void {
    if (this.isOver()) return;
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined || !this.isValid) return;
      this.onSwitch(!this.isOn);
    });
  }
}
