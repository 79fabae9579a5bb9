import type { Label, Node, Sprite } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { UIUtils } from '#m/uts/UIUtils';
import { NodVip } from '#s/com/v/NodVip';
import type { S2CGetShowUserInfo } from '#types/proto';
import { YQN } from '../YQN';

/** The card of the player who was looked up, and the question whether to ask them. */
export class BDFQZ extends WinSm {
  declare static readonly I: BDFQZ | null;

  static Show(card: S2CGetShowUserInfo): void {
    const userId = card.ShowUserInfo?.UserId;
    if (BDFQZ.I || !userId) return;
    UIMgr.I.showWindowFrameSmall<BDFQZ>(
      {
        prefabName: 'p/m/newAct/yqyl/com/BDFQZ',
        size: { width: 650, height: 414 },
        title: '确认绑定',
        btnType: MsgBoxBtnType.Close_Cancel_Confirm,
        btnCancel: { text: '取消' },
        btnConfirm: { text: '绑定', func: () => YQN.I.CSFYTZRequestBind(userId) },
      },
      card,
    );
  }

  iAvatar!: Sprite;
  iAvaBg!: Sprite;
  iVip!: Node;
  L_Name!: Label;
  L_FV!: Label;
  L_Fam!: Label;

  override onShow([{ ShowUserInfo: user }]: [S2CGetShowUserInfo]): void {
    if (!user) return;
    UIUtils.HdAnS(user.ShowHead, this.iAvatar, user.ShowHeadFrame, this.iAvaBg);
    if (user.VipInfo) NodVip.setVipItem(this.iVip, user.VipInfo.VIP, user.VipInfo.HideVIP);
    this.L_Name.string = `${user.World}.${user.Nick}`;
    this.L_FV.string = ConvertNum(user.Fv);
    this.L_Fam.string = user.FamilyId ? `${user.World}.${user.FamilyId}` : '无';
  }
}
