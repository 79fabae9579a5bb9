import type { Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';
import { PetHed } from '#s/com/pet/v/PetHed';
import type { WarUnitDt } from '#s/m/newAct/crosTTi/units';
import { RahItm } from '#s/m/rahi/v/RahItm';
import { TTHItm } from './TTHItm';

const PETS = 0;
const ALIENS = 3;
const PET_LIST = 14;

export const isSameUnit = (a: WarUnitDt | undefined, b: WarUnitDt | undefined) =>
  a !== undefined && a.UnitType === b?.UnitType && (a.PetInfo ? a.PetInfo.Id === b.PetInfo?.Id : a.Id === b.Id);

/** A unit of the line-up's list, with the team in which it stands. */
export class WarBstIm extends CmpBse {
  showBg!: Node;
  showNd!: Node;
  n_ChuZhan!: Sprite;

  private _Data!: WarUnitDt;
  private _selTab = -1;
  private _curIdx = 0;

  override start(): void {
    this.addE(EId.On_TianTi_WarSel, this.setCheck);
  }

  stData(unit: WarUnitDt, chosen: WarUnitDt | undefined, tab: number, index: number): void {
    if (tab !== this._selTab) this.showNd.clearChildren();
    this._Data = { ...unit };
    this._selTab = tab;
    this._curIdx = index;
    this.setCheck(chosen);
    this.n_ChuZhan.node.active = unit.Team > 0;
    const mark = unit.Team === 1 ? 'img_iduichuzhan' : 'img_2duichuzan';
    if (unit.Team) setSprite(this.n_ChuZhan, `i/m/newAct/crosTTi/${mark}`);
    if (tab === PETS) this.showPet();
    else if (tab === ALIENS) RahItm.Show(this.showNd, unit.Id, 0, false);
    else TTHItm.Show(this.showNd, unit, tab);
  }

  getData(): WarUnitDt {
    return this._Data;
  }

  select(): void {
    E.I.onE(EId.On_TianTi_WarSel, this._Data, this._curIdx);
  }

  private setCheck(chosen: WarUnitDt | undefined): void {
    this.showBg.active = isSameUnit(this._Data, chosen);
  }

  private showPet(): void {
    const options = { isCZ: false, showLevel: true, showName: true, isSrc: PET_LIST, showNew: false };
    withChildView(this.showNd, { name: 'PetHed', prefab: 'p/m/com/PetHed', type: PetHed }, (head) =>
      head.setdat(this._Data.PetInfo ?? null, options),
    );
  }
}
