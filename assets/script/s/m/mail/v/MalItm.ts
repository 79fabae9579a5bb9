import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { BgItem } from '#s/com/item/BgItem';
import type { MailData } from '#types/proto';
import { attachmentsOf, isUnclaimed } from '../MailM';
import { MNet } from '../MNet';
import { MalDtl } from './MalDtl';

const LONGEST_TITLE = 15;

/** A row of the mailbox. */
export class MalItm extends CmpBse {
  /** The marks: read, unread, attachments waiting, attachments taken. */
  Newnde!: Node;
  YYD!: Node;
  YLQ!: Node;
  QBZ!: Node;
  Mtitle!: Label;
  Mtime!: Label;
  Mbg!: BgItem;
  /** The letter, in place of an attachment. */
  NoMail!: Node;

  curdata: MailData | null = null;

  setdat(mail: MailData): void {
    this.curdata = mail;
    this.node.name = `mail${mail.MailId}`;
    const letters = [...mail.Title];
    const [first] = attachmentsOf(mail);
    this.Mtitle.string = letters.length > LONGEST_TITLE ? `${letters.slice(0, LONGEST_TITLE).join('')}...` : mail.Title;
    this.Mtime.string = mail.ReceiveTime;
    this.Newnde.active = mail.IsRead === 1;
    this.YLQ.active = isUnclaimed(mail);
    this.YYD.active = mail.IsRead !== 1 && !this.YLQ.active;
    this.QBZ.active = Boolean(first) && !this.YLQ.active;
    this.NoMail.active = !first;
    this.Mbg.node.active = Boolean(first);
    if (first) this.Mbg.fill(first, { needLink: false, needName: false });
  }

  open(): void {
    if (!this.curdata) return;
    MNet.I().C2SReadMail(this.curdata.MailId, this.curdata.MailType);
    MalDtl.Show(this.curdata);
  }
}
