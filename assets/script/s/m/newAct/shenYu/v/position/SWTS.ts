import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { ShowItemList } from '#s/com/item/itemLists';
import { SYSWM } from '../../SYSWM';

/** A god position has been reached. */
export class SWTS extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/shenYu/v/SWTS', GmMgr.I.topUI);
  }

  lab_curXingd!: Label;
  lab_netXingd!: Label;
  lab_shenwlv!: Label;
  reward!: Node;
  SpriteIcon!: Sprite;

  override start(): void {
    this.showInfo();
  }

  showInfo(): void {
    const { befrxingd, curxingd, curicon, curname, curpri } = SYSWM.I.gShenWeiInfo();
    this.lab_curXingd.string = befrxingd;
    this.lab_netXingd.string = curxingd;
    this.lab_shenwlv.string = curname;
    setSprite(this.SpriteIcon, curicon);
    ShowItemList(
      this.reward,
      curpri.map(({ id, num }) => ({ IId: id, N: num })),
    );
  }
}
