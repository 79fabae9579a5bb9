import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getL } from '#m/uts/packedNumbers';

/** Below the toasts, which come with nearly every new level. */
const Y = 220;
const FRAME_RATE = 7;
const LEVELS_AFTER = 0.5;
/** Should the animation never arrive. */
const LONGEST_SECONDS = 4;

/** The announcement of a new level. */
export class LevelUp extends CmpBse {
  /** `before` is the role's packed level before the rise. */
  static Show(before: number): void {
    const oldLv = getL(before);
    if (oldLv === RoleM.I.getLevel() || !GmMgr.current) return;
    const parent = GmMgr.I.tipsUI;
    const onloadCall = (node: Node) => {
      parent.getChildByName(node.name)?.destroy();
      node.need('', LevelUp).tOldLv.string = oldLv;
    };
    UIMgr.I.createUi({ prefabName: 'p/com/LevelUp', parent, y: Y, onloadCall });
  }

  nAnim!: Node;
  levels!: Node;
  tOldLv!: Label;
  tNewLv!: Label;

  override start(): void {
    const play = (animation: Node) => {
      this.nAnim.addChild(animation);
      this.tNewLv.string = RoleM.I.getLevel();
      this.scheduleOnce(() => (this.levels.active = true), LEVELS_AFTER);
    };
    AiaCfg.I.createAnimaForSheet('e/com/ui_8001', play, this, 'once', () => this.colse(), FRAME_RATE);
    this.scheduleOnce(this.colse, LONGEST_SECONDS);
  }
}
