import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { BgItem } from '#s/com/item/BgItem';
import { GainNews } from '#s/com/notice/GainNews';
import { LOGIN_GIFT } from '../ids';
import { LoginGainNet } from '../LoginGainNet';

/** The login gift. Closing it claims it too. */
export class loginGainAlert extends CmpBse<() => void> {
  /** `then` runs once the gift is out of the way. */
  static Show(then?: () => void): void {
    if (RoleM.I.d.Gift2 === 1) then?.();
    else UIMgr.I.openPanel('p/m/login/loginGift', GmMgr.I.topUI, { createData: then });
  }

  spriteProps: BgItem[] = [];

  override start(): void {
    this.node.forever = true;
    Report.I.SendDelay(ReportEnum.LoginGainUI);
    for (const [index, IId] of LOGIN_GIFT.entries()) this.spriteProps[index].fill({ IId, N: 1 }, { jumpLink: false });
    E.I.onE(EId.On_Guide_Hide);
  }

  override onDestroy(): void {
    E.I.onE(EId.On_Guide_Show);
  }

  btnVIP(): void {
    Report.I.SendDelay(ReportEnum.LoginGainAward);
    GainNews.I.list(LOGIN_GIFT.map((IId) => ({ IId, N: 1 })));
    LoginGainNet.I().send_gainVIP();
    const then = this.createData;
    this.colse();
    then?.();
  }
}
