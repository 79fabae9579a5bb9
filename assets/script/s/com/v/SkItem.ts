/*
 * Draws a skill into a reusable cell. `Show` gets the cell under a holder, `fill` repaints it from
 * a fresh `SkilDt`, and the caller's `onCell` comes last, so it can still change what `fill` has
 * set.
 */
import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow, showFlatName } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { SkillIcon } from '#s/uts/SkillIcon';
import { withChildView } from '../childView';
import { showShimmer } from '../item/shimmer';
import { SkilDt } from '../skill/SkilDt';

export { SkilDt };

/** The skill cell: icon, quality frame, level, grey and lock. It takes no taps of its own. */
export class SkItem extends CmpBse {
  /** Shows or refills the holder's one cell. */
  static Show(holder: Node, skill: Partial<SkilDt>, onCell?: ((cell: Node) => void) | null, named = false): void {
    withChildView(holder, { name: 'SkItem', prefab: 'p/m/com/SkItem', type: SkItem }, (cell) => {
      // `named` is passed on even when it is false, so the cell's own field counts only where
      // `fill` is called without it.
      cell.fill(skill, named);
      onCell?.(cell.node);
    });
  }

  frame!: Sprite;
  icon!: Sprite;
  shimmer!: Node;
  level!: Label;
  skillName!: Label;
  lock!: Node;
  transformed!: Node;
  /** Keeps room for the name, and shows it. */
  named = false;
  /**
   * Makes `fill` draw the name flat instead of in the dark rainbow style; set it before filling.
   */
  onDark = false;

  skData = new SkilDt();

  fill(skill: Partial<SkilDt>, named = this.named): void {
    this.skData = new SkilDt(skill);
    const { Name, Icon, Level, Quality, Circle, Active, Lock, isShowHS } = this.skData;
    // A locked skill is grey even when it is active, and grey also turns the shimmer off.
    const isGrey = !Active || Lock;
    setSprite(this.frame, getBorderImg(Quality));
    // Without an icon the sprite is switched off, or a refilled cell would still show the last
    // skill's picture.
    this.icon.enabled = Boolean(Icon);
    if (Icon) SkillIcon.I.setSprite(Icon, this.icon);
    for (const sprite of [this.frame, this.icon]) setState(sprite, isGrey);
    showShimmer(this.shimmer, isGrey ? 0 : Circle);
    // Level 0, as a number or as text, leaves the label empty; 3 gives "Lv.3".
    this.level.string = Number(Level) === 0 ? '' : `Lv.${Level}`;
    this.lock.active = Lock;
    this.transformed.active = isShowHS;
    if (this.onDark) showFlatName(named ? Name : '', this.skillName, Quality);
    else showDarkRainBow(named ? Name : '', this.skillName, Quality);
  }
}
