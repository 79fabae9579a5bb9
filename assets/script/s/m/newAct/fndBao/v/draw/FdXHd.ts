import type { Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import type { XunBaoPrize } from '#types/proto';
import { XBActM } from '../../XBActM';

/** A prize of a treasure hunt: the head of a fairy or a pet, or an item with the mark of its category. */
export class FdXHd extends CmpBse {
  cell!: BgItem;
  qua!: Sprite;
  jiaQua!: Sprite;

  setD({ ItemId, ItemCount, Category, ExtParam }: XunBaoPrize, actId: number, needName = true): void {
    const related = XBActM.I.getXBInfo(actId)?.RelatedCfg;
    const fairy = related === 'Cfg_PetA' ? Config.I.GetPetAInfoById(ExtParam) : undefined;
    const pet = related === 'Cfg_Pet2' ? Config.I.GetPetInfoById(ExtParam) : undefined;
    this.cell.fill({ IId: ItemId, N: ItemCount }, { needName });
    const mark = fairy || pet ? '' : XBActM.I.gJbSp(Category);
    this.jiaQua.node.active = mark !== '';
    // A pet's cell has the mark of its rarity.
    this.qua.node.active = Boolean(fairy);
    if (mark) setSprite(this.jiaQua, `i/com/g/${mark}`);
    if (fairy) {
      setSprite(this.cell.icon, `i/m/fayIcn/${fairy.AnimId}`);
      setSprite(this.qua, gSkinR(fairy.Quality));
    }
    if (pet) setSprite(this.cell.icon, `i/m/pHdIcn/${pet.AnimId}`);
  }
}
