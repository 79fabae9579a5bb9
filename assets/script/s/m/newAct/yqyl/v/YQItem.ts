import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShareTo } from '../kinds';
import { YQM } from '../YQM';

/** Asks with whom to share: with friends, or with everybody. */
export class YQItem extends WinSm<WinFS1> {
  declare static readonly I: YQItem | null;

  static Show(actId: number, kind: number): void {
    if (YQItem.I) return;
    const prefabName = 'p/m/newAct/yqyl/com/YQItem';
    UIMgr.I.showWinFSmall1<YQItem>({ prefabName, title: '分享', size: { width: 650, height: 441 } }, actId, kind);
  }

  actId = 0;
  actType = 0;

  override onShow([actId = 0, actType = 0]: [actId?: number, actType?: number]): void {
    this.actId = actId;
    this.actType = actType;
  }

  toFriends(): void {
    this.shareTo(ShareTo.friends);
  }

  toMoments(): void {
    this.shareTo(ShareTo.moments);
  }

  private shareTo(whom: ShareTo): void {
    YQM.I.shareD(this.actId, this.actType, whom);
    this.colse();
  }
}
