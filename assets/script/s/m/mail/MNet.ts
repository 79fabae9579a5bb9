import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { BagM } from '#s/m/bag/BagM';
import { FenJieM } from '#s/m/bag/FenJieM';
import { DragonM } from '#s/m/dragon/DragonM';
import { ShengWM } from '#s/m/newAct/shengW/ShengWM';
import { ProtoId } from '#types/proto';
import { SYSTEM_MAIL } from './ids';
import { MailM } from './MailM';

/** A bag without room gets the prompt that leads to making some. */
function refuseClaim(tag: number): void {
  const prompts: Partial<Record<number, () => void>> = {
    501: () => BagM.I.BagSkip('装备背包'),
    58700: () => FenJieM.I.gTTP(1),
    58701: () => FenJieM.I.gTTP(2),
    58703: () => ShengWM.I.gTTP(),
    59516: () => DragonM.I.drgbagFullTip(),
  };
  prompts[tag]?.();
}

/** The messages of the mailbox. The server sends the list again after every change. */
export class MNet extends NetBse {
  static I(): MNet {
    return single(MNet);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CMailList_ID, (list) => MailM.I.SetData(list));
    this.hear(ProtoId.S2CNewMail_ID, () => AudEng.I.playEffectMusic(AudioEffectUri.effect29, true));
    this.addE(EId.On_Login_Success, () => this.C2SMailList(SYSTEM_MAIL));
  }

  C2SMailList(MailType: number): void {
    this.send(ProtoId.C2SMailList_ID, { MailType });
  }

  C2SReadMail(MailId: number, MailType: number): void {
    MailM.I.sRead(MailId);
    this.send(ProtoId.C2SReadMail_ID, { MailId, MailType });
  }

  C2SGetMailAttach(MailId: number, MailType: number): void {
    const refused = refuseClaim;
    this.ask(ProtoId.C2SGetMailAttach_ID, { MailId, MailType }, { refused });
  }

  C2SDelMail(MailId: number, MailType: number): void {
    const done = () => MsgToast.Show('删除成功');
    this.ask(ProtoId.C2SDelMail_ID, { MailId, MailType }, { done });
  }
}
