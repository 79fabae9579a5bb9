import { type Node, RichText, Sprite } from '#engine';
import { setState } from '#m/uts/sprites';
import { inLime } from '#m/uts/tints';
import { UtilsCC } from '#m/uts/UtilsCC';
import { FuncType } from '#s/m/grade/FuncType';
import { SkinM } from '#s/m/skin/SkinM';
import type { PotentialStep } from '../../skills';

/** Fills copies of the list's first row, which has the children "icon" and "desc". */
export function showSteps(list: Node, steps: readonly PotentialStep[]): void {
  list.active = steps.length > 0;
  UtilsCC.I.ensureListableChildren(list, steps.length);
  for (const [at, { GCGrade, Desc, AcState, LimitDesc }] of steps.entries()) {
    const icon = list.children[at].need('icon', Sprite);
    SkinM.I.skinExtIcon(icon, GCGrade, FuncType.FairyBoy);
    setState(icon, !AcState);
    list.children[at].need('desc', RichText).string = AcState
      ? inLime(Desc)
      : `<color=#808080>${Desc}</c>\n<color=#ff4242>${LimitDesc}</c>`;
  }
}
