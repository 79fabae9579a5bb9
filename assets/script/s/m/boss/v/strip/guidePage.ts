import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { GuideM } from '#s/m/guide/GuideM';
import type { BossFn } from '../../ids';
import { BossP } from '../BossP';

/** The guide of that function points at the fight button; at a task's step, at the way back. */
export function guidePage(kind: BossFn, fightButton: Node): void {
  const guide = GuideM.I;
  if (guide.funcId !== kind) return;
  if (guide.getTaskS()) guide.secondOpen([{ Node: BossP.I?.winframe.btn_back, NCom: true, tips: '返回' }]);
  else if (guide.Doing) E.I.onE(EId.On_XSYD, [{ Node: fightButton, ren: 1, tips: '挑战' }]);
}
