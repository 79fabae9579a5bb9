import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showEntries } from '#s/com/item/itemLists';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { ZsSetting } from '../ids';
import { settingText } from '../rules';

const OUTFIT = 11_081;

/** What a season can bring: looks to turn through, and goods. */
export class ZSPrize extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/zszz/ZSPrize', GmMgr.I.defaultUI);
  }

  NodeAnim!: Node;
  BtnL!: Node;
  BtnR!: Node;
  SvPrize!: Node;

  private _anims: number[] = [];
  private _curIndex = 0;

  override start(): void {
    this._anims = settingText(ZsSetting.seasonLooks).split('|').map(Number);
    this.BtnL.active = this.BtnR.active = this._anims.length > 1;
    this.turn(0);
    // Here a comma parts the item from its count.
    const prizes = settingText(ZsSetting.seasonPrizes).replaceAll(',', ':');
    showEntries(this.SvPrize, prizes, { needLevel: true, jumpLink: false });
  }

  turnL(): void {
    this.turn(-1);
  }

  turnR(): void {
    this.turn(1);
  }

  private turn(by: number): void {
    const { length } = this._anims;
    this._curIndex = (this._curIndex + by + length) % length;
    this.NodeAnim.clearChildren();
    const look = this._anims[this._curIndex];
    if (look) GradUI.getAvatar(this.NodeAnim, FuncType.RoleEquip, look, { isOne: true, ObjType: OUTFIT });
  }
}
