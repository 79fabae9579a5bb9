import { act, Label, type Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setState } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { FuncType } from '#s/m/grade/FuncType';
import type { ExtRow } from '#s/m/skin/extensions';
import { SkinM } from '#s/m/skin/SkinM';
import { flash } from '#s/uts/flash';
import { loopOn } from '#s/uts/loopingSheet';

/** From the level behind to the one that waits out of sight. Slot 1 is the present level. */
const SLOTS = [
  { x: -30, y: -280, scale: 0.7 },
  { x: 34, y: -90, scale: 1 },
  { x: -34, y: 110, scale: 0.85 },
  { x: 26, y: 270, scale: 0.62 },
  { x: -20, y: 330, scale: 0.4 },
];
const PRESENT = 1;
const LAST = SLOTS.length - 1;
const MOVE_SECONDS = 0.6;
/** Milliseconds from the raise. */
const LINE_AT = 600;
const MOVE_AT = 1000;
const END_AT = 1600;
const FRAME_RATE = 14;
export const LINE_LENGTH = 200;

/** The side on which the present level lies: it changes with every level. */
export const sideAt = (level: number) => (level > 0 && level % 2 === 0 ? 1 : -1);

const iconPose = (slot: number, level: number) => ({ ...SLOTS[slot], x: SLOTS[slot].x * sideAt(level) });

/** Line n leads from slot n to the next. */
function linePose(slot: number, level: number) {
  const from = iconPose(slot, level);
  const to = iconPose(slot + 1, level);
  const dx = to.x - from.x;
  const dy = to.y - from.y;
  const angle = (Math.atan2(dy, dx) * 180) / Math.PI;
  return { x: from.x + dx / 2, y: from.y + dy / 2, angle, scale: Math.hypot(dx, dy) / LINE_LENGTH };
}

/** The zig-zag of potential levels, which slides down by one with each raise. */
export class PotentialPath extends CmpBse {
  /** Both have the child "e" for effects; an icon also "i", "b" and "Label". */
  iconList: Node[] = [];
  lineList: Node[] = [];

  /** The running level that it was laid out for. */
  level = 0;
  private rows: readonly ExtRow[] = [];
  private pending: TimerHandle[] = [];

  /** Calls off a move. Before the first level, that one takes the present slot. */
  initAction(rows: readonly ExtRow[], level: number): void {
    for (const timer of this.pending.splice(0)) this.cancel(timer);
    this.rows = rows;
    this.level = level;
    for (const [slot, icon] of this.iconList.entries()) {
      const row = this.rowAt(slot);
      this.rest(icon, iconPose(slot, level), Boolean(row), slot < LAST);
      if (!row) continue;
      const picture = icon.need('i', Sprite);
      SkinM.I.skinExtIcon(picture, row.GCGrade, FuncType.FairyBoy);
      setState(picture, slot > PRESENT || level === 0);
      icon.need('Label', Label).string = `${row.GCLevel}级`;
    }
    for (const [slot, line] of this.lineList.entries())
      this.rest(line, linePose(slot, level), Boolean(this.rowAt(slot) && this.rowAt(slot + 1)), slot < LAST - 1);
    this.iconList[PRESENT].need('b').active = true;
    loopOn(this.iconList[PRESENT].need('b'), 'e/fayBoy/base');
  }

  /** `done` is to lay it out anew. */
  advance(done: () => void): void {
    const [present, next] = this.iconList.slice(PRESENT);
    flash(present.need('e'), 'e/fayBoy/ui_9106', FRAME_RATE);
    this.pending.push(
      this.after(LINE_AT, () => flash(this.lineList[PRESENT].need('e'), 'e/fayBoy/ui_9107', FRAME_RATE)),
      this.after(MOVE_AT, () => {
        present.need('b').active = false;
        setState(next.need('i', Sprite), false);
        flash(next.need('e'), 'e/fayBoy/ui_9108', FRAME_RATE);
        this.moveAction();
      }),
      this.after(END_AT, done),
    );
  }

  private rowAt(slot: number): ExtRow | undefined {
    return this.rows[Math.max(this.level, 1) - 1 + slot - PRESENT];
  }

  private rest(node: Node, pose: object, exists: boolean, isInSight: boolean): void {
    node.stopAllActions();
    Object.assign(node, pose, { active: exists, opacity: isInSight ? 255 : 0 });
  }

  private moveAction(): void {
    const level = this.level + 1;
    const slide = (node: Node, to?: { x: number; y: number; scale: number; angle?: number }) => {
      const steps = to
        ? [
            act.moveTo(MOVE_SECONDS, to.x, to.y),
            act.scaleTo(MOVE_SECONDS, to.scale),
            act.rotateTo(MOVE_SECONDS, to.angle ?? 0),
          ]
        : [];
      node.runAction(act.parallel(...steps, act.fadeTo(MOVE_SECONDS, to ? 255 : 0)));
    };
    for (const [slot, icon] of this.iconList.entries()) slide(icon, slot > 0 ? iconPose(slot - 1, level) : undefined);
    for (const [slot, line] of this.lineList.entries()) slide(line, slot > 0 ? linePose(slot - 1, level) : undefined);
  }
}
