import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { NodeAlive } from '#s/m/com/v/NodeAlive';
import type { AutoFightBtn } from './AutoFightBtn';
import type { CureBtn } from './cure/CureBtn';
import type { InspireBtn } from './InspireBtn';
import type { ReviveBtn } from './ReviveBtn';

export interface SceneRules {
  /** Sends the role to its target. */
  attack?(): void;
  /** The leave button: usually `askToLeave`. */
  leave?(): void;
  /** While true, only leaving works. */
  isOver?(): boolean;
}

/** The buttons along the foot of a scene: inspire, cure, revive, fight automatically, enemies, leave. */
export class SceneControls extends CmpBse {
  atFgt!: AutoFightBtn;
  revive!: ReviveBtn;
  ipeBtn!: InspireBtn;
  cureBtn!: CureBtn;
  exitBtn!: Node;
  revBox!: Node;

  private rules: SceneRules = {};

  override onLoad(): void {
    this.revive.revBox = this.revBox;
    this.revBox.need('', NodeAlive).onRise = () => this.revive.revLife();
  }

  setup(rules: SceneRules): void {
    this.rules = rules;
    this.atFgt.attack = () => rules.attack?.();
    for (const button of [this.atFgt, this.revive, this.ipeBtn, this.cureBtn]) {
      button.isOver = () => rules.isOver?.() ?? false;
    }
  }

  leave(): void {
    this.rules.leave?.();
  }

  showEnemies(): void {
    Views.Enemy.Show();
  }
}
