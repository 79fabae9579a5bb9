/*
 * Shows an awakened beast next to the role's figure in a popup that closes itself. The static Show
 * loads the prefab and passes the beast id to show, which fills the view and starts the countdown;
 * update then runs it down frame by frame.
 */
import type { Label, Node, Sprite } from '#engine';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { showFigure } from '../../showFigure';
import { BeastM } from '../BeastM';
import { beastPicture } from '../kinds';

const SECONDS = 3;

/** A beast has awakened: the role with it, for three seconds. */
export class BestGt extends CmpBse {
  static Show(beastId: number): void {
    UIMgr.I.showPrefab('p/m/role/BestGt', GmMgr.I.tipsUI, (node) => node.need('', BestGt).show(beastId));
  }

  tName!: Label;
  iQua!: Sprite;
  nAni!: Node;
  nBeast!: Sprite;
  tTips!: Label;

  private remainTime = SECONDS;

  /**
   * An unknown beast closes the popup at once.
   */
  show(beastId: number): void {
    const beast = BeastM.I.gInfo(beastId);
    if (!beast) {
      this.colse();
      return;
    }
    this.remainTime = SECONDS;
    // A skin suit or a mount would hide the beast.
    const plain = { ...RoleM.I.d, Show_Role_Skin_Suit: 0, Show_Horse_Skin: 0 };
    showFigure(this.nAni, AiaMgr.I.figureOf(plain), false);
    setSprite(this.nBeast, beastPicture(beast.showId));
    setSprite(this.iQua, gSkinR(beast.quality));
    this.tName.string = beast.name;
  }

  /**
   * Rounding up keeps the text from reaching 0: with 2.1 seconds left it says 3, and at 0 or below
   * the popup closes.
   */
  override update(dt: number): void {
    this.remainTime -= dt;
    if (this.remainTime > 0) this.tTips.string = `点击空白区域关闭(${Math.ceil(this.remainTime)}s)`;
    else this.colse();
  }
}
