import { type Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { TimeSpanFormat2 } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { HOUR } from '#m/uts/timeUnits';
import { RHead } from '#s/com/RHead';
import { CAMPS } from '#s/m/newAct/shenYu/ids';
import type { GridInfo } from '../../GridInfo';
import {
  getCityTotem,
  getCityTotemNamePath,
  gName,
  isAltar,
  isCheckPoint,
  isCity,
  isGentingTemple,
} from '../../gridTypes';
import { showSYSTXX } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { SyMapM } from '../../SyMapM';
import { DragM } from '../../vein/DragM';
import { blockOf, type MapCell } from '../domainMap';
import { GridType } from '../mapTiles';

const TOTEM = { width: 40, height: 40 };
const AWARD = { bubble: 'i/m/newAct/shenYu/shenyudi', item: 'i/m/bag/itIcon/18101', scale: 0.8, lift: 8 };
/** Over a single cell, and over a building of several. */
const AWARD_AT = { cell: { x: 0, y: 118 }, building: { x: 0, y: 190 } };

/** The marker over a building: its name, who prays there and for how long, and the bubble of waiting income. */
export class SBuild extends CmpBse {
  info!: Node;
  city!: Node;
  altrl!: Node;
  head!: Node;
  text!: Label;
  time!: Label;
  drag!: Node;
  dragCamp!: Sprite;
  dragName!: Sprite;
  dragTime!: Label;
  level!: Node;
  levelText!: Label;
  cityName!: Label;

  private grid_info: GridInfo | null = null;
  private sp_totem: Sprite | null = null;
  /** Seconds left of the prayer, and of the own camp's vein; -1 for none. */
  private miner_end_time = -1;
  private drag_lefttime = -1;
  private award: Node | null = null;
  private award_pos = AWARD_AT.cell;

  private get isShown(): boolean {
    return this.node.active;
  }

  setData(grid: GridInfo): void {
    this.grid_info = grid;
    this.miner_end_time = this.drag_lefttime = -1;
    if (this.award) this.award.active = false;
    this.initLevel();
    this.setTotemActive(isCity(grid.gid));
    const isVein = grid.gid === GridType.Dragon;
    this.drag.active = isVein;
    this.info.active = isVein || isCity(grid.gid);
    this.city.active = isCity(grid.gid);
    this.altrl.active = false;
    if (isVein && grid.tls.length) this.showDragIcon(grid.tls);
  }

  setActive(isShown: boolean): void {
    this.node.active = isShown;
  }

  updateName(): void {
    const { grid_info: grid } = this;
    if (grid) this.cityName.string = this.levelText.string = gName(grid.gid);
  }

  /** The bubble of a building stands over the whole of it. */
  resetAwardPos(first?: GridInfo | null): void {
    this.award_pos = first ? AWARD_AT.building : AWARD_AT.cell;
    if (this.award) this.award.position = this.award_pos;
  }

  /** @param openBlock the cell whose menu is open */
  updateData(openBlock: number): void {
    const { grid_info: grid } = this;
    if (!grid || !this.isShown || grid.gid === GridType.Dragon) return;
    const map = SyMapM.I;
    const isPrayedAt = map.getMinerId(grid.index) > 0;
    this.setLevelActive(grid.index !== openBlock);
    this.head.active = this.altrl.active = isPrayedAt;
    if (!isPrayedAt) {
      if (this.award) this.award.active = false;
      this.info.active = isCity(grid.gid);
      this.miner_end_time = -1;
      return;
    }
    RHead.showOther(this.head, map.getMinerHead(grid.index), map.getMinerHeadFrame(grid.index));
    const building = map.getBuildData(grid.index);
    const world = WorldStrFormat(building?.WorldName, building?.LoginMergeAreaId, building?.MergeWorldName);
    this.text.string = map.isMiner(grid.index) ? '我' : `${world}${building?.Nick ?? ''}`;
    this.city.active = false;
    this.info.active = true;
    this.miner_end_time = map.getMineTime(grid.index) - ShenYM.I.getSYServerTime();
    this.time.string = '';
    this.updateTime();
  }

  updateAward(): void {
    const { grid_info: grid } = this;
    if (!grid) return;
    const waits = isAltar(grid.gid) && SyMapM.I.hasAward(grid.index, grid.gid as GridType);
    if (waits && !this.award) this.award = this.createAwardNode();
    if (this.award) this.award.active = waits;
  }

  override uptPerS(): void {
    this.updateTime();
    if (this.miner_end_time !== 0 || !this.grid_info) return;
    this.miner_end_time = -1;
    ShenYN.I.c_C2JSZBuildings([this.grid_info.index]);
  }

  /** By the clock: the ticks come late, and none while a window covers the map. */
  updateTime(): void {
    const { grid_info: grid } = this;
    const now = ShenYM.I.getSYServerTime();
    if (this.miner_end_time >= 0 && grid) {
      const left = Math.max(0, SyMapM.I.getMineTime(grid.index) - now);
      // A full hour reads as one second less, since the hours are not shown.
      this.time.string = `祈祷 ${TimeSpanFormat2(left === HOUR ? left - 1 : left, 'i:s')}`;
      this.miner_end_time = left;
    }
    if (this.drag_lefttime >= 0) {
      const left = Math.max(0, DragM.I.getLmEndTime() - now);
      this.dragTime.string = TimeSpanFormat2(left, 'i:s');
      this.drag_lefttime = left - 1;
    }
  }

  private initLevel(): void {
    this.updateName();
    this.setLevelActive(true);
  }

  private setLevelActive(isWanted: boolean): void {
    const { grid_info: grid } = this;
    const isNamed = grid !== null && !isCity(grid.gid) && !isCheckPoint(grid.gid) && !isGentingTemple(grid.gid);
    this.level.active = isWanted && isNamed && grid.gid !== GridType.Dragon;
    this.levelText.node.active = this.level.active && SyMapM.I.getMinerId(grid?.index ?? 0) > 0;
  }

  private setTotemActive(isShown: boolean): void {
    if (isShown && !this.sp_totem) {
      const icon = new Node('icon');
      icon.setContentSize(TOTEM.width, TOTEM.height);
      icon.x = -58;
      this.city.addChild(icon, -1);
      this.sp_totem = icon.addComponent(Sprite);
      this.sp_totem.sizeMode = 'custom';
    }
    if (!this.sp_totem) return;
    this.sp_totem.node.active = isShown;
    if (isShown) setSprite(this.sp_totem, getCityTotem(SyMapM.I.getCampByIndex(this.grid_info?.index ?? 0)));
  }

  private showDragIcon(cells: readonly MapCell[]): void {
    const vein = DragM.I;
    const centre = blockOf(cells[Math.floor(cells.length / 2)]);
    const camp = CAMPS.find((each) => vein.getLmBloackIdByCamp(each) === centre) ?? 0;
    if (camp) setSprite(this.dragCamp, getCityTotemNamePath(camp));
    setSprite(this.dragName, 'i/m/newAct/shenYu/dragVn/font_longmai');
    this.drag_lefttime = ShenYM.I.isMyCamp(camp) ? vein.getLmEndTime() - ShenYM.I.getSYServerTime() : -1;
    if (this.drag_lefttime < 0) this.dragTime.string = '';
  }

  private createAwardNode(): Node {
    const award = new Node('award');
    setSprite(award.addComponent(Sprite), AWARD.bubble);
    const item = new Node('item');
    item.scale = AWARD.scale;
    item.y = AWARD.lift;
    award.addChild(item);
    setSprite(item.addComponent(Sprite), AWARD.item);
    award.position = this.award_pos;
    this.node.addChild(award);
    UIMgr.I.clk(award, () => showSYSTXX(1), this);
    return award;
  }
}
