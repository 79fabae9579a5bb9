import { type Label, type Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat, TimeSpanFormat2 } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import { SYFBM } from '../../dungeon/SYFBM';
import type { GridInfo } from '../../GridInfo';
import { getOccupyNext, getOpers, hasStrength, shareGrid } from '../../gridRules';
import { getRealGid, gName, gOperIcon, isAltar, isCheckPoint, isGentingTemple, isGrass } from '../../gridTypes';
import { showAltrLv, showSYAltr } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { OperType, SYConfig } from '../../SYConfig';
import { SyMapM } from '../../SyMapM';
import { SEARCH_RULES } from '../../search/kinds';
import { SYFBStage } from '../../stages';
import { SYGuideM } from '../../syGuide/SYGuideM';
import { DragM } from '../../vein/DragM';
import { VEIN_RULES } from '../../vein/ids';
import { GridType } from '../mapTiles';

type Slot = 'left' | 'right' | 'center' | 'center1' | 'center2';

/** By the number of operations. */
const SLOTS: Partial<Record<number, readonly Slot[]>> = {
  1: ['center'],
  2: ['left', 'right'],
  3: ['left', 'right', 'center'],
  4: ['left', 'right', 'center1', 'center2'],
};
const ALL_SLOTS: readonly Slot[] = ['left', 'right', 'center', 'center1', 'center2'];
const FRAMES = { cell: [231, 122], few: [396, 199], many: [562, 276] } as const;
/** Of the sites that come and go. Whatever always stands there has notes in the tables. */
const RULES: Partial<Record<GridType, number>> = {
  [GridType.Dragon]: VEIN_RULES,
  [GridType.SearchBoss]: SEARCH_RULES.boss,
  [GridType.SearchCollect]: SEARCH_RULES.collect,
  [GridType.SearchSoulWell]: SEARCH_RULES.wells,
};
/** Between the cells of an instant occupation. */
const RUN_STEP_MS = 20;

/** The menu over a cell of the domain's map: what it is, and what can be done there. */
export class SyOper extends CmpBse {
  opersNode!: Node;
  fq!: Node;
  fqTime!: Label;
  fqPray!: Node;
  fqGive!: Node;
  time!: Node;
  timeText!: Label;
  nameText!: Label;
  node_opers!: Node;

  private grid: GridInfo | null = null;
  private opers: OperType[] = [];
  private lefttime = 0;
  /** What was chosen for an altar. */
  click_oper_type: OperType | 0 = 0;

  private readonly handlers: Partial<Record<OperType, () => void>> = {
    [OperType.Attack]: () => this.on_attack_clicked(),
    [OperType.Capture]: () => this.on_capture_clicked(),
    [OperType.Help]: () => this.on_help_clicked(),
    [OperType.Prayer]: () => this.on_prayer_clicked(),
    [OperType.Seize]: () => this.on_seize_clicked(),
    [OperType.Share]: () => this.on_share_clicked(),
    [OperType.Forgo]: () => this.on_forgo_clicked(),
  };

  override onLoad(): void {
    UIMgr.I.clk(this.fqPray, this.on_prayer_clicked, this);
    UIMgr.I.clk(this.fqGive, this.on_forgo_clicked, this);
  }

  private get map(): SyMapM {
    return SyMapM.I;
  }

  /** Of the grid, or of the site that lies over it. */
  private get type(): GridType {
    const { grid } = this;
    return (grid?.exgid || grid?.gid || 0) as GridType;
  }

  setData(grid: GridInfo): void {
    this.grid = grid;
    this.click_oper_type = 0;
    this.upadteShowBtn();
    this.updateShowTime();
  }

  /** So that those of a cell at the edge of the screen can be reached. */
  shiftButtons(x: number): void {
    this.opersNode.x = this.fq.x = this.nameText.node.x = x;
  }

  setActive(isShown: boolean): void {
    this.node.active = isShown;
    const { grid } = this;
    if (!isShown || !grid) return;
    const covered = grid.tls.length;
    const [width, height] = covered > 4 ? FRAMES.many : covered > 1 ? FRAMES.few : FRAMES.cell;
    this.node_opers.setContentSize(width, height);
    this.nameText.node.active = covered === 0;
    this.nameText.string = `${grid.name} (${grid.tl.x},${grid.tl.y})`;
  }

  /** An altar that the player holds shows how long still, and how to leave it. */
  upadteShowBtn(): void {
    const { grid } = this;
    if (!grid) return;
    const lapses = this.map.getAltrDropTime(grid.index);
    const isHeld = this.map.isHolder(grid.index) && lapses > ShenYM.I.getSYServerTime();
    this.fq.active = isHeld;
    this.opersNode.active = !isHeld;
    if (isHeld) this.updateFqBtn();
    else this.updateOperBtn();
  }

  private updateFqBtn(): void {
    const { grid } = this;
    if (!grid) return;
    const left = this.map.getAltrDropTime(grid.index) - ShenYM.I.getSYServerTime();
    this.fqTime.string = `占领剩余 ${TimeSpanFormat(Math.max(0, left), 'H:i:s')}`;
    this.fqPray.active = !this.map.getMinerId(grid.index);
    if (left <= 0) this.upadteShowBtn();
  }

  updateOperBtn(): void {
    const { grid } = this;
    if (!grid) return;
    this.opers = getOpers(grid.index, this.type);
    this.opersNode.active = this.opers.length > 0;
    const slots = SLOTS[this.opers.length] ?? [];
    for (const name of ALL_SLOTS) {
      const slot = this.opersNode.need(name);
      const at = slots.indexOf(name);
      slot.active = at >= 0;
      if (at < 0) continue;
      setSprite(slot.need('icon', Sprite), gOperIcon(this.opers[at]));
      setTap(slot, () => this.on_click(at));
    }
    if (ShenYM.I.isNeedGuide) this.leadToStep(slots);
  }

  /** During the first visit only the button of the next step is there. */
  private leadToStep(slots: readonly Slot[]): void {
    const guide = SYGuideM.I;
    const step = guide.getSYStepId() + 1;
    for (const [at, name] of slots.entries()) {
      const slot = this.opersNode.need(name);
      slot.active = this.opers[at] === guide.getFunction(step);
      if (slot.active) guide.showGuide(step, slot);
    }
  }

  updateShowTime(): void {
    this.lefttime = this.grid ? this.map.getProtedTime(this.grid.index) - ShenYM.I.getSYServerTime() : 0;
    this.drawTime();
  }

  private drawTime(): void {
    this.time.active = this.lefttime > 0;
    if (this.lefttime > 0) this.timeText.string = TimeSpanFormat2(this.lefttime, 'H:i:s');
  }

  override uptPerS(): void {
    if (this.lefttime > 0) this.lefttime--;
    this.drawTime();
    if (this.fq.active) this.updateFqBtn();
  }

  on_click(slot: number): void {
    this.handlers[this.opers[slot]]?.();
  }

  isCanOper(): boolean {
    const { grid, type } = this;
    if (!grid) return false;
    if (isGentingTemple(type)) {
      const mayEnter = this.map.beast.isCanEnterTG();
      if (!mayEnter) MsgToast.Show(`需要占领守护神兽获得本阵营进入${gName(type)}的资格`);
      return mayEnter;
    }
    if (isAltar(type)) return hasStrength(type);
    const cells = !grid.hasExGid && grid.tls.length ? grid.tls : [grid.tl];
    return this.map.isNearCamp(cells) && hasStrength(grid.gid as GridType);
  }

  /** The own figure runs to another cell. */
  private checkIsCaptureMoing(): boolean {
    return !this.map.isCaptureMoveing();
  }

  on_attack_clicked(): void {
    const { grid, type } = this;
    if (!grid || !this.checkIsCaptureMoing()) return;
    if (isCheckPoint(type)) this.enterDungeon([SYFBStage.GQ, SYFBStage.GQ_PREPARE], SYFBStage.GQ_OVER);
    else if (type === GridType.Dragon) DragM.I.showDragVn();
    else if (!this.isCanOper()) return;
    else if (isGentingTemple(type)) this.enterDungeon([SYFBStage.TG, SYFBStage.TG_PREPARE], SYFBStage.TG_OVER);
    else ShenYN.I.c_C2JSZOccupyBlock(grid.index);
  }

  private enterDungeon(open: readonly SYFBStage[], over: SYFBStage): void {
    const domain = ShenYM.I;
    const dungeon = SYFBM.I;
    const stage = domain.getSYFBStage();
    const name = dungeon.getFbName();
    const start = over === SYFBStage.GQ_OVER ? domain.times.getWyFbStartTime() : domain.times.getNyFbStartTime();
    if (stage === over) MsgToast.Show(`${name}已结束`);
    else if (open.includes(stage)) dungeon.enterFB(stage);
    else MsgToast.Show(dungeon.getFBOpenTimeDesc(start) + name);
  }

  on_seize_clicked(): void {
    if (SYConfig.OCCUPY_ACTION_TIME === 0 || this.isCanOper()) this.take(OperType.Seize, this.type);
  }

  on_capture_clicked(): void {
    const { grid, type } = this;
    if (!grid) return;
    if (ShenYM.I.isNeedGuide) {
      if (isAltar(type)) this.openAltar(OperType.Capture);
      else if (isGrass(type) && this.checkIsCaptureMoing()) {
        E.I.onE(EId.On_SYMap_HideOper);
        this.map.occupyBlockResult(grid.index);
      }
      return;
    }
    if (SYConfig.OCCUPY_ACTION_TIME === 0 || this.isCanOper()) this.take(OperType.Capture, getRealGid(type));
  }

  private take(operation: OperType, type: GridType): void {
    const { grid } = this;
    if (!grid) return;
    if (isAltar(type)) this.openAltar(operation);
    if (!isGrass(type) || !this.checkIsCaptureMoing()) return;
    if (SYConfig.OCCUPY_ACTION_TIME === 0) this.takeRun(grid);
    else if (ShenYN.I.c_C2JSZOccupyBlock(grid.index)) this.map.setCaptureMovingIndex(grid.index);
    E.I.onE(EId.On_SYMap_HideOper);
  }

  /** Each cell waits for its turn, and for the reply to the one before. */
  private takeRun(grid: GridInfo): void {
    const cells = getOccupyNext(grid.tls.length ? grid.tls : [grid.tl]);
    for (const [at, cell] of cells.entries()) {
      this.after(RUN_STEP_MS * at, () => ShenYN.I.c_C2JSZOccupyBlock(this.map.getIndexByTl(cell)));
    }
  }

  private openAltar(operation: OperType): void {
    const { grid } = this;
    if (!grid) return;
    this.click_oper_type = operation;
    showSYAltr(grid.index, grid.gid, operation);
  }

  private on_help_clicked(): void {
    const rules = RULES[this.type];
    if (rules) Views.Resume.ShowId(rules);
    else Views.SYNote.Show(this.type);
  }

  private on_prayer_clicked(): void {
    const { grid } = this;
    if (grid) showAltrLv(grid.index, grid.gid);
  }

  private on_share_clicked(): void {
    const { grid } = this;
    if (grid) shareGrid(grid.index, this.type, grid.name);
  }

  private on_forgo_clicked(): void {
    const { grid } = this;
    if (!grid) return;
    ShenYN.I.c_C2JSZGiveUpBlock(grid.index);
    E.I.onE(EId.On_SYMap_HideOper);
  }
}
