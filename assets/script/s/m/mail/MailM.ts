import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { MailData, S2CMailList } from '#types/proto';
import { SYSTEM_MAIL } from './ids';

export function attachmentsOf({ AttachData, AttachInfo }: MailData): { IId: number; N: number }[] {
  return AttachData.length ? AttachData : AttachInfo.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
}

export const isUnclaimed = (mail: MailData) => mail.IsReceive !== 1 && attachmentsOf(mail).length > 0;
export const needsAttention = (mail: MailData) => mail.IsRead !== 1 || isUnclaimed(mail);

/** The mailbox, as the server last sent it. */
export class MailM extends ModBse {
  static get I(): MailM {
    return single(MailM);
  }

  private readonly byKind = new Map<number, MailData[]>();

  SetData({ MailType, Mails }: S2CMailList): void {
    // Sorted here and not on reading, so that a row stays under the finger.
    const sorted = Mails.toSorted((a, b) => Number(needsAttention(b)) - Number(needsAttention(a)));
    this.byKind.set(MailType, sorted);
    E.I.onE(EId.On_Mail_Change);
  }

  /** What is unread or unclaimed comes first. */
  list(kind = SYSTEM_MAIL): readonly MailData[] {
    return this.byKind.get(kind) ?? [];
  }

  find(mailId: number): MailData | undefined {
    return [...this.byKind.values()].flat().find(({ MailId }) => MailId === mailId);
  }

  sRead(mailId: number): void {
    const mail = this.find(mailId);
    if (mail) mail.IsRead = 1;
    E.I.onE(EId.On_Mail_Change);
  }
}
