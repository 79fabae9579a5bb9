import {
  instantiate,
  type Label,
  type Prefab,
  type ProgressBar,
  type Sprite,
  type SpriteAtlas,
  type SpriteFrame,
} from '#engine';
import { mustLoad } from '#m/lgn/mustLoad';
import { showPageBackground } from '#m/lgn/pageBackground';
import { CreateRole } from '#m/login/CreateRole';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { BUTTON_SHIMMER, ROLE_MODELS } from '#m/login/newRole';
import { ResMgr } from '#m/mgr/ResMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { storage } from '#m/uts/storage';

const TIPS = [
  '初始化中......',
  '加载主程序......',
  '加载音乐音效中......',
  '加载地图场景中......',
  '加载配置文件中......',
];
const CREEP_DIVISOR = 200;
const CREEP_LIMIT = 97;
const ANIMATED_BACKGROUND = 'chunloding';

/** The start-loading screen of a new player: fetches what role creation shows, then opens it. */
export class Loading extends CmpBse {
  static show(): void {
    showOnLoginLayer(UI_PH.StartLoading, Loading);
  }

  static mustLoadPrefab(path: string, done: (prefab: Prefab) => void): void {
    mustLoad.prefab(path, undefined, done);
  }

  static mustLoadSprite(path: string, done: (frame: SpriteFrame) => void, extension?: 'png' | 'jpg'): void {
    mustLoad.sprite(path, undefined, done, extension);
  }

  static mustLoadAtlas(path: string, done: (atlas: SpriteAtlas) => void): void {
    mustLoad.atlas(path, undefined, done);
  }

  bar!: ProgressBar;
  background!: Sprite;
  percentage!: Label;
  tip!: Label;
  loadCount = 0;
  readonly totalCount = TIPS.length;
  /** The percentage on show. */
  lastLoadCount = 0;

  override start(): void {
    this.tip.string = TIPS[0];
    this.showBackground();
    const count = () => this.countLoad();
    for (const path of [ROLE_MODELS[1], ROLE_MODELS[2], UI_PH.CreateRole]) mustLoad.prefab(path, this, count);
    mustLoad.sprite('i/com/prev/bg_cj', this, count, 'jpg');
    mustLoad.atlas(BUTTON_SHIMMER, this, count);
  }

  override update(): void {
    const shown = this.lastLoadCount;
    const crept = Math.min(shown + (100 - shown) / CREEP_DIVISOR, CREEP_LIMIT);
    this.lastLoadCount = Math.max(shown, crept, (100 * this.loadCount) / this.totalCount);
    this.bar.progress = this.lastLoadCount / 100;
    this.percentage.string = `${Math.floor(this.lastLoadCount)}%`;
  }

  private showBackground(): void {
    showPageBackground(this.background);
    if (storage.get('open_spine_loading') !== '1') return;
    const { node } = this.background;
    const add = (prefab: Prefab) => {
      if (!node.getChildByName(ANIMATED_BACKGROUND)) node.addChild(instantiate(prefab), 0, ANIMATED_BACKGROUND);
    };
    ResMgr.I.getPrefab(`e/prefab/login/${ANIMATED_BACKGROUND}`, add, node);
  }

  private countLoad(): void {
    if (++this.loadCount < this.totalCount) this.tip.string = TIPS[this.loadCount];
    else showOnLoginLayer(UI_PH.CreateRole, CreateRole, () => this.node.destroy());
  }
}
