import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showRainBowStr } from '#m/uts/rainbow';
import type { SkItem } from '#s/com/v/SkItem';
import type { TalentRecord } from '../../talent/TaletM';
import { TalTip } from './TalTip';

/** One talent of the tree. */
export class TlnItm extends CmpBse {
  iconNd!: SkItem;
  nameLb!: Label;
  level!: Label;
  levelBadge!: Node;
  redNd!: Node;

  private _tSkilD: TalentRecord | undefined;

  stData(talent?: TalentRecord): void {
    this._tSkilD = talent;
    this.node.active = talent !== undefined;
    if (!talent) return;
    this.iconNd.fill({ ...talent, Level: 0 });
    showRainBowStr(talent.Name, this.nameLb, talent.Quality);
    this.levelBadge.active = talent.Active;
    this.level.string = String(talent.Level);
    this.stRed(talent.Bred);
  }

  stRed(isLit: boolean): void {
    this.redNd.active = isLit;
  }

  showTip(): void {
    if (this._tSkilD) TalTip.Show(this._tSkilD);
  }
}
