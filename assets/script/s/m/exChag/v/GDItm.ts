import type { Label, Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { gtVpNl } from '#m/uts/gameTexts';
import { setSprite } from '#m/uts/sprites';
import { BarText, type PrgBase } from '#s/com/PrgBase';
import { FUNCTION } from '#s/m/main/functionIds';
import { CrcyM } from '../CrcyM';
import { GIFT_PICTURES, SHOP_TYPE } from '../ids';

/** The head of the recharge pages: the way to the next VIP level. */
export class GDItm extends CmpBse {
  Spr!: Sprite;
  VipL!: Label;
  /** What shows below the top level, and at it. */
  vipmax!: Node;
  ymj!: Node;
  Spr_1!: Sprite;
  XXY!: Label;
  Spr_2!: Sprite;
  Progess!: PrgBase;

  /** The mall decides the wording: yuan recharged, or gold diamonds spent. */
  setData(mall: SHOP_TYPE): void {
    const isMoney = mall === SHOP_TYPE.XYShop;
    setSprite(this.Spr_1, GIFT_PICTURES + (isMoney ? 'font_zcz' : 'font_zxf'));
    setSprite(this.Spr_2, GIFT_PICTURES + (isMoney ? 'font_yksj' : 'font_jzksj'));
    this.addE(EId.On_RoleAttr_Change, this.setUI);
    this.setUI();
  }

  setUI(): void {
    const { v, nv, c, n, l } = CrcyM.I.gProg();
    const { N, L } = gtVpNl(v);
    this.ymj.active = nv <= v;
    this.vipmax.active = nv > v;
    setSprite(this.Spr, N === 'VIP' ? 'i/com/g/img_vip' : 'i/com/g/img_svip');
    this.VipL.string = L;
    this.XXY.string = l;
    this.Progess.uptPrg(c, n || c, BarText.Uncapped);
  }

  showPrivileges(): void {
    Link.I.To(FUNCTION.vip);
  }
}
