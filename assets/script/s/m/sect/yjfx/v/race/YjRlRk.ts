import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { ShowYJFXMatchData } from '#types/proto';
import { YJFXM } from '../../YJFXM';
import { YjRank } from '../YjRank';

const LONGEST_NAME = 6;

/** The first sects of the race, and the own one. */
export class YjRlRk extends CmpBse {
  panel!: Node;
  swt_open!: Node;
  nickLab!: Label;
  rkValLab!: Label;
  rkLab!: Label;
  rkSp!: Sprite;
  rkNick: Label[] = [];
  rkValArr: Label[] = [];

  fold(): void {
    this.changeView(1);
  }

  unfold(): void {
    this.changeView();
  }

  openRanking(): void {
    YjRank.show();
  }

  changeView(folded = 0): void {
    this.panel.active = !folded;
    this.swt_open.active = Boolean(folded);
  }

  uptDt(sects: readonly ShowYJFXMatchData[]): void {
    for (const [at, label] of this.rkNick.entries()) {
      label.string = at in sects ? shortName(sects[at]) : '虚位以待';
      this.rkValArr[at].string = at in sects ? resultOf(sects[at]) : '0米';
    }
    const own = sects.find(({ SectId }) => SectId === RoleM.I.d.SectId);
    if (!own) return;
    this.nickLab.string = shortName(own);
    this.rkValLab.string = resultOf(own);
    showPlace(this.rkSp, this.rkLab, own.Rank, 'i/com/g/phb_bm_');
  }
}

function shortName({ WorldName, SectName }: ShowYJFXMatchData): string {
  const letters = [...SectName];
  return (
    WorldStrFormat(WorldName) +
    (letters.length > LONGEST_NAME ? `${letters.slice(0, LONGEST_NAME).join('')}...` : SectName)
  );
}

const resultOf = ({ Complete, UseTimes, Distance }: ShowYJFXMatchData) =>
  Complete ? `${UseTimes}秒` : YJFXM.metres(Distance);
