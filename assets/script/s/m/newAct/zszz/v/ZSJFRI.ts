import type { Label, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { showPlace } from '#s/com/medals';
import type { ZSScoreRank } from '#types/proto';

const OWN = '#12a710';
const OTHER = '#8d4a2c';

/** A place of the score race's ranking. */
export class ZSJFRI extends CmpBse {
  rkSp!: Sprite;
  rkLab!: Label;
  nick!: Label;
  lab_sc!: Label;
  lab_jf!: Label;

  upt({ UserId, Sort, Win, Score, Show }: ZSScoreRank): void {
    showPlace(this.rkSp, this.rkLab, Sort, 'i/com/g/phb_bm_', `第${Sort}名`);
    this.nick.string = Show ? `${Show.AreaName}.${Show.Name}` : '';
    this.lab_sc.string = String(Win);
    this.lab_jf.string = String(Score);
    const color = UserId === RoleM.I.userID ? OWN : OTHER;
    for (const { node } of [this.rkLab, this.nick, this.lab_sc, this.lab_jf]) node.color = color;
  }
}
