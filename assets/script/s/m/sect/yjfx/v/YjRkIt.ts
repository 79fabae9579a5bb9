import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { TimeLimitEx } from '#m/uts/durations';
import { showPlace } from '#s/com/medals';
import { RewardM } from '#s/com/model/RewardM';
import type { ShowYJFXSectRankData } from '#types/proto';
import { YJFXM } from '../YJFXM';

const BY_LIST = -1;

/** A sect's place in the race. */
export class YjRkIt extends CmpBse {
  /** All that the row says. */
  shown!: Node;
  rkSp!: Sprite;
  rkLab!: Label;
  labNo!: Node;
  rwdSp!: Node;
  nameLab!: Label;
  numLab!: Label;
  numBox!: Node;
  scoreLab!: Label;

  private prizes = '';

  /** A placeholder shows what a place is worth, and nobody on it. */
  setData(place: ShowYJFXSectRankData, isPlaceholder = false): void {
    const { Rank, DengJianCount, Complete, UseTimes, Distance } = place;
    showPlace(this.rkSp, this.rkLab, Rank, 'i/com/g/img_jz_pm', Rank ? undefined : '');
    this.nameLab.string = YJFXM.nameOf(place);
    this.numLab.string = DengJianCount;
    this.scoreLab.string = Complete ? TimeLimitEx(UseTimes) : YJFXM.metres(Distance);
    this.labNo.active = !Rank || isPlaceholder;
    this.rwdSp.active = Rank > 0;
    this.numBox.active = Rank > 0 && !isPlaceholder;
    this.prizes = Rank ? RewardM.I.gReward(YJFXM.I.getRkRwdId(Rank)) : '';
  }

  showPrizes(): void {
    if (this.prizes) Views.RwdPev.Show(BY_LIST, this.prizes);
  }
}
