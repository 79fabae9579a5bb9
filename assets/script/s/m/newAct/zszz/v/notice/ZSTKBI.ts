import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { ZSScoreRank } from '#types/proto';

/** A qualifier below the first three. */
export class ZSTKBI extends CmpBse {
  labSort!: Label;
  labName!: Label;
  labScore!: Label;
  labZhanli!: Label;

  upJCUI({ Sort, UserId, Show, Score }: ZSScoreRank): void {
    const isThere = UserId > 0 && Show;
    this.labSort.string = String(Sort);
    this.labName.string = isThere ? `${Show.AreaName}.${Show.Name}` : '虚位以待';
    this.labScore.string = isThere ? String(Score) : '';
    this.labZhanli.string = isThere ? ConvertNum(Show.Power) : '';
  }
}
