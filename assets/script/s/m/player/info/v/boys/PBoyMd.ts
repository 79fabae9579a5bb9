import { type Label, type Node, Sprite } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinMi } from '#m/ui/WinMi';
import { setSprite } from '#m/uts/sprites';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { DRUG_CLASS } from '#s/m/fayBoy/ids';
import { PInfoM } from '../../PInfoM';

/** The drugs that another player's fairy boys have eaten. */
export class PBoyMd extends WinMi {
  static Show(): void {
    UIMgr.I.showWindowFrameMiddle<PBoyMd>({ prefabName: 'p/m/player/info/PBoyMd', title: '仙药' });
  }

  zhanNd!: ZhanLiNode;
  btnTog: Node[] = [];
  lbCost: Label[] = [];
  pryNd!: AttrBlock;

  override start(): void {
    const { kids } = PInfoM.I;
    const drugs = kids.DrugBaseD(DRUG_CLASS);
    const total = kids.DrugAllAttr(DRUG_CLASS);
    for (const [at, cell] of this.btnTog.entries()) {
      cell.active = at in drugs;
      if (!cell.active) continue;
      const { BgIconId, PicId, NameStr, Class, Type } = drugs[at];
      setSprite(cell.need('Background', Sprite), `i/m/fayBoy/${BgIconId}`);
      setSprite(cell.need('SpriteIcon', Sprite), `i/m/bag/itIcon/${PicId}`);
      setSprite(cell.need('SpriteName', Sprite), `i/m/fayBoy/${NameStr}`);
      this.lbCost[at].string = String(kids.gDrugBsD(Class, Type));
    }
    this.zhanNd.show(total.fightValue, total.fightValue > 0 && (() => Views.FByAPy.Show(total)));
    this.pryNd.show(total);
  }
}
