import { host } from '#m/sdk/host';
import { MsgToast } from '#m/ui/MsgToast';

const FORBIDDEN = /[`@~!#$^&*()=|{}':;,[\].<>/?《》！￥…（）—【】‘；：”“。，、？ ]/;

/** Runs `send` if the name has no forbidden character and passes the platform's text check; else says why not. */
export function checkName(name: string, send: () => void): void {
  const kit = host.Wx_PingTai_Sdk;
  if (FORBIDDEN.test(name)) MsgToast.Show('角色名称不能含有特殊符号');
  else if (!kit?.msgCheckFun) send();
  else kit.msgCheckFun(name, ({ errcode }) => (errcode ? MsgToast.Show('昵称含有违法违规内容，请重新输入') : send()));
}
