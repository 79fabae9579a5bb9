import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { EVERY_MAIL, SYSTEM_MAIL } from '../ids';
import { isUnclaimed, MailM, needsAttention } from '../MailM';
import { MNet } from '../MNet';
import { MalItm } from './MalItm';

/** The mailbox: the bag window's second page. */
export class MailPg extends CmpBse {
  list!: List;
  summary!: Label;
  empty!: Node;
  claimDot!: Node;

  override start(): void {
    E.I.addE(EId.On_Mail_Change, this.redraw, this);
    this.redraw();
  }

  renderMail(item: Node, index: number): void {
    item.need('', MalItm).setdat(MailM.I.list()[index]);
  }

  claimAll(): void {
    if (MailM.I.list().some(isUnclaimed)) MNet.I().C2SGetMailAttach(EVERY_MAIL, SYSTEM_MAIL);
    else MsgToast.Show('没有可领取的附件');
  }

  deleteRead(): void {
    if (MailM.I.list().every(needsAttention)) MsgToast.Show('没有可删除的邮件');
    else MNet.I().C2SDelMail(EVERY_MAIL, SYSTEM_MAIL);
  }

  private redraw(): void {
    const mails = MailM.I.list();
    this.list.numItems = mails.length;
    this.empty.active = mails.length === 0;
    this.claimDot.active = mails.some(isUnclaimed);
    this.summary.string = `共${mails.length}封　未读${mails.filter(({ IsRead }) => IsRead !== 1).length}封`;
  }
}
