import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg, gSkinR } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { PInfoM } from '../../PInfoM';

/** One of another player's alien beasts, in their list. */
export class PRahIt extends CmpBse {
  iBorder!: Sprite;
  iIcon!: Sprite;
  iQuality!: Sprite;
  tName!: Label;
  tLevel!: Label;
  nStar!: Node;
  tStar!: Label;
  nState!: Node;
  nSelect!: Node;

  rahiId = 0;
  canClick = true;

  override onLoad(): void {
    this.addE(EId.On_Rahi_Sel, this.select);
  }

  setData(alienId: number, selectedId = 0): void {
    this.rahiId = alienId;
    this.upUi();
    this.select(selectedId);
  }

  upUi(): void {
    const { Name = '', Quality = 0 } = Config.I.Cfg_Alien[this.rahiId] ?? {};
    const { Active = 0, Lev = 0, Star = 0 } = PInfoM.I.getData(this.rahiId) ?? {};
    setSprite(this.iBorder, getBorderImg(Quality));
    setSprite(this.iIcon, `i/m/rahi/rahi_${this.rahiId}`);
    setState(this.iIcon, !Active);
    setSprite(this.iQuality, gSkinR(Quality));
    showDarkRainBow(Name, this.tName, Quality);
    this.nStar.active = Star > 0;
    this.tStar.string = String(Star);
    this.tLevel.string = Active && Lev ? `${Lev}级` : '';
    this.nState.active = PInfoM.I.getUInfo().d.Show_Alien_Id === this.rahiId;
  }

  onTap(): void {
    if (this.canClick) E.I.onE(EId.On_Rahi_Sel, this.rahiId);
  }

  private select(alienId: number): void {
    this.nSelect.active = alienId === this.rahiId;
  }
}
