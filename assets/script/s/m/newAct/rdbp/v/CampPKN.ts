import { NetBse } from '#m/ui/NetBse';
import { RushN } from '#s/m/xinFCB/RushN';
import { type MessageId, ProtoId } from '#types/proto';
import type { CampPKM } from './CampPKM';

interface Reply {
  Tag: number;
  ActId: number;
}

/** The requests of the camp votes. All votes share their replies, and each takes only those of its own activities. */
export abstract class CampPKN extends NetBse {
  protected abstract readonly model: CampPKM;

  protected hearOurs<Answer extends Reply>(reply: MessageId<Answer>, take: (answer: Answer) => void): void {
    const isOurs = ({ Tag, ActId }: Answer) => !Tag && this.model.isValidActId(ActId);
    this.hear(reply, (answer: Answer) => isOurs(answer) && take(answer));
  }

  sendCampPKInfo(ActId: number): void {
    this.send(ProtoId.C2SCampPKInfo_ID, { ActId });
  }

  sendCSelectCamp(ActId: number, Camp: number): void {
    this.ask(ProtoId.C2SSelectCamp_ID, { ActId, Camp }, { quiet: true });
  }

  sendDoVote(ActId: number, ItemId: number, Auto = 0, refused?: () => void): void {
    const outcomes = { refused, quiet: true, repeats: true };
    this.ask(ProtoId.C2SDoVote_ID, { ActId, ItemId, Auto }, outcomes);
  }

  sendC2SReceiveActReachReward(actId: number, id: number, type: number): void {
    RushN.I.CSReCActReachR(actId, id, type);
  }
}
