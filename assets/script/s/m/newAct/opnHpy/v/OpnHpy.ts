import type { Label, Node, ProgressBar, Sprite, Toggle } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { setSprite } from '#m/uts/sprites';
import { reachedIn } from '#s/com/actCom/taskRow';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { leaveEnded } from '#s/m/activy/leaveEnded';
import type { ActHead } from '#s/m/newAct/com/v/ActHead';
import type { ActTaskList } from '#s/m/newAct/com/v/ActTaskList';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { OpnHM } from '../OpnHM';
import { OpHItem } from './OpHItem';
import type { OpnGds } from './OpnGds';
import { OpTab } from './OpTab';

/** The milestones whose prize has a caption of its own. */
const FAVOURED = 60_441;
const NOT_OPEN = 10_135;
const GOODS = 2;

/** The opening carnival: themes, each with two task lists and a bargain, and milestones for the points they bring. */
export class OpnHpy extends WinBig {
  static Show(actId: number, theme = 0): void {
    UIMgr.I.showWindowFrameBig<OpnHpy>({ prefabName: 'p/m/newAct/opnHpy/OpnHpy' }, 0, actId, theme);
  }

  head!: ActHead;
  caption!: Sprite;
  showcase!: Node;
  bar!: ProgressBar;
  points!: Label;
  milestones!: Node;
  milestone!: Node;
  themes!: List;
  parts: Toggle[] = [];
  tasks!: ActTaskList;
  goods!: OpnGds;

  parentActId = 0;
  MLActId = 0;
  sltActId = 0;
  private part = 0;
  private figure = 0;

  /** The chosen theme's task lists and its goods. */
  private get partIds(): number[] {
    return OpnHM.I.childActCfg(this.sltActId).map(({ Id }) => Id);
  }

  override init([, actId = 0, theme = 0]: [tab?: number, actId?: number, theme?: number]): void {
    this.parentActId = actId;
    const isEnded = (id: number) => id === this.partIds[1] && ActM.I().getAcvitityData(id).ActIsClosed;
    this.tasks.source = (id) => OpnHM.I.getItem(id, isEnded(id));
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.uptML);
    this.addE(EId.On_ActivityTimeChange, this.onTimes);
    this.initAct(theme);
  }

  renderTheme(item: Node, index: number): void {
    const { Id, Name } = this.themeRows()[index];
    const tab = item.need('', OpTab);
    tab.onPick = (id) => this.changeAct(id);
    tab.initTab(Id, Name, Id === this.sltActId);
  }

  choosePart(toggle: Toggle): void {
    this.showPart(Number(toggle.node.name));
  }

  private initAct(wanted: number): void {
    const children = ActM.I()
      .getChildActivitys(this.parentActId)
      .sort((a, b) => a - b);
    this.MLActId = children.length > 1 ? children[children.length - 1] : 0;
    if (this.MLActId) CountActTaskN.I.C2SGetActTask(this.MLActId);
    setSprite(this.caption, `i/m/newAct/opnHpy/img_font_${this.MLActId === FAVOURED ? 'zxxz' : 'frxz'}`);
    const open = this.themeRows().filter(({ Id }) => ActM.I().isOpenById(Id));
    const first = open.find(({ Id }) => Id === wanted) ?? open[open.length - 1];
    if (first) this.changeAct(first.Id);
    this.uptML();
  }

  /** The last child of the carnival is its milestones. */
  private themeRows() {
    return OpnHM.I.childActCfg(this.parentActId)
      .sort((a, b) => a.Id - b.Id)
      .slice(0, -1);
  }

  private changeAct(actId: number): void {
    if (!ActM.I().isOpenById(actId)) {
      MsgToast.ShowMsgC(NOT_OPEN);
      return;
    }
    this.sltActId = this.head.timesOf = actId;
    this.themes.numItems = this.themeRows().length;
    for (const [at, id] of this.partIds.entries()) RedDot.Add(RId.ActBase + id, this.parts[at].node, { x: 84, y: 18 });
    this.showPart(this.part);
  }

  private showPart(part: number): void {
    this.part = part;
    const actId = this.partIds[part];
    this.tasks.node.active = part !== GOODS;
    this.goods.node.active = part === GOODS;
    if (!actId) return;
    this.head.show(actId);
    if (part === GOODS) this.goods.show(actId);
    else this.tasks.show(actId);
  }

  private uptML(): void {
    const rows = OpnHM.I.getML(this.MLActId);
    const last = rows[rows.length - 1]?.TargetCount ?? 0;
    const points = reachedIn(rows);
    this.bar.progress = last && Math.min(1, points / last);
    this.points.string = String(points);
    showCopies(this.milestones, this.milestone, rows, (node, row, at) => {
      const isLast = at === rows.length - 1;
      node.need('', OpHItem).upt(row);
      node.x = this.bar.node.width * (row.TargetCount / last - 0.5) - (isLast ? 14 : 10);
    });
    this.sBigP();
  }

  /** The figure of the last milestone's prize. */
  private sBigP(): void {
    const figure = this.MLActId && OpnHM.I.gAnmiId(this.MLActId);
    if (!figure || figure === this.figure) return;
    this.figure = figure;
    this.showcase.clearChildren();
    this.showcase.addChild(new AiaCom(figure, ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW));
  }

  private onTimes(): void {
    if (!ActM.I().isOpenById(this.parentActId)) leaveEnded(this);
    else if (ActM.I().isOpenById(this.sltActId)) this.changeAct(this.sltActId);
    else this.initAct(0);
  }
}
