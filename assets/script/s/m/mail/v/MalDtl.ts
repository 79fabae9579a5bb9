import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { MailData } from '#types/proto';
import { attachmentsOf, isUnclaimed, MailM } from '../MailM';
import { MNet } from '../MNet';

/** One mail, with its text and attachments. It can be deleted only once they are taken. */
export class MalDtl extends WinSm<WinFS1> {
  static Show(mail: MailData): void {
    UIMgr.I.showWinFSmall1<MalDtl>({ prefabName: 'p/m/mail/MalDtl', title: '邮件详情' }, mail);
  }

  subject!: Label;
  time!: Label;
  text!: Label;
  items!: Node;
  nothing!: Node;
  taken!: Node;
  btnClaim!: Node;
  btnDelete!: Node;

  private mail!: MailData;

  override onShow([mail]: [MailData]): void {
    this.mail = mail;
    this.subject.string = mail.Title;
    this.time.string = mail.ReceiveTime;
    this.text.string = mail.Content;
    const goods = attachmentsOf(mail);
    this.nothing.active = goods.length === 0;
    ViewBlock.ShowItems(this.items, goods.map(({ IId, N }) => `${IId}:${N}`).join('|'));
    this.addE(EId.On_Mail_Change, this.showState);
    this.showState();
  }

  claim(): void {
    MNet.I().C2SGetMailAttach(this.mail.MailId, this.mail.MailType);
  }

  remove(): void {
    MNet.I().C2SDelMail(this.mail.MailId, this.mail.MailType);
  }

  private showState(): void {
    const mail = MailM.I.find(this.mail.MailId);
    if (!mail) {
      this.colse();
      return;
    }
    this.btnClaim.active = isUnclaimed(mail);
    this.btnDelete.active = !this.btnClaim.active;
    this.taken.active = this.btnDelete.active && !this.nothing.active;
  }
}
