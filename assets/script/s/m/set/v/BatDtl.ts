import type { Label } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { PortraitSkin, SetM } from '../SetM';

export const STAT_NAMES = ['攻击+', '生命+', '防御+'];

const CAPTIONS = {
  [PortraitSkin.Head]: '头像加成总属性',
  [PortraitSkin.HeadFrame]: '头像框加成总属性',
  [PortraitSkin.ChatFrame]: '聊天框加成总属性',
};

/** What all owned heads, head frames or chat frames add. */
export class BatDtl extends WinSm<WinFS1> {
  static Show(type: PortraitSkin): void {
    UIMgr.I.showWinFSmall1<BatDtl>({ prefabName: 'p/m/set/com/BatDtl', title: '属性详情' }, type);
  }

  Des!: Label;
  totals: Label[] = [];

  override onShow([type]: [PortraitSkin]): void {
    this.Des.string = CAPTIONS[type];
    for (const [line, total] of SetM.I.txAfig(type).entries()) this.totals[line].string = `${STAT_NAMES[line]}${total}`;
  }
}
