/*
 * Announces a level rise with a sound, an animation and the old and new level. `Show` fills in the
 * old level when the popup is made, while `start` reads the new one only when the animation has
 * arrived. The popup closes with the animation's end or after a time limit.
 */
import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getL } from '#m/uts/packedNumbers';

const Y = 450;
const FRAME_RATE = 7;
const LEVELS_AFTER = 0.5;
/** Should the animation never arrive. */
const LONGEST_SECONDS = 4;

/** The announcement of a new level. */
export class LevelUp extends CmpBse {
  /** `before` is the role's packed level before the rise. */
  static Show(before: number): void {
    const oldLv = getL(before);
    // Both sides are levels as `getL` and `getLevel` give them, so a change that leaves that level
    // the same brings no popup.
    if (oldLv === RoleM.I.getLevel()) return;
    const onloadCall = (node: Node) => {
      node.need('', LevelUp).tOldLv.string = oldLv;
    };
    UIMgr.I.createUi({ prefabName: 'p/com/LevelUp', parent: GmMgr.I.tipsUI, y: Y, onloadCall });
  }

  nAnim!: Node;
  levels!: Node;
  tOldLv!: Label;
  tNewLv!: Label;

  override start(): void {
    AudEng.I.playEffectMusic(AudioEffectUri.effect24, true);
    const play = (animation: Node) => {
      this.nAnim.addChild(animation);
      // Read here and not in `Show`, so a further rise during loading is included.
      this.tNewLv.string = RoleM.I.getLevel();
      this.scheduleOnce(() => (this.levels.active = true), LEVELS_AFTER);
    };
    AiaCfg.I.createAnimaForSheet('e/com/ui_8001', play, this, 'once', () => this.colse(), FRAME_RATE);
    // Counted from `start`, not from the animation's arrival, so it also bounds a slow load.
    this.scheduleOnce(this.colse, LONGEST_SECONDS);
  }
}
