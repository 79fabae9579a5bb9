import { Color, type Label, type Node, Sprite, type TiledMapAsset } from '#engine';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { setSprite } from '#m/uts/sprites';
import { RHead } from '#s/com/RHead';
import { getBuildPath, getCampCityGid, getGridTypeName, gidToCfgId } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { TaskGuide, TaskId } from '../../SYConfig';
import { SyMapM } from '../../SyMapM';
import { SYStage } from '../../stages';
import { SYTaskM } from '../../syGuide/SYTaskM';
import type { MapCell } from '../domainMap';
import { GridType } from '../mapTiles';
import type { SMNMap } from './SMNMap';

const PICTURES = 'i/m/newAct/shenYu/';
const CAMP_ICONS = ['', 'img_chengse', 'img_zise', 'img_lanse', 'img_huang'];
const LAND = 1001;
/** Rows stand in groups of four. */
const GROUP = { rows: 4, width: 204, pitch: 26 };
const ENTRY_WIDTH = 106;
const ALTAR = 5405;

interface Entry {
  name: string;
  /** A picture, or the own head. */
  icon: string;
}

interface Count {
  k: number;
  v: number;
}

/** The whole map of a stage, with what the player's camp holds. */
export class SYMini extends WinBig {
  declare static readonly I: SYMini | null;

  static Show(centre: MapCell): void {
    UIMgr.I.showWindowFrameBig<SYMini>({ prefabName: 'p/m/newAct/shenYu/main/SYMini' }, centre);
  }

  override BtnStrs = '外域,内域';
  tiledmap!: SMNMap;
  btn_show!: Node;
  btn_hide!: Node;
  expansion!: Node;
  shrink!: Node;
  campName!: Label;
  landCount!: Label;
  layout!: Node;
  rowTemplate!: Node;
  powers!: Node;
  powerTemplate!: Node;

  private is_loaded_map = false;
  private is_expansion = true;
  private cur_select_index = 0;
  private cur_show_systage = SYStage.WY;
  private map_center_tl: MapCell | null = null;

  override onLoad(): void {
    this.addE(EId.On_SYMap_UpdateMiniMap, this.onUpdateMiniMap);
    this.addE(EId.On_SYMap_MoveToGridPos, this.colse);
    UIMgr.I.clk(this.btn_show, () => this.switchLabels(true), this);
    UIMgr.I.clk(this.btn_hide, () => this.switchLabels(false), this);
    UIMgr.I.clk(this.expansion, () => this.fold(true), this);
    UIMgr.I.clk(this.shrink, () => this.fold(false), this);
    this.btn_hide.active = this.shrink.active = false;
    this.cur_show_systage = ShenYM.I.getNewSyStage() as SYStage;
    this.cur_select_index = this.cur_show_systage === SYStage.WY ? 0 : 1;
  }

  override init([centre]: [MapCell?]): void {
    this.map_center_tl = centre ?? null;
    SYTaskM.I.guideBindBtn(TaskGuide.MiniMap_stfb, this.btn_show);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    this.winframe.setCurrentByIndex(this.cur_select_index);
    this.loadMap();
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    if (tab === this.cur_select_index && this.is_loaded_map) return;
    this.tiledmap.removeAllChildren();
    this.is_loaded_map = false;
    this.cur_select_index = tab;
    const now = ShenYM.I.getNewSyStage() as SYStage;
    this.cur_show_systage = tab === 0 ? SYStage.WY : now === SYStage.WY ? SYStage.NY : now;
    ShenYN.I.c_C2JSZMap(this.mapStage);
  }

  private get mapStage(): SYStage {
    return this.cur_select_index === 0 ? SYStage.WY : SYStage.NY;
  }

  private loadMap(): void {
    const domain = ShenYM.I;
    const map = SyMapM.I;
    this.campName.string = domain.getCampName();
    this.campName.node.color = Color.from(domain.getCampColor());
    const summary = map.getMiniMapInfo();
    if (!summary) {
      ShenYN.I.c_C2JSZMap();
      return;
    }
    const stage = this.mapStage;
    const centre = stage === Math.min(domain.getSYStage(), SYStage.NY) ? this.map_center_tl : null;
    this.btn_show.active = true;
    this.btn_hide.active = false;
    const file = map.getGodSceneConfig(domain.getTermId(), stage)?.ResId ?? '';
    const build = (asset: TiledMapAsset) => {
      // The other tab may have been chosen while the map was on its way.
      if (stage !== this.mapStage) return;
      this.is_loaded_map = true;
      // In a frame of its own: the window has just been filled.
      this.scheduleOnce(() => {
        if (stage !== this.mapStage) return;
        this.tiledmap.setData(summary.Blocks, asset, centre, stage);
        this.tiledmap.updateSetShowSystage(this.cur_show_systage);
        this.tiledmap.updateHead();
      });
    };
    const known = map.getMapTmxAsset(file);
    if (known) build(known);
    else {
      const path = `${PICTURES}map/${file}`;
      const keep = (asset: TiledMapAsset) => {
        ResMgr.I.uses.useRes(path, 'tiledMap');
        map.setMapTmxAsset(file, asset);
        build(asset);
      };
      ResMgr.I.getTmx(path, keep, this);
    }
  }

  gotoGrid(): void {
    if (this.is_loaded_map && this.map_center_tl) this.tiledmap.moveMapToFindCenterGrid(this.map_center_tl);
  }

  private onUpdateMiniMap(): void {
    const summary = SyMapM.I.getMiniMapInfo();
    // Of the tab that was left before its map came.
    if (summary?.State && Math.min(summary.State, SYStage.NY) !== this.mapStage) return;
    if (!this.is_loaded_map) this.loadMap();
    if (!summary) return;
    const { BlockNumber, OccupyBlockNumber, BuildingNumber, OccupyBuildingNumber } = summary;
    this.landCount.string = `${OccupyBlockNumber}/${BlockNumber}`;
    const held = new Map(BuildingNumber.map(({ k, v }) => [k, v]));
    held.set(LAND, OccupyBlockNumber);
    const rows: Count[] = [{ k: gidToCfgId(GridType.Grass1) ?? LAND, v: BlockNumber }];
    const legend: Entry[] = [];
    for (const { k, v } of OccupyBuildingNumber) {
      const row = Config.I.Cfg_SectionMap_Data[k];
      if (!row?.Building) continue;
      if (!row.MainCity && !row.Horde) rows.push({ k, v });
      else if (row.MainCity && row.Horde && !row.Occupy) {
        legend.push({ name: ShenYM.I.getCampName(row.Horde), icon: this.getCampColorIcon(row.Horde) });
      }
    }
    rows.sort((one, other) => one.k - other.k);
    showCopies(this.layout, this.rowTemplate, rows, (node, { k, v }, index) => {
      node.setPosition(GROUP.width * Math.floor(index / GROUP.rows), -GROUP.pitch * (index % GROUP.rows));
      this.updateItem(node, k, held.get(k), v);
    });
    this.layout.width = GROUP.width * Math.ceil(rows.length / GROUP.rows);
    legend.push({ name: '我的位置', icon: '' }, { name: '神坛', icon: `${getBuildPath()}${ALTAR}` });
    showCopies(this.powers, this.powerTemplate, legend, (node, entry, index) => {
      node.x = (index - (legend.length - 1) / 2) * ENTRY_WIDTH;
      this.drawEntry(node, entry);
    });
  }

  updateItem(row: Node, id: number, held = 0, whole = 0): void {
    const building = Config.I.Cfg_SectionMap_Data[id];
    const isOwnCity = building?.MainCity && !building.Horde;
    const name = isOwnCity ? getGridTypeName(getCampCityGid(ShenYM.I.getCampId())) : building?.Name;
    const [title, count] = ['labels/LabelLv', 'labels/LabelNum'].map((path) => row.need(path).$Label!);
    title.string = `${name ?? ''}:`;
    count.string = `${held}/${whole}`;
  }

  private drawEntry(node: Node, { name, icon }: Entry): void {
    node.need('name').$Label!.string = name;
    const holder = node.need('icon', Sprite);
    setSprite(holder, icon || `${PICTURES}shenyudi`);
    const head = node.need('mask');
    head.active = !icon;
    if (!icon) RHead.show(head);
  }

  getCampColorIcon(camp: number): string {
    const icon = CAMP_ICONS[camp];
    return icon ? PICTURES + icon : '';
  }

  private switchLabels(areShown: boolean): void {
    this.btn_show.active = !areShown;
    this.btn_hide.active = areShown;
    if (areShown) this.tiledmap.showLabels();
    else this.tiledmap.hideLabels();
  }

  private fold(isFolded: boolean): void {
    this.is_expansion = !isFolded;
    this.expansion.active = this.is_expansion;
    this.shrink.active = isFolded;
  }

  /** The next opening asks the server anew. */
  override onDestroy(): void {
    SyMapM.I.clearMiniMapInfo();
    const tasks = SYTaskM.I;
    if (tasks.getTaskId() === TaskId.Task8) ShenYN.I.c_C2JSZOpenView(tasks.getTaskParam1());
    tasks.closeViewCheckMainTaskGuide([TaskId.Task8]);
  }
}
