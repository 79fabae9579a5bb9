import { FORBIDDEN_SIGN, hasForbiddenSign } from '#m/login/nick';
import { host } from '#m/sdk/host';
import { MsgToast } from '#m/ui/MsgToast';

/** Runs `send` if the text passes the platform's check, or the page offers none. */
export function checkText(text: string, refusal: string, send: () => void): void {
  const kit = host.Wx_PingTai_Sdk;
  if (kit?.msgCheckFun) kit.msgCheckFun(text, ({ errcode }) => (errcode ? MsgToast.Show(refusal) : send()));
  else send();
}

/** Runs `send` if the name has no forbidden character and passes the platform's text check; else says why not. */
export function checkName(name: string, send: () => void): void {
  if (hasForbiddenSign(name)) MsgToast.Show(FORBIDDEN_SIGN);
  else checkText(name, '昵称含有违法违规内容，请重新输入', send);
}
