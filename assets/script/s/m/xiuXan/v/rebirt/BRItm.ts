import type { Node } from '#engine';
import { AudioEffectUri } from '#m/mgr/AudEng';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { GA } from '#s/m/guide/events';
import { loopOn } from '#s/uts/loopingSheet';
import { RebirthFlag } from '../../ids';
import { RebitN } from '../../RebitN';
import { XXPan } from '../XXPan';

/** What takes the next step: the button of a break, or the shining seal of a rebirth. At the top it is a mark. */
export class BRItm extends CmpBse {
  btnBrk?: Node;
  AnimNode?: Node;
  manNd?: Node;
  NodeAni!: Node;

  private get control(): Node | undefined {
    return this.btnBrk ?? this.AnimNode;
  }

  override start(): void {
    loopOn(this.NodeAni, this.btnBrk ? 'e/rebirt/ui_6611' : 'e/rebirt/ui_6056');
    UIMgr.I.clkWith(AudioEffectUri.effect49, this.control, () => RebitN.I.cRebUp(), this);
  }

  stData(flag: RebirthFlag): void {
    if (this.control) this.control.active = flag !== RebirthFlag.top;
    if (this.manNd) this.manNd.active = flag === RebirthFlag.top;
  }

  Do(): GA[] {
    return [{ Node: this.control, type: 1, ren: 1, tips: '转生', direct: 1 }, XXPan.wayBack()];
  }
}
