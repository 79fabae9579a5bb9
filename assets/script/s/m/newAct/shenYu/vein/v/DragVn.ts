/*
 * Draws the path of the vein as a scrolling list, with the counters beside it. On loading it asks
 * the server for the vein and draws nothing until On_SYLM_Update answers; later changes redraw the
 * lines. The path is built over several frames, and when it is complete the view moves to the
 * monster asked for, or to the first that lives.
 */
import { instantiate, type Label, type Node, type Prefab, type ScrollView } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat } from '#m/uts/durations';
import { shareGrid } from '../../gridRules';
import { ShenYM } from '../../ShenYM';
import { GridType } from '../../SYConfig';
import { DragM, isElite, type VeinMonster } from '../DragM';
import { DragN } from '../DragN';
import { VEIN_RULES, VeinSetting } from '../ids';
import { DrgVnI } from './DrgVnI';
import { limitOf } from './monsterPanels';
import { askForWearers } from './wearers';

/**
 * The distance from one monster to the next on the path; steps and targets of scrolling are
 * counted in it.
 */
const child_height = 280;
/** So far from an end, the button that leads there comes back. */
const FAR = 300;
const NEAR_THE_END = 20;
const SCROLL_SECONDS = 0.2;
/** Figures are costly to build. */
const NEW_A_FRAME = 2;
const LEFT = '#46ff69';
const NONE_LEFT = '#ff6a5c';

/** The path through the vein with its monsters, what is left of them and of the rewards, and the call to the camp. */
export class DragVn extends CmpBse {
  scrollview!: ScrollView;
  content_bg!: Node;
  item!: Prefab;
  BtnTop!: Node;
  BtnBottom!: Node;
  Node1!: Node;
  Node2!: Node;
  LabelTime!: Label;
  LabelLast: Label[] = [];

  private show_monster_id = 0;
  /** What the model holds from before counts no more: monsters may have fallen since. */
  private isToldAnew = false;
  /**
   * Set when the path is complete for the first time, so that later redraws leave the player's
   * scroll position alone.
   */
  private isBuilt = false;
  private willLook = false;

  override onLoad(): void {
    this.scrollview.node.on('scrolling', this.onScrolling, this);
    this.addEach([EId.On_SYLM_Update], this.onData);
    const changes = [EId.On_SYLM_KillMonsterUpdate, EId.On_SYLM_ResetMonster, EId.On_SYLM_UpdateMonster];
    this.addEach([...changes, EId.On_SYMap_UpdatePlayerShow], this.draw);
    this.m_scrolling();
    this.uptPerS();
    // Asked after the listeners are in place, because the answer is what permits drawing.
    DragN.I.c_C2JSZLMDungeonInfo();
  }

  setNeedShowMonsterId(id: number): void {
    this.show_monster_id = id;
  }

  override uptPerS(): void {
    this.LabelTime.string = TimeSpanFormat(Math.max(0, DragM.I.getLmEndLeftTime()), 'H:i:s');
  }

  /** Those that the tables know. */
  private get show_monsters(): VeinMonster[] {
    return DragM.I.monsters.filter(({ Id }) => Config.I.Cfg_SYLM_Monster[Id]);
  }

  private onData(): void {
    this.isToldAnew = true;
    askForWearers(DragM.I.monsters.filter(isElite));
    this.draw();
  }

  private draw(): void {
    if (!this.isToldAnew) return;
    const monsters = this.show_monsters;
    // Two more nodes a call: 11 monsters take six calls, with 2, 4, 6, 8, 10 and 11 nodes.
    const drawn = Math.min(monsters.length, this.content_bg.childrenCount + NEW_A_FRAME);
    while (this.content_bg.childrenCount < drawn) this.content_bg.addChild(instantiate(this.item));
    for (const [at, node] of this.content_bg.children.entries()) {
      // Nodes are kept for reuse; those beyond the list are hidden.
      node.active = at < monsters.length;
      if (node.active) node.need('', DrgVnI).setData(monsters[at], at, at === monsters.length - 1);
    }
    this.updateInfo();
    // An empty list leaves `isBuilt` false, so a later update can still build the path and scroll.
    if (this.isBuilt || !monsters.length) return;
    this.isBuilt = drawn === monsters.length;
    // The path has its length from the next frame on.
    const next = this.isBuilt ? () => this.lookAt(this.show_monster_id) : this.draw;
    this.scheduleOnce(next, 0);
  }

  private updateInfo(): void {
    const vein = DragM.I;
    const monstersLeft = [vein.getNormallLeftNum(), vein.getEliteLeftNum()];
    // A count above its limit shows as 0 left, not as a negative number.
    const rewardsLeft = [
      limitOf(VeinSetting.normalRewards) - vein.getNormallKillNum(),
      limitOf(VeinSetting.eliteRewards) - vein.getElitePartakeNum(),
      limitOf(VeinSetting.eliteKillRewards) - vein.getEliteKillNum(),
    ].map((left) => Math.max(0, left));
    const texts = [...monstersLeft.map((left) => `剩余${left}`), ...rewardsLeft.map((left) => `${left}次`)];
    // LabelLast must hold its five labels in this order: normal monsters, elites, then the three
    // rewards.
    for (const [at, left] of [...monstersLeft, ...rewardsLeft].entries()) {
      this.LabelLast[at].string = texts[at];
      this.LabelLast[at].node.color = left > 0 ? LEFT : NONE_LEFT;
    }
  }

  /** Scrolls to a monster, and opens it if it can be fought; without an id, to the first that lives. */
  private lookAt(id: number): void {
    const monsters = this.show_monsters;
    // A fallen monster has Kill 1. Asked for by id it is still found and scrolled to, but not
    // opened.
    const place = monsters.findIndex((monster) => (id ? monster.Id === id : monster.Kill !== 1));
    if (place < 0) return;
    const most = this.scrollview.getMaxScrollOffset().y;
    // The one before it stays in sight.
    const wanted = Math.max(0, place - 1) * child_height;
    // Place 5 wants 4 * 280 = 1120. With a view 800 high and a largest offset of 1500, targets
    // from 1500 - 420 = 1080 on count as near the end, so the path goes to 1500.
    const isNearEnd = wanted >= most - (this.scrollview.node.height / 2 + NEAR_THE_END);
    this.scrollview.scrollToOffset({ x: 0, y: isNearEnd ? most : wanted }, SCROLL_SECONDS);
    const monster = monsters[place];
    const mayFight = monster.Kill !== 1 && (!isElite(monster) || monster.ChallengeNum > 0);
    // Without an id the view just scrolls, so no panel opens unasked.
    if (id && mayFight) DragM.I.showMonsterView(monster);
  }

  private onScrolling(): void {
    // Scrolling reports in quick succession; one check, 0.2 seconds after the first report, serves
    // for those in between.
    if (this.willLook) return;
    this.willLook = true;
    this.scheduleOnce(() => {
      this.willLook = false;
      this.m_scrolling();
    }, SCROLL_SECONDS);
  }

  private m_scrolling(): void {
    const offset = Math.floor(this.scrollview.getScrollOffset().y);
    // The rounding makes a fraction of a pixel from either end count as the end itself.
    const left = this.scrollview.getMaxScrollOffset().y - Math.ceil(this.scrollview.getScrollOffset().y);
    // Between an end and FAR a button keeps its state, so it doesn't flicker: at offset 100 with
    // 1000 left, BtnTop stays as it was.
    if (offset <= 0) this.BtnTop.active = false;
    else if (offset >= FAR || left <= 0) this.BtnTop.active = true;
    if (offset <= 0 || left >= FAR) this.BtnBottom.active = true;
    else if (left <= 0) this.BtnBottom.active = false;
  }

  private step(distance: number): void {
    const { y } = this.scrollview.getScrollOffset();
    const most = this.scrollview.getMaxScrollOffset().y;
    // Held within the path: from 200 with a largest offset of 400, a step down stops at 400, not
    // 480.
    this.scrollview.scrollToOffset({ x: 0, y: Math.min(most, Math.max(0, y + distance)) }, SCROLL_SECONDS);
  }

  onTop(): void {
    this.step(-child_height);
  }

  onBottom(): void {
    this.step(child_height);
  }

  fold(): void {
    this.Node1.active = false;
    this.Node2.active = true;
  }

  unfold(): void {
    this.Node1.active = true;
    this.Node2.active = false;
  }

  showRules(): void {
    Views.Resume.ShowId(VEIN_RULES);
  }

  on_huhuan_clicked(): void {
    // The model holds the server time from which the next call is allowed, not a duration.
    const left = DragM.I.getHanHuaCD() - ShenYM.I.getSYServerTime();
    const block = DragM.I.getLmBloackIdByCamp(ShenYM.I.getCampId());
    if (left > 0) MsgToast.Show(`大仙莫急，请${left}秒后再呼唤~`);
    else if (block && shareGrid(block, GridType.Dragon)) {
      // Reached only when the share went out, so a refused one starts no pause.
      DragM.I.startHanHuaCD();
      MsgToast.Show('呼唤成功');
    }
  }
}
