import type { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { RahiM } from '#s/m/rahi/RahiM';
import { RahLit } from '#s/m/rahi/v/RahLit';
import { PRahCh } from './PRahCh';
import { drawPlate } from './plate';

/** The name plate of another player's alien beast in small. A tap opens it in large. */
export class PRahLI extends CmpBse {
  iQuality!: Sprite;
  iName!: Sprite;
  nLock!: Node;
  iPartList: Sprite[] = [];
  iEageList: Sprite[] = [];

  mpId = 1;
  nameStr = '';
  inList = true;
  /** Without name and ground. */
  otherShow = false;

  updateMP(): void {
    const plate = Config.I.Cfg_MP[this.mpId];
    if (!plate) return;
    this.nameStr = plate.Name;
    drawPlate(this);
    setSprite(this.iQuality, `i/m/rahi/bg_mp_${plate.Quality}`);
    setSprite(this.iName, `i/m/rahi/mp_name_${this.mpId}`);
    for (const { node } of [this.iQuality, this.iName]) node.active = !this.otherShow;
    this.nLock.active = !this.inList && RahiM.I.openDayLimit(this.mpId);
  }

  onTap(): void {
    if (!RahLit.tellIfClosed(this.mpId)) PRahCh.Show(this.mpId, this.nameStr);
  }
}
