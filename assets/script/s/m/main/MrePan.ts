import { instantiate, Label, type Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { loadResSpriteFrame } from '#m/uts/sprites';
import { LockMark } from '#s/com/LockMark';
import { XinMark } from '#s/com/XinMark';
import { DragonM } from '#s/m/dragon/DragonM';
import { RedDot } from '#s/m/redDot/RedDot';
import { openFunction } from './doors';
import { FUNCTION } from './functionIds';
import { CORNER_MARK_AT, MORE_ENTRIES, type MoreEntry, type WindowParams } from './moreEntries';

const BADGE_AT = { x: 30, y: 80 };

/** The more panel: a grid of entrances to the features that have no place on the bottom menu. */
export class MrePan extends CmpBse {
  ground!: Node;
  content!: Node;
  template!: Node;

  readonly funcBtnMap = new Map<string, MoreEntry>();
  funcList: number[] = [];
  btnList: Node[] = [];
  /** Set by the bar that holds the panel. */
  close: () => void = () => {};

  override onLoad(): void {
    this.initList();
    this.initEvt();
    this.upActNte();
    this.content.on('size-changed', () => this.ground.setContentSize(this.content.width, this.content.height), this);
  }

  /** The icon of an entry. */
  getBtn(functionId: number, name: string): Node | null {
    return this.btnList[this.funcList.indexOf(functionId)]?.getChildByName(name) ?? null;
  }

  private initList(): void {
    for (const entry of MORE_ENTRIES) this.bind(entry);
    this.btnList = this.content.children.filter(({ name }) => Number(name));
    this.funcList = this.btnList.map(({ name }) => Number(name));
  }

  private bind(entry: MoreEntry): void {
    this.funcBtnMap.set(entry.name, entry);
    const node = instantiate(this.template);
    const icon = node.need('icon');
    node.name = String(entry.nodeId);
    icon.name = entry.name;
    node.need('Label', Label).string = entry.text;
    node.addComponent(LockMark).functionId = entry.window?.[0] ?? entry.nodeId;
    node.active = true;
    this.content.addChild(node);
    loadResSpriteFrame(entry.icon, icon.getComponent(Sprite));
    RedDot.Add(entry.badge, icon, BADGE_AT);
    if (entry.cornerMark) XinMark.A(icon, ...entry.cornerMark, CORNER_MARK_AT);
  }

  private initEvt(): void {
    for (const cell of this.btnList) {
      for (const icon of cell.children) {
        const entry = this.funcBtnMap.get(icon.name);
        // The caption belongs to the button.
        if (entry) for (const target of [icon, cell]) UIMgr.I.clk(target, () => this.enter(entry), this);
      }
    }
    this.addE(EId.On_RoleAttr_Change, this.upActNte);
  }

  private enter({ nodeId, window }: MoreEntry): void {
    if (nodeId === FUNCTION.dragon) this.onClkBSL();
    else if (window ? this.onClikHandle(window) : Link.I.enter(nodeId)) this.close();
  }

  private onClikHandle([functionId, path, args = []]: WindowParams): boolean {
    return openFunction(functionId, path, ...args);
  }

  private onClkBSL(): void {
    if (!OpenLmtM.CalcLimit(FUNCTION.dragon)) return;
    DragonM.I.enter();
    this.close();
  }

  private upActNte(): void {
    for (const { nodeId, showId } of this.funcBtnMap.values()) {
      this.btnList[this.funcList.indexOf(nodeId)].active = OpenLmtM.canShow(showId);
    }
  }
}
