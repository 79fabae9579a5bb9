import { type EditBox, Label } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { checkText } from '#s/m/set/nameCheck';
import { NOTICE_LENGTH } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';

/** The master edits the notice. */
export class SecNoc extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<SecNoc>({ prefabName: 'p/m/sect/SecNoc', title: '修改仙宗公告' });
  }

  e_SNotic!: EditBox;
  la_Num!: Label;

  override onShow(): void {
    this.e_SNotic.node.need('PLACEHOLDER_LABEL', Label).string = SectM.I.getNotice();
    this.e_SNotic.node.on('text-changed', this.count, this);
    this.addE(EId.On_Sect_ChangNoc, this.colse);
    this.count();
  }

  submit(): void {
    const text = this.e_SNotic.string.trim();
    if (text) checkText(text, '公告含有违法违规内容，请重新输入', () => SectN.I.CRNotice(text));
    else MsgToast.Show('公告内容不能为空！');
  }

  restore(): void {
    SectN.I.CRNotice('');
  }

  private count(): void {
    const letters = [...this.e_SNotic.string];
    if (letters.length > NOTICE_LENGTH) this.e_SNotic.string = letters.slice(0, NOTICE_LENGTH).join('');
    this.la_Num.string = `${Math.min(letters.length, NOTICE_LENGTH)}/${NOTICE_LENGTH}`;
  }
}
