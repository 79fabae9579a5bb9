import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { ACTION_DIRECT, ACTION_TYPE } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapID, MapSceneType } from '#m/cfg/mapKinds';
import { AutoResolution } from '#m/com/AutoResolution';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { Bottom1 } from '#s/m/main/Bottom1';
import { LobUI } from '#s/m/main/LobUI';
import { addSYPrefab, showSYSJOver } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { SyMapM } from '../../SyMapM';
import { SYStage } from '../../stages';

import { showNetFailBox } from './showNetFailBox';

const PICTURES = 'i/m/newAct/shenYu/';
const MODES = {
  enter: {
    title: 'font_qwsy',
    texts: ['加载神域主程序......', '加载音乐音效......', '加载地图场景......', '正在进入神域......'],
  },
  exit: {
    title: 'font_fhxj',
    texts: [
      '释放配置文件......',
      '释放地图场景......',
      '释放神域主程序......',
      '加载仙界场景......',
      '返回仙界中......',
    ],
  },
  dungeon: { title: 'font_qwsy', texts: ['正在前往中'] },
};
const NEEDED = ['p/m/newAct/shenYu/com/SyOper', 'p/m/newAct/shenYu/com/SBuild'];
/** Without news the bar creeps on by so much of what is left each frame, up to this. */
const CREEP = 1 / 200;
const CREEPS_TO = 97;
const HAND_OVER_SECONDS = 0.2;
const CLOSE_MS = 500;

/** The screen between the ordinary world and the divine domain, with a runner that carries the percentage. */
export class SYLoad extends CmpBse {
  label_tips!: Label;
  label_per!: Label;
  role!: Node;
  bar!: ProgressBar;
  bg!: Sprite;
  title!: Sprite;

  private mode: keyof typeof MODES = 'enter';
  private cur_load_count = 0;
  private total_load_count = 1;
  /** What is shown, in per cent. */
  private lastLoadCount = 0;
  private role_start_x = 0;
  private distance = 0;
  /** The bar is full, and the map takes over. */
  private mapsy_is_show = false;
  private close_timer: ReturnType<SYLoad['after']> | null = null;

  override onLoad(): void {
    const domain = ShenYM.I;
    this.mode = domain.isSYFB ? 'dungeon' : domain.isShow ? 'enter' : 'exit';
    // A fight or the next scene clears the windows away while this one still leads there.
    this.node.forever = true;
    // The question that comes then lies below.
    this.addE(EId.On_Net_Lost, () => {
      this.node.active = false;
    });
    if (this.mode !== 'dungeon') GmMgr.I.headUI.active = false;
    if (this.mode === 'enter') {
      E.I.onE(EId.On_SY_LoadingBegin);
      this.addE(EId.On_SYMap_EnterCompleted, this.enterCompleted);
    } else this.addE(EId.On_MAP_DATA_COMPLETE, this.closeSoon);
    this.showTip();
    const figure = AiaMgr.I.getMeRoleNode();
    figure.plates.userName = '';
    figure.playAction(ACTION_TYPE.RUN, this.mode === 'exit' ? ACTION_DIRECT.LEFT : ACTION_DIRECT.RIGHT);
    this.role.addChild(figure);
    setSprite(this.bg, `${PICTURES}shenyuloading`, null, 'jpg');
    setSprite(this.title, PICTURES + MODES[this.mode].title);
  }

  override start(): void {
    const width = AutoResolution.rootWidth;
    const x = (this.role.x * width) / AutoResolution.originWidth;
    const isLeaving = this.mode === 'exit';
    const isWide = width > AutoResolution.originWidth;
    this.distance = width - (isWide ? 2 : 1) * this.role.width;
    this.role_start_x = isLeaving ? x + this.distance : x;
    this.total_load_count = this.mode === 'enter' ? 4 : 2 * MODES[this.mode].texts.length;
    // The word that the player has left may come before the next map.
    const isStillThere = isLeaving && MapCfg.I.currentMap?.MapType === MapSceneType.SY;
    if (this.mode === 'enter') this.load();
    else if (MapCfg.I.isLoadMapComplete && !isStillThere) this.closeSoon();
  }

  private load(): void {
    const map = SyMapM.I;
    const count = () => {
      if (!this.isValid) return;
      this.cur_load_count++;
      this.showTip();
    };
    GmMgr.I.mapSY.clearChildren();
    // A fight that has outlived the last map leaves the layer hidden, where no map begins.
    GmMgr.I.mapSY.active = true;
    UIMgr.I.createUi({
      prefabName: UI_PH.SyMap,
      parent: GmMgr.I.mapSY,
      callFunc: (node) => {
        node.name = 'SYMap';
        this.loadMap(count);
      },
    });
    for (const path of NEEDED) ResMgr.I.getPrefab(path, count, this, null, () => this.fail());
    addSYPrefab(count);
    if (!map.getCurMapFileName()) this.fail();
  }

  private loadMap(done: () => void): void {
    const map = SyMapM.I;
    const file = map.getCurMapFileName();
    if (!file) return;
    if (map.getMapTmxAsset(file)) {
      done();
      return;
    }
    const keep = (asset: Parameters<SyMapM['setMapTmxAsset']>[1]) => {
      map.setMapTmxAsset(file, asset);
      ResMgr.I.uses.useRes(map.getCurMapPath(), 'tiledMap');
      done();
    };
    ResMgr.I.getTmx(map.getCurMapPath(), keep, this, null, () => this.fail());
  }

  /** What does not come leaves the player the way back. */
  private fail(): void {
    if (!this.isValid || this.mapsy_is_show) return;
    this.mapsy_is_show = true;
    this.colse();
    showNetFailBox();
  }

  private showTip(): void {
    const { texts } = MODES[this.mode];
    this.label_tips.string = texts[Math.min(Math.floor(this.cur_load_count), texts.length - 1)];
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.mapsy_is_show) return;
    if (this.mode !== 'enter') {
      const before = Math.floor(this.cur_load_count);
      this.cur_load_count += dt;
      if (Math.floor(this.cur_load_count) > before) this.showTip();
    }
    const crept = Math.min(CREEPS_TO, this.lastLoadCount + (100 - this.lastLoadCount) * CREEP);
    const loaded = (100 * this.cur_load_count) / this.total_load_count;
    this.lastLoadCount = Math.min(100, Math.max(this.lastLoadCount, crept, loaded));
    const way = (this.lastLoadCount / 100) * this.distance;
    this.role.x = this.role_start_x + (this.mode === 'exit' ? -way : way);
    this.label_per.string = `${Math.floor(this.lastLoadCount)}%`;
    this.bar.progress = this.lastLoadCount / 100;
    if (this.lastLoadCount < 100 || this.cur_load_count < this.total_load_count) return;
    this.mapsy_is_show = true;
    if (this.mode === 'enter') this.scheduleOnce(() => E.I.onE(EId.On_SYMap_ResLoadSuccess), HAND_OVER_SECONDS);
    else this.closeSoon();
  }

  private closeSoon(): void {
    this.close_timer ??= this.after(CLOSE_MS, () => this.exitShenYuCloseSelf());
  }

  /** Frees the domain's map, and shows the ordinary world again. */
  private exitShenYuCloseSelf(): void {
    if (this.mode !== 'dungeon') {
      this.cur_load_count = this.total_load_count;
      const { mapSY, bottomUI, headUI } = GmMgr.I;
      E.I.onE(EId.On_SYMap_OnDestroy);
      mapSY.clearChildren();
      releaseMaps();
      headUI.active = true;
      bottomUI.active = Bottom1.isWanted;
      if (LobUI.I) LobUI.I.node.active = true;
    }
    this.colse();
  }

  private enterCompleted(): void {
    GmMgr.I.mapSY.active = true;
    this.colse();
  }

  override onDestroy(): void {
    // The player has turned round, and another screen leads there.
    if (ShenYM.I.isShow === (this.mode === 'exit')) return;
    E.I.onE(EId.On_SY_LoadingClose);
    const isHome = MapCfg.I.currentMap?.MapId !== MapID.ShenYu;
    if (this.mode === 'exit' && isHome && ShenYM.I.getNewSyStage() === SYStage.SY_CLOSE) showSYSJOver();
  }
}

function releaseMaps(): void {
  const maps = SyMapM.I.getAllMapTmxAsset();
  for (const file of maps.keys()) ResMgr.I.uses.releaseRes(`i/m/newAct/shenYu/map/${file}`, 'tiledMap');
  maps.clear();
}
