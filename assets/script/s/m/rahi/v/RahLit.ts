import type { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';
import { RahiM } from '../RahiM';

export function piecePicture(plateId: number, position: number): string {
  return `i/m/rahi/rahi_${plateId}_${position}${RahiM.I.isOwnMPPart(plateId, position) ? '' : '_n'}`;
}

/** A name plate in small, with the pieces lit that the player owns. */
export class RahLit extends CmpBse {
  static Show(plateId: number, holder: Node, otherShow = false): void {
    withChildView(holder, { name: 'RahLit', prefab: 'p/m/rahi/com/RahLIt', type: RahLit }, (cell) => {
      Object.assign(cell, { mpId: plateId, otherShow, inList: false }).updateMP();
    });
  }

  static tellIfClosed(plateId: number): boolean {
    const isClosed = RahiM.I.openDayLimit(plateId);
    if (isClosed) MsgToast.Show(`开服${Config.I.Cfg_MP[plateId]?.OpenDay}天后开启`);
    return isClosed;
  }

  nSelect!: Node;
  nLock!: Node;
  iQuality!: Sprite;
  iName!: Sprite;
  iPartList: Sprite[] = [];
  iEageList: Sprite[] = [];

  mpId = 1;
  inList = true;
  /** Inside a tip: without name and ground. */
  otherShow = false;
  mIndex = 0;

  override onLoad(): void {
    this.addEach([EId.On_Rahi_Data, EId.On_Bag_Item_Change], this.updateMP);
    this.addE(EId.On_MP_Select, this.onSelect);
  }

  updateMP(): void {
    const plate = Config.I.Cfg_MP[this.mpId];
    if (!plate) return;
    setSprite(this.iQuality, `i/m/rahi/bg_mp_${plate.Quality}`);
    setSprite(this.iName, `i/m/rahi/mp_name_${plate.Id}`);
    for (const [at, piece] of this.iPartList.entries()) setSprite(piece, piecePicture(plate.Id, at + 1));
    for (const edge of this.iEageList) setSprite(edge, `i/m/rahi/mp_bd_${plate.Quality}`);
    this.nLock.active = !this.inList && RahiM.I.openDayLimit(plate.Id);
    this.iName.node.active = this.iQuality.node.active = !this.otherShow;
  }

  onSelect(plateId: number): void {
    this.nSelect.active = this.inList && plateId === this.mpId;
  }

  hidSel(): void {
    this.nSelect.active = false;
  }

  onTap(): void {
    if (!RahLit.tellIfClosed(this.mpId)) E.I.onE(EId.On_MP_Select, this.mpId, this.mIndex);
  }
}
