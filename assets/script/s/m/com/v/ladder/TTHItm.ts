import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { yellow } from '#m/uts/colors';
import { getBorderImg, gHeroQ, gSkinR } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';
import { itemIconPath } from '#s/com/item/itemIcon';
import { UnitForm, type WarUnitDt } from '#s/m/newAct/crosTTi/units';

const FAIRY = 1;
const HERO = 2;
const MECHA = 5;
const CARD_WIDTH = 66;

function iconOf({ AniId, UnLockItem }: WarUnitDt, tab: number): string {
  if (tab === FAIRY) return `i/m/fayIcn/${AniId}`;
  if (tab === HERO) return `i/m/hero/yx_${AniId}`;
  return tab === MECHA ? `i/m/pHdIcn/${AniId}` : itemIconPath(UnLockItem) || `i/m/bag/itIcon/${UnLockItem}`;
}

/** The head of a unit that is neither pet nor alien beast, in the line-up's list. */
export class TTHItm extends CmpBse {
  /** Redraws the parent's one head. `tab` is that of the list. */
  static Show(parent: Node, unit: WarUnitDt, tab: number): void {
    withChildView(parent, { name: 'TTHItm', prefab: 'p/m/newAct/crosTTi/com/TTHItm', type: TTHItm }, (head) =>
      head.draw(unit, tab),
    );
  }

  /** A hero's quality, on which his card lies. */
  ground!: Sprite;
  sp_icon!: Sprite;
  sp_bg!: Sprite;
  sp_qua!: Sprite;
  lbl_name!: Label;
  lbl_lv!: Label;
  nde_star!: Node;
  lbl_starN!: Label;

  private draw(unit: WarUnitDt, tab: number): void {
    const { Quality, Name, Level, Star, Type } = unit;
    const isHero = tab === HERO;
    setSprite(this.sp_icon, iconOf(unit, tab));
    setSprite(this.sp_bg, getBorderImg(Quality));
    this.sp_icon.node.width = isHero ? CARD_WIDTH : this.sp_icon.node.height;
    this.ground.node.active = isHero;
    this.sp_qua.node.active = !isHero && (tab === FAIRY || Type === UnitForm.skin);
    if (isHero) setSprite(this.ground, gHeroQ(Quality));
    else if (this.sp_qua.node.active) setSprite(this.sp_qua, gSkinR(Quality));
    showDarkRainBow(Name, this.lbl_name, Quality);
    if (isHero) this.lbl_name.node.color = yellow();
    const hasLevel = tab === FAIRY || (!isHero && Type === UnitForm.unit);
    this.lbl_lv.string = Level && hasLevel ? `${Level}级` : '';
    this.nde_star.active = Star > 0 && (tab === FAIRY || Type === UnitForm.skin);
    this.lbl_starN.string = String(Star);
  }
}
