import { Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { SkinM } from '../SkinM';
import type { SkinSuitInfo } from '../SkinSuitInfo';
import { attrLines } from './attrLines';

/** The total attributes of the role's skins (type 0), or of one suit (type 1). */
export class SBatDl extends CmpBse {
  static Show(type: 0 | 1, suit?: SkinSuitInfo): void {
    UIMgr.I.showPrefab('p/m/skin/SBatDl', GmMgr.I.topUI, (node) => node.need('', SBatDl).setd(type, suit));
  }

  Des!: Label;
  cnt!: Node;

  setd(type: 0 | 1, suit?: SkinSuitInfo): void {
    this.Des.string = type ? '仙装加成总属性' : '时装加成总属性';
    const lines = attrLines(type ? suit?.attrTotal : SkinM.I.gTFV(), ['攻击', '生命', '防御']);
    showEach(this.cnt, lines, (cell, line) => (cell.need('Label', Label).string = line.join(' ')));
  }
}
