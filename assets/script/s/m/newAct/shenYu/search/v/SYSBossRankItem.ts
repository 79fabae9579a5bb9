import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { showPlace } from '#s/com/medals';
import { getCityTotem } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { SYRGIndex } from '../../SYRGIndex';

const BY_LIST = -1;

/** One camp in the ranking of a boss. */
export class SYSBossRankItem extends CmpBse {
  SpriteRank!: Sprite;
  LabelRank!: Label;
  totem!: Sprite;
  LabelName!: Label;
  score!: Node;
  LabelScore!: Label;
  /** Chests, the best first. */
  chests: Node[] = [];

  private place = 0;

  setData(place: number, camp = 0, score = 0): void {
    this.place = place;
    showPlace(this.SpriteRank, this.LabelRank, place, 'i/com/g/img_jz_pm');
    for (const [at, chest] of this.chests.entries()) chest.active = at === Math.min(place, this.chests.length) - 1;
    this.score.active = camp > 0;
    this.LabelScore.string = ConvertNum(score);
    this.LabelName.string = camp ? ShenYM.I.getCampName(camp) : '虚位以待';
    setSprite(this.totem, camp ? getCityTotem(camp) : 'i/m/newAct/shenYu/img_xuweiyd');
  }

  showReward(): void {
    const group = Config.I.Cfg_SYExploreDmgRank[this.place]?.RewardGroupID ?? 0;
    Views.RwdPev.Show(BY_LIST, SYRGIndex.I.itemsOf(group));
  }
}
