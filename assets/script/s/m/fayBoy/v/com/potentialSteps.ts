import { type Node, RichText, Sprite } from '#engine';
import { showEach } from '#m/ui/cells';
import { setState } from '#m/uts/sprites';
import { inLime } from '#m/uts/tints';
import { FuncType } from '#s/m/grade/FuncType';
import { SkinM } from '#s/m/skin/SkinM';
import type { PotentialStep } from '../../skills';

/** Fills copies of the list's first row, which has the children "icon" and "desc". */
export function showSteps(list: Node, steps: readonly PotentialStep[]): void {
  list.active = steps.length > 0;
  showEach(list, steps, (cell, { GCGrade, Desc, AcState, LimitDesc }) => {
    const icon = cell.need('icon', Sprite);
    SkinM.I.skinExtIcon(icon, GCGrade, FuncType.FairyBoy);
    setState(icon, !AcState);
    cell.need('desc', RichText).string = AcState
      ? inLime(Desc)
      : `<color=#808080>${Desc}</c>\n<color=#ff4242>${LimitDesc}</c>`;
  });
}
