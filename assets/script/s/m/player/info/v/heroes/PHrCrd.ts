import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { yellow } from '#m/uts/colors';
import { gHeroQ } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { PInfoM } from '../../PInfoM';

/** The card of another player's hero. In a bond list it chooses the hero. */
export class PHrCrd extends CmpBse {
  iBorder!: Sprite;
  iIcon!: Sprite;
  iQuality!: Sprite;
  tName!: Label;
  nFight!: Node;

  heroId = 0;
  inHero = false;

  override onLoad(): void {
    this.addE(EId.On_Hero_sel, this.drawFrame);
  }

  setData(heroId = 0, inHero = false): void {
    if (heroId) {
      this.heroId = heroId;
      this.inHero = inHero;
    }
    const hero = PInfoM.I.gHero(this.heroId);
    const template = PInfoM.I.gHeroCfg(this.heroId);
    if (!template) return;
    setSprite(this.iIcon, `i/m/hero/yx_${template.AnimId}`);
    setState(this.iIcon, !hero);
    setSprite(this.iQuality, gHeroQ(hero?.Quality || template.Quality));
    this.tName.string = template.Name;
    this.tName.node.color = hero ? yellow() : '#ffffff';
    this.nFight.active = PInfoM.I.getUInfo().d.Show_HeroId === this.heroId;
    this.drawFrame();
  }

  onTap(): void {
    if (this.inHero && PInfoM.I.curHeroId === this.heroId) return;
    if (this.inHero) PInfoM.I.curHeroId = this.heroId;
    E.I.onE(EId.On_Hero_sel, this.heroId);
  }

  private drawFrame(): void {
    const resting = PInfoM.I.gHero(this.heroId) ? 2 : 3;
    this.iBorder.node.active = this.inHero;
    setSprite(this.iBorder, `i/m/hero/bg_yxtj0${PInfoM.I.curHeroId === this.heroId ? 1 : resting}`);
  }
}
