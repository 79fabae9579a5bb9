import { GmCfg } from '#m/cfg/GmCfg';
import { HtpReq } from '#m/net/HtpReq';
import { encoded, parseAnswer } from '#m/net/webText';
import { Game } from '#m/sdk/Game';
import { iOSSDK } from '#m/sdk/iOSSDK';
import { MsgToast } from '#m/ui/MsgToast';

interface CodeAnswer {
  res: number;
  err_msg: string;
  accounts: { user_id: string; user_token: string }[];
}

/** Exchanges a WeChat authorisation code for a platform account, and logs that in. */
export function loginWithCode(code: string, onFailure: () => void): void {
  const pf = /micromessenger/i.test(navigator.userAgent) ? 'h5' : 'web';
  const fields = {
    ad_id: 0,
    sys_ver: '',
    phone_model: '',
    from_user_id: '',
    qrd_game_id: 2,
    qrd_channel_id: 3,
    code,
    pf,
  };
  const onAnswer = (text: string) => {
    const answer = parseAnswer<CodeAnswer>(text);
    const account = answer?.res === 1 ? answer.accounts?.[0] : undefined;
    if (!account) {
      MsgToast.ShowWithColor(answer?.err_msg || '登录或者注册失败');
      onFailure();
      return;
    }
    Game.I.user_id = account.user_id;
    Game.I.user_token = account.user_token;
    iOSSDK.I.regRequest('', '');
  };
  HtpReq.I.post(`${GmCfg.I.pingTaiUrl}/api/user/wechat`, encoded(fields), onAnswer, () => onAnswer(''), false, true);
}
