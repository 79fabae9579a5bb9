import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CInvestigationAnswer } from '#types/proto';

/** The requests of the questionnaire, and how far it has come. */
export class AskN extends NetBse {
  static get I(): AskN {
    return single(AskN);
  }

  answered = 0;

  override init(): void {
    const keep = ({ Tag, Answered }: S2CInvestigationAnswer) => {
      if (!Tag) this.answered = Answered;
    };
    this.hear(ProtoId.S2CInvestigationInfo_ID, keep);
    this.hear(ProtoId.S2CInvestigationAnswer_ID, keep);
  }

  C2SInvestigationInfo(): void {
    this.send(ProtoId.C2SInvestigationInfo_ID);
  }

  answer(Type: number, Id: number, Option: number, done: () => void): void {
    this.ask(ProtoId.C2SInvestigationAnswer_ID, { Type, Id, Option }, { done });
  }
}
