/** What creating and renaming a team share. */
import type { EditBox } from '#engine';
import { host } from '#m/sdk/host';
import { MsgToast } from '#m/ui/MsgToast';
import { ClaM } from '../ClaM';
import { hasForbiddenSign } from '../ids';

const LENGTHS = { 名称: 'FTCreateNameL', 宣言: 'FTDeclarationL' } as const;

type Subject = keyof typeof LENGTHS;

export function limitBox(box: EditBox, subject: Subject): void {
  box.maxLength = Number(ClaM.I.gCfg(LENGTHS[subject]));
  box.placeholder = `战队${subject}(最多${box.maxLength}个字)`;
}

/** The platform's check of a text, where there is one. */
export function screen(text: string, subject: Subject, passed: () => void): void {
  const kit = host.Wx_PingTai_Sdk;
  const refuse = () => MsgToast.ShowWithColor(`您的战队${subject}含有违法违规内容，请重新输入`);
  if (kit?.msgCheckFun) kit.msgCheckFun(text, ({ errcode }) => (errcode ? refuse() : passed()));
  else passed();
}

export function checkName(name: string, passed: () => void): void {
  if (!name) MsgToast.ShowWithColor('请输入战队名称');
  else if (hasForbiddenSign(name)) MsgToast.ShowWithColor('战队名称不能含有特殊符号');
  else screen(name, '名称', passed);
}
