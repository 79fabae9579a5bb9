import { escapeRichText, type RichText, type Toggle } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { inBrown, inGreen } from '#m/uts/tints';
import type { S2CFYTZRequestBindO } from '#types/proto';
import { BindOp } from '../kinds';
import { YQM } from '../YQM';
import { YQN } from '../YQN';

/** Another player asks to bind. Closing refuses. */
export class BDXYZ extends WinSm {
  declare static readonly I: BDXYZ | null;

  static Show(request: S2CFYTZRequestBindO): void {
    if (BDXYZ.I) return;
    const answer = (op: BindOp) => () => YQN.I.CSFYTZResponseBind(request.RequestUserId, op);
    UIMgr.I.showWindowFrameSmall<BDXYZ>(
      {
        prefabName: 'p/m/newAct/yqyl/com/BDXYZ',
        size: { width: 650, height: 414 },
        title: '绑定请求',
        btnType: MsgBoxBtnType.Close_Cancel_Confirm,
        btnClose: { func: answer(BindOp.refuse) },
        btnCancel: { text: '拒绝', func: answer(BindOp.refuse) },
        btnConfirm: { text: '同意', func: answer(BindOp.agree) },
      },
      request,
    );
  }

  L_Tip!: RichText;
  Tog1!: Toggle;
  userData!: S2CFYTZRequestBindO;
  /** The requester's next requests are refused unseen. */
  isSS = false;

  override onShow([request]: [S2CFYTZRequestBindO]): void {
    this.userData = request;
    const who = inGreen(escapeRichText(request.RequestUserNick));
    const why = `${inBrown('请求与你绑定同舟好友，绑定后可领取对方的')}${inGreen('充值返利')}${inBrown('，是否同意绑定？')}`;
    this.L_Tip.string = `${inBrown('玩家')}${who}${why}`;
  }

  block(): void {
    this.isSS = true;
    YQM.I.OPUserIds.add(this.userData.RequestUserId);
    this.Tog1.isChecked = true;
  }
}
