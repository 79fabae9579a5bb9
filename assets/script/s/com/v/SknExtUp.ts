import { Label, type Node, type RichText, Sprite } from '#engine';
import type { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { bobOver } from '#m/uts/motion';
import { showRainBowStr } from '#m/uts/rainbow';
import { setState } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { UtilsCC } from '#m/uts/UtilsCC';
import { held } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { SkillM } from '#s/m/skill/SkillM';
import { typeOfSkin } from '#s/m/skin/chances';
import { type ExtRow, rowAt, type SkinExtSkillInfo } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { SkinN } from '#s/m/skin/SkinN';
import type { SkinsExtData } from '#types/proto';
import { AttrModel } from '../attr/AttrModel';
import type { AttrBlock } from './AttrBlock';
import { SkExtCot } from './SkExtCot';
import type { SkItem } from './SkItem';
import { refill } from './SkinStrip';
import type { SkName } from './SkName';
import { SkUpHed } from './SkUpHed';
import { showSkinFigure } from './skinFigure';

export enum StepState {
  canRise,
  needsStars,
  top,
  /** Not activated: the skin has too few stars for that; it has enough. */
  locked,
  canActivate,
}

const ARC = { x: 250, y: 205, from: 1.04 * Math.PI, to: -0.04 * Math.PI };

function linesOf({ AttrId }: ExtRow) {
  const { attrs, gradeAdd } = AttrModel.GetAttribute(AttrId);
  return gradeAdd ? [...attrs, { attrType: 0, name: '战神进阶属性', value: gradeAdd / 100, unit: '%' }] : attrs;
}

/**
 * The page on which the extensions of a type's skins rise, level by level. A host sets the words and calls `stData`;
 * a kind with ways of its own derives from it and overrides the protected methods.
 */
export class SknExtUp extends CmpBse {
  funcType: number = FuncType.Warrior;
  /** The main button reads `prex` and `shfx`; `shfxType` is the unit of the stars, `shfxType2` that of the levels. */
  prex = '开始';
  shfx = '';
  shfxType = '';
  shfxType2 = '';
  /** The rules text; 0 for no help button. */
  helpId = 0;
  protected readonly skillPrefix: string = '神通技·';
  /** Closes the host, when the player goes to the skin page. */
  onLeave?: () => void;

  backdrop!: Sprite;
  m_scroll!: ScrollViewSingle;
  ani!: Node;
  gradEfNd!: Node;
  namePlate!: SkName;
  sideGradeSpr!: Sprite;
  levelLabel!: Label;
  starLayout!: Node;
  marker!: Node;
  attrLayout!: AttrBlock;
  skillDesc!: RichText;
  singleSkill!: Node;
  skillCell!: SkItem;
  skillName!: Label;
  HelpBtn!: Node;
  costProp!: Node;
  limitTips!: Label;
  goBtn!: Node;
  unLockBtn!: Node;
  maxNode!: Node;

  _List: SInfo[] = [];
  redList: number[] = [];
  /** The next step of the chosen skin; at the top, the last. */
  _cfg: ExtRow | undefined;
  curState = { state: StepState.canRise, levLimit: 0 };

  private chosenId = 0;
  /** The level that the player looks at; 0 for the next step. */
  private viewed = 0;

  get selInx(): number {
    return Math.max(0, this.indexOf(this.chosenId));
  }

  get skin(): SInfo {
    return this._List[this.selInx];
  }

  get isMax(): boolean {
    return SkinM.I.gSkinExtIsMax(this.skin, this.type);
  }

  /** Of the chosen skin: the companions' skins share one list. */
  protected get type(): number {
    return typeOfSkin(this.skin);
  }

  override onLoad(): void {
    this.addE(EId.On_SkExtHedItemClk, (index) => this.node.activeInHierarchy && this.choose(index));
    this.addE(EId.On_SkinExtChange, this.upData);
    const redraw = () => this.chosenId && this.upUI();
    this.addEach([EId.On_Bag_Item_Change, EId.On_Skin_SkinUp, EId.On_Skin_SkinUnlock], redraw);
  }

  /** Without a skin it starts with the first that has a badge, else with the first that is activated. */
  stData(_default = 0): void {
    this.read();
    const activated = this._List.findIndex(({ goldCInfo }) => goldCInfo?.Status);
    const index = [this.indexOf(_default), this.redList.indexOf(1), activated].find((at) => at >= 0) ?? 0;
    this.goBtn.need('Label', Label).string = this.prex + this.shfx;
    this.HelpBtn.active = this.helpId > 0;
    this.choose(index);
    this.m_scroll.scrollToIndex(index, 0.1);
  }

  upData({ Id, FuncId, Grade, Level }: SkinsExtData): void {
    if (this.indexOf(Id) < 0) return;
    this.viewed = 0;
    this.upUI();
    if (Level === SkinM.I.gComStaChaMax(Id, FuncId).levMap[Grade]) this.gradeDone(this._List[this.indexOf(Id)]);
  }

  upUI(): void {
    this.read();
    if (this.m_scroll.numItems !== this._List.length) refill(this.m_scroll, this._List.length);
    for (const index of this._List.keys()) this.m_scroll.UpdateItem(index);
    this.m_scroll.updateRedLi(this.redList, Boolean);
    const { skin } = this;
    this._cfg = skin && this.nextRow();
    if (!this._cfg) {
      this.goBtn.active = this.unLockBtn.active = false;
      MsgToast.Show('配置信息错误');
      return;
    }
    this.curState = this.gLimitState();
    this.drawStep(skin, this._cfg);
  }

  gLimitState(): { state: StepState; levLimit: number } {
    const { id, s, goldCInfo } = this.skin;
    const plain = (state: StepState) => ({ state, levLimit: 0 });
    if (!goldCInfo?.Status)
      return plain(s < SkinM.I.gComStaChaMax(id, this.type).fStar ? StepState.locked : StepState.canActivate);
    if (this.isMax) return plain(StepState.top);
    const levLimit = this._cfg?.CondStar ?? 0;
    return s < levLimit ? { state: StepState.needsStars, levLimit } : plain(StepState.canRise);
  }

  upAttr(row: ExtRow | undefined): void {
    if (!row) {
      MsgToast.Show('配置有问题');
      return;
    }
    const { Grade = 1, Level = 0 } = this.skin.goldCInfo ?? {};
    const isAhead = row.GCGrade > Grade || (row.GCGrade === Grade && row.GCLevel > Level);
    const reached = isAhead ? rowAt(SkinM.I.gComStaCfg(this.skin.id, this.type), Grade, Level) : row;
    const before = reached ? linesOf(reached) : [];
    this.attrLayout.list(
      linesOf(row).map((line) => {
        const old = before.find(({ attrType }) => attrType === line.attrType);
        return { ...line, gain: line.value - (old?.value ?? 0) };
      }),
    );
    this.levelLabel.string = this.levelName(row);
    this.skillDesc.string = this.describe(row);
    this.drawFoot(row);
  }

  /** `costs` is "id:count|id:count". */
  showItem(costs: string): void {
    const entries = costs.split('|').filter(Boolean);
    this.costProp.active = entries.length > 0;
    showEach(this.costProp, entries, (cell, entry) => cell.need('', SkExtCot).init(entry, this.type));
  }

  singleSkillInit(): void {
    const skill = this.divineSkill();
    this.singleSkill.active = Boolean(skill?.curIcon);
    if (!skill) return;
    this.skillCell.fill({ Icon: skill.curIcon, Quality: skill.qua, Level: skill.curLv, Lock: !skill.state });
    showRainBowStr(this.skillPrefix + skill.name, this.skillName, skill.qua);
  }

  renderHead(item: Node, index: number): void {
    item.need('', SkUpHed).init(this.funcType, this._List[index], index, this.selInx);
    item.need('red').active = this.redList[index] === 1;
  }

  onGo(): void {
    const { state, levLimit } = this.curState;
    if (state === StepState.needsStars)
      MsgToast.Show(`前往皮肤页面升至${levLimit}${this.shfxType}方可继续${this.shfx}`);
    else if (state === StepState.top) MsgToast.Show(`已达到最大${this.shfx}${this.shfxType2}`);
    else if (state !== StepState.canRise) MsgToast.Show('前往皮肤界面激活');
    else {
      const cells = this.costProp.children.filter(({ active }) => active).map((cell) => cell.need('', SkExtCot));
      if (ensure(cells.map(({ amount }) => amount))) SkinN.I.SkinExtUpData(this.skin.id, this.type);
    }
  }

  onUnlock(): void {
    if (this.toSkinPage(this.skin)) this.onLeave?.();
  }

  onSkill(): void {
    const skill = this.divineSkill();
    if (skill) this.showSkillTip(skill);
  }

  onHelp(): void {
    Views.Resume.ShowId(this.helpId);
  }

  protected skins(): SInfo[] {
    return SkinM.I.gGoldSkinLiByType(this.funcType);
  }

  protected hasBadge(skin: SInfo): boolean {
    return SkinM.I.skinExtRedList([skin], typeOfSkin(skin))[0] === 1;
  }

  /** Shows another level of the grade. */
  protected view(level: number): void {
    this.viewed = level;
    this.upUI();
  }

  /** Answers whether the skin page opens. When the player closes it, it leads back here. */
  protected toSkinPage({ id }: SInfo): boolean {
    const opens = GradeM.I.showPartnerSkinWin(this.type, id, SkinM.I.gSkinCfg(id)?.BelongToId);
    if (opens) GradeM.I.GoldUpOpenId = id;
    return opens;
  }

  /** All but the list. A kind with a stage of its own ends with `drawFoot`. */
  protected drawStep(skin: SInfo, next: ExtRow): void {
    this.drawFigure(skin);
    this.namePlate.init({ q: skin.q, name: skin.n, starL: skin.s });
    SkinM.I.skinExtIcon(this.sideGradeSpr, next.GCGrade, this.type);
    const level = this.viewed || next.GCLevel;
    this.starAction(next, level);
    this.singleSkillInit();
    this.upAttr(rowAt(SkinM.I.gComStaCfg(skin.id, this.type), next.GCGrade, level));
  }

  protected drawFigure(skin: SInfo): void {
    showSkinFigure(this.ani, this.type, skin);
  }

  protected levelName({ GCGrade, GCLevel }: ExtRow): string {
    return `${GCGrade}阶${GCLevel}级`;
  }

  /** The line under the attributes. */
  protected describe({ ShowSkilDesc }: ExtRow): string {
    return ShowSkilDesc ? inGreen(ShowSkilDesc.split('|')[0]) : '';
  }

  /** Where the nodes of a grade's levels lie. */
  protected nodePlaces(count: number): [x: number, y: number][] {
    return Array.from({ length: count }, (_, at) => {
      const angle = ARC.from + ((ARC.to - ARC.from) * at) / Math.max(1, count - 1);
      return [ARC.x * Math.cos(angle), ARC.y * Math.sin(angle)];
    });
  }

  /** A node has the children "icon", "Label" and "sel". */
  protected drawNode(node: Node, level: number, isLit: boolean): void {
    node.need('Label', Label).string = String(level);
    setState(node.need('icon', Sprite), !isLit);
  }

  protected showSkillTip({ curId, curLv, curIcon, name, state, limit }: SkinExtSkillInfo): void {
    const [GCGrade, GCLevel] = limit.split(':').map(Number);
    const condition = `${this.shfx}达到${this.levelName({ ...(this._cfg as ExtRow), GCGrade, GCLevel })}`;
    const skill = { icon: curIcon, name, lv: curLv, skillID: curId };
    Views.CSkTp1.Show(skill, '神通技', state > 0, SkillM.I.gDesc(curId, curLv), condition);
  }

  protected gradeDone(skin: SInfo): void {
    Views.SkinExtGet.Show(skin, 1);
  }

  private indexOf(skinId: number): number {
    return this._List.findIndex(({ id }) => id === skinId);
  }

  private read(): void {
    this._List = this.skins();
    this.redList = this._List.map((skin) => Number(this.hasBadge(skin)));
  }

  private choose(index: number): void {
    this.chosenId = this._List[index]?.id ?? 0;
    this.viewed = 0;
    this.upUI();
  }

  private nextRow(): ExtRow | undefined {
    const { Grade = 1, Level = 0 } = this.skin.goldCInfo ?? {};
    return SkinM.I.gSkinExtNextData(this.skin.id, Grade, Level, this.type);
  }

  private divineSkill(): SkinExtSkillInfo | undefined {
    return this.skin?.goldCInfo && SkinM.I.gFairyMarsNorSkill(this.skin.goldCInfo, this.type);
  }

  /** Draws the levels of the grade that `next` belongs to. */
  protected starAction(next: ExtRow, viewed: number): void {
    const count = SkinM.I.gComStaChaMax(this.skin.id, this.type).levMap[next.GCGrade] ?? 0;
    UtilsCC.I.ensureListableChildren(this.starLayout, count);
    const places = this.nodePlaces(count);
    bobOver(this.marker, this.isMax ? undefined : places[next.GCLevel - 1], 70);
    places.forEach(([x, y], at) => {
      const node = this.starLayout.children[at];
      const level = at + 1;
      node.position = { x, y };
      node.need('sel').active = level === viewed;
      this.drawNode(node, level, this.isMax || level < next.GCLevel);
      setTap(node, () => this.view(level));
    });
  }

  protected drawFoot(row: ExtRow): void {
    const { id, i, s } = this.skin;
    const { state, levLimit } = this.curState;
    const isTop = state === StepState.top;
    const isNext = row === this._cfg && !isTop;
    const { fStar } = SkinM.I.gComStaChaMax(id, this.type);
    const hasBadge = this.redList[this.selInx] === 1;
    const tips: Partial<Record<StepState, string>> = {
      [StepState.needsStars]: `将当前皮肤升至${levLimit}星方可继续${this.shfx}`,
      [StepState.canActivate]: `当前皮肤已激活，可前往皮肤页面进行${this.shfx}激活`,
    };
    const tip = (isNext && tips[state]) || '';
    const costs = isNext && state === StepState.locked ? `${i}:${fStar}` : row.CostItem;
    this.limitTips.string = tip;
    this.limitTips.node.active = tip !== '';
    this.showItem(isTop || tip ? '' : costs);
    this.maxNode.active = isTop;
    this.goBtn.active = isNext && state === StepState.canRise;
    this.goBtn.need('red').active = hasBadge;
    this.unLockBtn.active = isNext && state !== StepState.canRise;
    this.unLockBtn.need('Label', Label).string = state === StepState.needsStars ? '前往升星' : '前往激活';
    const canReach = state === StepState.locked && s + held(i) >= fStar;
    this.unLockBtn.need('red').active = state === StepState.canActivate || (hasBadge && canReach);
  }
}
