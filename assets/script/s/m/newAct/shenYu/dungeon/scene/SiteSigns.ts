import { Animation, instantiate, isValid, type Node } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { ResMgr } from '#m/mgr/ResMgr';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { loopOn } from '#s/uts/loopingSheet';
import type { FBGrid, FBGuide } from '../FBGrid';
import { SYFBM } from '../SYFBM';
import { ABOVE_FIGURES } from './layers';

const SIGN = { clip: 'lubiao', sheet: 'e/newAct/shenYu/lubiao', order: 0 };

/** The signs beside the own site, and the arrows over those to which its roads lead. */
export class SiteSigns {
  /** The site whose signs are shown. */
  private _oldGuidesId = 0;
  private readonly guideAnimList: Node[] = [];
  private readonly targets = new Map<Node, number>();
  private askedFor = false;

  /** @param go the player has tapped a sign that leads to that site */
  constructor(private readonly go: (site: number) => void) {}

  refreshGuidesBySiet(site: number): void {
    if (site === this._oldGuidesId) return;
    this.hideAllGuides();
    this._oldGuidesId = site;
    const signs = SYFBM.I.sites.getGuidesinfo(site);
    if (this.guideAnimList.length >= signs.length) this.lay(signs);
    else if (!this.askedFor) this.createGuideAnim();
  }

  /** Fetches the layout, and lays as many as the site needs by then. */
  private createGuideAnim(): void {
    this.askedFor = true;
    ResMgr.I.getPrefab(
      UI_PH.lubiao,
      (prefab) => {
        this.askedFor = false;
        if (!MapCfg.I.isEnterSYFBMap || !this._oldGuidesId) return;
        const signs = SYFBM.I.sites.getGuidesinfo(this._oldGuidesId);
        while (this.guideAnimList.length < signs.length) this.guideAnimList.push(this.newSign(instantiate(prefab)));
        this.lay(signs);
      },
      this,
      undefined,
      () => {
        this.askedFor = false;
      },
    );
  }

  /** One sign serves many sites, so a tap asks where it leads now. */
  private newSign(sign: Node): Node {
    MapCfg.I.actionLayer?.addChild(sign, SIGN.order);
    const arrow = sign.getChildByName('arrow');
    if (arrow) loopOn(arrow, SIGN.sheet);
    UIMgr.I.clk(sign.getChildByName('touchNode'), () => this.go(this.targets.get(sign) ?? 0), this);
    return sign;
  }

  private lay(signs: readonly FBGuide[]): void {
    for (const [at, { targetId, cellpos, angle }] of signs.entries()) {
      const sign = this.guideAnimList[at];
      this.targets.set(sign, targetId);
      sign.active = true;
      sign.angle = angle;
      sign.position = MapCfg.I.getPosByPix(cellpos.x, cellpos.y);
      sign.getComponent(Animation)?.play(SIGN.clip);
    }
  }

  hideAllGuides(): void {
    this._oldGuidesId = 0;
    for (const sign of this.guideAnimList) sign.active = false;
  }

  clearAllGuideAnim(): void {
    this._oldGuidesId = 0;
    for (const sign of this.guideAnimList.splice(0)) if (isValid(sign)) sign.destroy();
    this.targets.clear();
  }

  // Arrows

  /** The seconds until one may set out; 0 calls the player over. */
  newGridSyfbZyNode(site: FBGrid, seconds: number): void {
    if (isValid(site.node)) {
      this.updateSyfbZyTime(site.node, seconds);
      return;
    }
    if (SYFBM.I.isRefilling()) return;
    ResMgr.I.getPrefab(
      UI_PH.SyfbZy,
      (prefab) => {
        if (!MapCfg.I.isEnterSYFBMap || SYFBM.I.sites.getFBGrid(site.ID) !== site) return;
        if (!isValid(site.node)) site.node = this.layArrow(site.ID, instantiate(prefab));
        this.updateSyfbZyTime(site.node, seconds);
      },
      this,
    );
  }

  private layArrow(site: number, arrow: Node): Node {
    const [[x, y]] = JSON.parse(SYFBM.I.sites.gCentre(site)) as [number, number][];
    arrow.name = String(site);
    arrow.position = MapCfg.I.getPosByPix(x, y);
    MapCfg.I.actionLayer?.addChild(arrow, ABOVE_FIGURES + 10);
    return arrow;
  }

  private updateSyfbZyTime(arrow: Node, seconds: number): void {
    Views.SyfbZy.of(arrow)?.updateTime(seconds);
  }

  updateNodeZy(site: number, isShown: boolean): void {
    const arrow = SYFBM.I.sites.getFBGrid(site)?.node;
    if (isValid(arrow)) Views.SyfbZy.of(arrow)?.setActive(isShown);
  }
}
