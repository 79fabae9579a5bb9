import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { gHeroQ } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import { HeroM } from '../HeroM';

const RESTING_OPACITY = 205;
/** Bright, because names stand on a dark plate. */
const OWNED = '#ffe27a';

/** A hero's card. In the hero window it chooses the hero; elsewhere it shows him in his skin. */
export class HroCrd extends CmpBse {
  iBorder!: Sprite;
  iIcon!: Sprite;
  iQuality!: Sprite;
  tName!: Label;
  nFight!: Node;

  heroId = 0;
  inHero = false;
  private fightingId?: number;

  override onLoad(): void {
    const { On_Hero_Data, On_RoleAttr_Change, On_Hero_Tab_Change, On_Bag_Item_Change } = EId;
    this.addEach([On_Hero_Data, On_RoleAttr_Change, On_Hero_Tab_Change, On_Bag_Item_Change], this.draw);
    this.addE(EId.On_Hero_Id_Change, this.drawBorder);
    this.addE(EId.On_RedDot_State_Change, this.drawBadge);
  }

  /** `fightingId` takes the place of the role's own hero in battle. */
  setData(heroId = 0, inHero = false, fightingId?: number): void {
    if (heroId) {
      this.heroId = heroId;
      this.inHero = inHero;
      this.fightingId = fightingId;
    }
    this.draw();
  }

  onTap(): void {
    const host = this.inHero ? Views.HeroMn.I : null;
    if (host?.curHeroId === this.heroId) return;
    if (host) host.curHeroId = this.heroId;
    E.I.onE(EId.On_Hero_Id_Change, this.heroId);
  }

  private draw(): void {
    const { heroId } = this;
    const look = (!this.inHero && HeroM.I.getSkinCfgById(heroId)) || HeroM.I.gHeroCfg(heroId);
    if (!look) return;
    const isActive = Boolean(HeroM.I.gHero(heroId));
    setSprite(this.iIcon, `i/m/hero/yx_${look.AnimId}`);
    setState(this.iIcon, !isActive);
    setSprite(this.iQuality, gHeroQ(HeroM.I.gQuality(heroId)));
    this.tName.string = look.Name;
    this.tName.node.color = isActive ? OWNED : '#ffffff';
    this.nFight.active = (this.fightingId ?? RoleM.I.d.Show_HeroId) === heroId;
    this.drawBorder();
    this.drawBadge();
  }

  private drawBorder(): void {
    this.iBorder.node.active = this.inHero;
    const resting = HeroM.I.gHero(this.heroId) ? 2 : 3;
    const isViewed = Views.HeroMn.I?.curHeroId === this.heroId;
    this.node.opacity = this.inHero && !isViewed ? RESTING_OPACITY : 255;
    if (this.inHero) setSprite(this.iBorder, `i/m/hero/bg_yxtj0${isViewed ? 1 : resting}`);
  }

  private drawBadge(): void {
    if (this.inHero) RedDot.add1(this.node, null, HeroM.I.isCardRed(Views.HeroMn.I?.curTab ?? 0, this.heroId));
  }
}
