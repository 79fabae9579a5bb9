import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { RankPlaces } from '#s/m/newAct/com/v/rank/RankPlaces';

/** The ranking by the jade that players spend. */
export class ZQXYPH extends BaseActivity {
  places!: RankPlaces;

  override Show(actId: number): void {
    super.Show(actId);
    this.places.show(actId, { Desc: '消耗仙玉:', Tip: '需消耗仙玉:' });
  }
}
