import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import { QieCuoM } from '#s/m/qiecuo/QieCuoM';
import { QieCuoN } from '#s/m/qiecuo/QieCuoN';
import { EVERY_MAIL, MailPage, SYSTEM_MAIL } from '../ids';
import { isUnclaimed, MailM, needsAttention } from '../MailM';
import { MNet } from '../MNet';
import { MalItm } from './MalItm';
import { MalQIt } from './MalQIt';

/** The mailbox and the record of spars: the bag window's second page. */
export class MailPg extends CmpBse {
  list!: List;
  summary!: Label;
  empty!: Node;
  deleteBtn!: Node;
  claimBtn!: Node;
  claimDot!: Node;
  buttons!: Node;
  /** In the order of the pages. */
  tabs: Toggle[] = [];
  tabRow!: Node;
  spars!: List;
  noSpars!: Node;

  override onLoad(): void {
    this.addE(EId.On_QieCuo_Log, this.redrawSpars);
  }

  override start(): void {
    this.addE(EId.On_Mail_Change, this.redraw);
    this.tabRow.active = QieCuoM.I.isOpen();
    this.redraw();
  }

  showPage(page = MailPage.mails): void {
    this.tabs[Number(page === MailPage.sparring)].isChecked = true;
  }

  choosePage(tab: Toggle): void {
    const isSparring = tab === this.tabs[1];
    this.list.node.active = this.buttons.active = !isSparring;
    this.spars.node.active = isSparring;
    if (!isSparring) return;
    this.redrawSpars();
    QieCuoN.I.C2SGetQieCuoLog();
  }

  renderSpar(item: Node, index: number): void {
    item.need('', MalQIt).setdat(QieCuoM.I.logs[index]);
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

  private redrawSpars(): void {
    this.spars.numItems = QieCuoM.I.logs.length;
    this.noSpars.active = !this.spars.numItems;
  }

  private redraw(): void {
    const mails = MailM.I.list();
    this.list.numItems = mails.length;
    this.empty.active = mails.length === 0;
    this.claimDot.active = mails.some(isUnclaimed);
    SetGrey(this.claimBtn, !mails.some(isUnclaimed));
    SetGrey(this.deleteBtn, mails.every(needsAttention));
    this.summary.string = `共${mails.length}封　未读${mails.filter(({ IsRead }) => IsRead !== 1).length}封`;
  }
}
