import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { WinFrm } from '#m/ui/WinFrm';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';

/** Tells a running guide what to point at, unless its step belongs to a task. */
export function offerAnchors(anchors: GA[], then?: GA[]): void {
  if (GuideM.I.Doing && !GuideM.I.getTaskS()) E.I.onE(EId.On_XSYD, anchors, then);
}

export function pointAt(Node: GA['Node'], tips: string, more: Partial<GA> = {}): GA {
  return { Node, type: 1, tips, direct: 1, ...more };
}

export function pointBack(frame: WinFrm | undefined, more: Partial<GA> = {}): GA {
  return pointAt(frame?.btn_back, '返回', { direct: 2, shape: 0, ...more });
}
