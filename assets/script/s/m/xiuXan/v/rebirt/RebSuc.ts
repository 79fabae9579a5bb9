import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { RebirthReply } from '../../events';
import { RebirthFlag } from '../../ids';
import { baseAttrs, fontOfTier, tierOf } from '../../lines';
import { RisePopup } from '../RisePopup';
import { showSpirit, writeIn } from '../showing';

type Step = [before: RebirthReply | null, after: RebirthReply | null, flag: RebirthFlag];

/** Celebrates a break or a rebirth. */
export class RebSuc extends RisePopup {
  static Show(...step: Step): void {
    UIMgr.I.showPrefab('p/m/xiuXan/rebirt/RebSuc', GmMgr.I.topUI, (node) => node.need('', RebSuc).stData(...step));
  }

  stData(...[before, after, flag]: Step): void {
    if (!before?.rCfg || !after?.rCfg) return void this.colse();
    const totals = baseAttrs(after.rAttr);
    const font = fontOfTier(tierOf(before.rCfg.Reborn));
    writeIn(font, this.l_JJName, `${after.rCfg.Reborn}转${after.rCfg.Break}重`);
    if (flag === RebirthFlag.mayRebirth) setSprite(this.titlSp, 'i/m/xiuXan/rebirt/img_zhuanshengchenggong');
    showSpirit(this.r_ani, before.rCfg.Reborn);
    this.showAttrs(totals, baseAttrs(before.rAttr), totals);
  }
}
