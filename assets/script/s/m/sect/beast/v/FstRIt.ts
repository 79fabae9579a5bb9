import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { GodAnimalLayer } from '#types/proto';
import { SectM } from '../../SectM';
import { fullName } from '../../texts';

/** The first pass of one layer. */
export class FstRIt extends CmpBse {
  l_levNum!: Label;
  n_head!: RHead;
  l_name!: Label;
  l_battle!: Label;
  str_reward = '';
  userId = 0;

  setData(record: GodAnimalLayer): void {
    this.userId = record.UserId;
    this.str_reward = SectM.I.trial.gCfgSGAR(record.Num)?.ShowFirstPrize ?? '';
    this.l_levNum.string = `第${record.Num}重`;
    this.n_head.HdOtherS(record.Head, record.HeadFrame);
    this.l_name.string = fullName(record);
    this.l_battle.string = `战力 ${ConvertNum(record.Fv)}`;
  }

  openCard(): void {
    showPlayer(this.userId);
  }

  preview(): void {
    Views.RwdPev.Show(-1, this.str_reward);
  }
}
