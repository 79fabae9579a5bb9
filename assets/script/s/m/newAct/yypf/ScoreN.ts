import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { ActM } from '#s/m/activy/ActM';
import { ProtoId, type S2CAppRatingOp } from '#types/proto';
import { RatingOp } from './ids';

/** Reports what the player thinks of the app. The server says when to ask, and no more than once a login. */
export class ScoreN extends NetBse {
  static get I(): ScoreN {
    return single(ScoreN);
  }

  override init(): void {
    this.hear(ProtoId.S2CAppRatingOp_ID, this.onReported);
    this.hear(ProtoId.S2CAskAppRating_ID, ({ Title }) => ActM.I().isAppScore || Views.Score.Show(Title));
  }

  report(Op: RatingOp, Msg = ''): void {
    this.ask(ProtoId.C2SAppRatingOp_ID, { Op, Msg });
  }

  private onReported({ Tag, Op }: S2CAppRatingOp): void {
    if (!Tag && Op === RatingOp.feedback) E.I.onE(EId.On_FeedBack);
  }
}
