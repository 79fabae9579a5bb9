import type { Label, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { OwnExit } from '#s/com/SceQut';
import { instanceType } from '#s/m/boss/roleInScene';
import { SectM } from '../../../SectM';
import { SectN } from '../../../SectN';
import { FIRST_SEARCH_ITEM } from '../../ids';
import type { CthChoice } from './CthChoice';

const PICTURES = 'i/m/sect/zoo/img_';

/** The choice of the consumables that an automatic mode may spend. */
export class AuoCth extends CmpBse {
  static Show(): void {
    UIMgr.I.createUi({ prefabName: 'p/m/sect/zoo/AuoCth', parent: GmMgr.I.defaultUI });
  }

  title!: Sprite;
  startLabel!: Label;
  choices: CthChoice[] = [];

  /** The trap of each slot; a slot beyond the list has none. */
  private itemid_A: (number | undefined)[] = [];
  private isOwnPark = true;

  override onLoad(): void {
    this.isOwnPark = instanceType() === OwnExit.BeastPark;
    setSprite(this.title, `${PICTURES}${this.isOwnPark ? 'xuanzezhubu' : 'xuanzeyoubu'}`);
    this.startLabel.string = this.isOwnPark ? '开始抓捕' : '开始诱捕';
    const slots = [...this.choices.keys()].map((index) => FIRST_SEARCH_ITEM + index);
    const traps = SectM.I.pasture.gYBItemList();
    this.itemid_A = this.isOwnPark ? slots : slots.map((_, index) => traps[index]?.ItemId);
    for (const [index, choice] of this.choices.entries()) choice.show(this.itemid_A[index] ?? slots[index]);
    const recount = () => {
      for (const choice of this.choices) choice.recount();
    };
    this.addE(EId.On_Bag_Item_Change, recount);
    this.addEach([EId.On_S2CAutoSearch, EId.On_Spark_Leave, EId.On_Crpark_Leave], this.colse);
  }

  begin(): void {
    const ids = this.itemid_A.flatMap((id, index) => (id && this.choices[index].isChosen ? [id] : []));
    if (this.isOwnPark) {
      if (ids.length) SectN.I.C2SAutoSearch(ids);
      else MsgToast.Show('您还未选择消耗道具');
      return;
    }
    SectM.I.pasture.autoSchItems = ids;
    E.I.onE(EId.On_Crs_AutoSch, true);
    this.colse();
  }
}
