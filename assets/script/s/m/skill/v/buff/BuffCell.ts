import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { SkItem } from '#s/com/v/SkItem';
import type { BuffRecord } from '../../BuffM';
import { BuffTp } from './BuffTp';

/** Base of the rows of buffs: the icon, which opens the tip, and the name. */
export abstract class BuffCell extends CmpBse {
  skilNd!: SkItem;
  nameLb!: Label;

  _cfg: BuffRecord | null = null;

  stData(buff?: BuffRecord | null): void {
    if (!buff) {
      this.colse();
      return;
    }
    this._cfg = buff;
    this.skilNd.fill({ ...buff, Level: 0 });
    showDarkRainBow(this.showsLevel(buff) ? `${buff.Name} (Lv.${buff.Level})` : buff.Name, this.nameLb, buff.Quality);
    this.draw(buff);
  }

  showTip(): void {
    BuffTp.Show(this._cfg);
  }

  protected showsLevel(_buff: BuffRecord): boolean {
    return true;
  }

  protected abstract draw(buff: BuffRecord): void;
}
