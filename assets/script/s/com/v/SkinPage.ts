import { Button, type Label, type Node, type RichText, type Sprite } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { canClick } from '#m/uts/callGuards';
import { showNum } from '#m/uts/labels';
import { showDarkRainBow } from '#m/uts/rainbow';
import { inGreen } from '#m/uts/tints';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RoleN } from '#s/m/role/RoleN';
import { canGrow, typeOfSkin } from '#s/m/skin/chances';
import { ExtState } from '#s/m/skin/kinds';
import { isHeld, type SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { SkinN } from '#s/m/skin/SkinN';
import { Attribute } from '../attr/AttrModel';
import type { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import type { ZhanLiNode } from '../ZhanLiNode';
import type { AttrBlock } from './AttrBlock';
import type { SkinSkills } from './SkinSkills';
import type { SkinStrip } from './SkinStrip';
import type { SkName } from './SkName';
import { faceOf } from './SknItm';
import { showSkinFigure } from './skinFigure';

export enum SkinStep {
  starUp,
  activate,
}

export interface ExtensionRules {
  functionId: number;
  /** In "已达当前最大星级，…后提升星级上限". */
  raising: string;
  button(isActive: boolean): string;
  /** The emblem leads there, too, and always stands. */
  isLink?: boolean;
  /** What stands under its emblem. */
  mark: 'star' | 'level';
  /** Leaves for the extension's own page. */
  open(skinId: number): void;
  activated?(): void;
}

/** What a window tells its skin page. */
export interface SkinRules {
  type: number;
  list(): SInfo[];
  /** The badge of a cell and its tab. */
  hasWork(skin: SInfo): boolean;
  /** The main button; the plain answer is the page's `step`. */
  up(step: SkinStep): void;
  /** Follows every redraw: the place for the skills. */
  drawn(skin: SInfo): void;
  chosen?(skin: SInfo): void;
  extension?: ExtensionRules;
  /** While it answers false nothing on the page has a badge. */
  showsBadges?(): boolean;
  /** A tab starts with the skin that has most to do, not with its first. */
  ranksTabs?: boolean;
  /** A tab without skins can't be tapped. */
  hasQuietTabs?: boolean;
  /** The material's cell shows the mark of the skin's quality. */
  showSSR?: number;
  /** The keys of the wear and take-off cool-downs, and what a tap inside one is told. */
  coolDown?: [wear: string, takeOff: string, toast: string];
}

const COOL_DOWN = 0.3;

/** The skins of one line or partner: list, figure, stars, cost, extension and wearing. A window gives it its rules. */
export class SkinPage extends CmpBse {
  backdrop!: Sprite;
  /** The pedestal with all that stands on it. */
  stand!: Node;
  ndAvatar!: Node;
  gradEfNd!: Node;
  namePlate!: SkName;
  power!: ZhanLiNode;
  lytStar!: Node;
  bonus!: Node;
  labelDesc!: Label;
  totals!: Node;
  LabelFightvalue!: Label;
  LabelCount!: Label;
  LabelName!: Label;
  btnHua!: Node;
  btnNoH!: Node;
  SpriteUnActive!: Node;
  NodeBtnLink!: Node;
  emblem!: Sprite;
  emblemMark!: Label;
  strip!: SkinStrip;
  attrs!: AttrBlock;
  skills!: SkinSkills;
  ndBasic!: Node;
  material!: BgItem;
  lblNameForBasicInfo!: Label;
  lblCountForBasicInfo!: Label;
  btn_up!: Node;
  btn_active!: Node;
  sprFullForBasic!: Node;
  ndInfoForExtend!: Node;
  RichTextDesc!: RichText;
  btnUpForExtendInfo!: Node;
  extendLabel!: Label;

  skins: SInfo[] = [];
  selected: SInfo | undefined;

  private rules: SkinRules | undefined;
  private materialId = 0;
  /** Of the skin last drawn, so that only a star that is new flashes. */
  private drawnStar = { id: 0, s: 0 };

  override onLoad(): void {
    const redraw = () => this.refresh();
    this.addEach([EId.On_Skin_SkinUp, EId.On_S2CWearSkin, EId.On_S2CDropSkin], redraw);
    this.addEach([EId.On_Bag_Item_Change, EId.On_RoleAttr_Change, EId.On_SkinExtChange], redraw);
    this.addE(EId.On_Skin_SkinUnlock, this.unlockAnim);
  }

  /** Without a skin it starts with the one that has most to do. */
  open(rules: SkinRules, skinId = 0): void {
    this.rules = rules;
    this.skins = rules.list();
    this.strip.reset();
    this.strip.hasQuietTabs = Boolean(rules.hasQuietTabs);
    this.strip.onChoose = (id) => this.select(id);
    this.strip.firstOf = (faces) => {
      const inTab = this.skins.filter(({ FieldId }) => FieldId === faces[0].field);
      return (rules.ranksTabs && SkinM.I.getFSkinD(inTab)?.id) || faces[0].id;
    };
    this.node.need('page').active = this.skins.length > 0;
    if (this.skins.length > 0) this.select(skinId);
    else MsgToast.ShowWithColor('没有皮肤数据，请检测配置。');
  }

  select(skinId: number): void {
    this.refresh(skinId);
    if (this.selected) this.rules?.chosen?.(this.selected);
  }

  refresh(skinId = this.selected?.id): void {
    const { rules } = this;
    this.skins = rules?.list() ?? [];
    this.selected = SkinM.I.getFSkinD(this.skins, skinId);
    const skin = this.selected;
    if (!rules || !skin) return;
    const hasBadges = rules.showsBadges?.() ?? true;
    const faces = this.skins.map((each) => faceOf(each, hasBadges && rules.hasWork(each)));
    this.strip.show(faces, skin.id);
    this.drawStage(skin, rules.type);
    this.drawTotals();
    const showsNext = rules.type === FuncType.Warrior && skin.act && !skin.isMax;
    this.attrs.show(skin.a, showsNext ? skin.na : null);
    this.drawFoot(skin, rules, hasBadges);
    rules.drawn(skin);
  }

  /** Sends the step, or shows where the material is to be had. */
  step(step: SkinStep): void {
    const skin = this.selected;
    if (!skin || skin.isMax) return;
    if (!isHeld(skin.i)) showSources(skin.i);
    else if (step === SkinStep.activate) RoleN.I.Send_UnlockSkin(skin.id);
    else RoleN.I.Send_SkinUp(skin.id);
  }

  onStarUp(): void {
    this.rules?.up(SkinStep.starUp);
  }

  onActivate(): void {
    this.rules?.up(SkinStep.activate);
  }

  wear(): void {
    if (this.selected && this.hasCooled(0)) RoleN.I.Send_WearSkin(this.selected.id);
  }

  takeOff(): void {
    if (this.selected && this.hasCooled(1)) RoleN.I.C2SDropSkin(this.selected.id);
  }

  onClickUpForExtendInfo(): void {
    const skin = this.selected;
    const extension = this.rules?.extension;
    if (!skin || !extension || !OpenLmtM.CalcLimit(extension.functionId)) return;
    if (skin.goldCInfo?.Status) {
      this.onLinkClicked();
      return;
    }
    SkinN.I.SkinExtUnlock(skin.id, typeOfSkin(skin), () => {
      Views.SkinExtGet.Show(GradeM.I.gSInfo(skin.id, true) ?? skin);
      extension.activated?.();
    });
  }

  onLinkClicked(): void {
    const extension = this.rules?.extension;
    if (!this.selected || !extension || !OpenLmtM.CalcLimit(extension.functionId)) return;
    GradeM.I.GoldUpOpenId = 0;
    extension.open(this.selected.id);
  }

  private hasCooled(button: 0 | 1): boolean {
    const coolDown = this.rules?.coolDown;
    if (!coolDown || canClick(coolDown[button], COOL_DOWN) <= 0) return true;
    MsgToast.Show(coolDown[2]);
    return false;
  }

  private unlockAnim(skinId: number): void {
    // A page under another window hears of that window's skins too. A hidden skin was in no list between bag and record.
    if (!this.rules || !this.node.activeInHierarchy || !this.rules.list().some(({ id }) => id === skinId)) {
      this.refresh();
      return;
    }
    this.select(skinId);
    const skin = this.selected as SInfo;
    const { type } = this.rules;
    const announceSuit = () => SkinM.I.checkSknSuit(skinId);
    if (skin.cGoldUp && type === FuncType.Warrior) Views.SkinExtGet.Show(skin, 1);
    else Views.DSnGet.Show(skin.aId, type, GradeM.I.getSkinOffsetYById(skinId), skin, announceSuit, skinId);
  }

  private drawStage(skin: SInfo, type: number): void {
    showSkinFigure(this.ndAvatar, type, skin);
    this.namePlate.init({ q: skin.q, name: skin.n, starL: skin.s });
    this.power.updateFP(skin.fv);
    const hasRisen = this.drawnStar.id === skin.id && skin.s > this.drawnStar.s;
    SkinM.I.upStarEvt(skin.s, this.lytStar, undefined, hasRisen);
    this.drawnStar = skin;
    const { fId = 0, v = 0 } = GradeM.I.SkinExAttr(skin.id) ?? {};
    this.labelDesc.string = `${GradeM.I.getGradeTypeName(fId)}进阶属性+${v}%`;
    this.bonus.active = fId > 0 && v > 0;
    this.btnHua.active = skin.act && !skin.isCur;
    this.btnNoH.active = skin.act && skin.isCur;
    this.SpriteUnActive.active = !skin.act;
  }

  private drawTotals(): void {
    const owned = this.skins.filter(({ act }) => act);
    const sets = owned.flatMap(({ a, skAttr, sknExtAttr }) => [a, skAttr, sknExtAttr]);
    this.LabelFightvalue.string = String(Math.floor(Attribute.Sum(sets).fightValue));
    this.LabelCount.string = String(owned.length);
    this.LabelName.string = owned.find(({ isCur }) => isCur)?.n ?? '默认';
  }

  private drawFoot(skin: SInfo, { type, extension, showSSR }: SkinRules, hasBadges: boolean): void {
    const state = extension && skin.cGoldUp && skin.act ? skin.GoldUpCfg.state : ExtState.Idle;
    const isActive = Boolean(skin.goldCInfo?.Status);
    const isFull = state === ExtState.Top || (skin.isMax && state === ExtState.Idle);
    this.sprFullForBasic.active = isFull;
    this.ndInfoForExtend.active = !isFull && state === ExtState.Ready;
    this.ndBasic.active = !isFull && state === ExtState.Idle;

    if (this.materialId !== skin.i) this.material.fill({ IId: skin.i }, { ...BARE, showSSR });
    this.materialId = skin.i;
    showDarkRainBow(skin.n, this.lblNameForBasicInfo, skin.q);
    showNum(this.lblCountForBasicInfo, BagM.I.getNumByIId(skin.i), 1);
    this.btn_up.active = skin.act;
    this.btn_active.active = !skin.act;
    for (const button of [this.btn_up, this.btn_active]) button.need('red').active = hasBadges && canGrow(skin);

    const showsEmblem = extension?.isLink || type === FuncType.Warrior || state !== ExtState.Idle;
    this.NodeBtnLink.active = Boolean(extension && skin.cGoldUp && showsEmblem);
    if (!extension || !skin.goldCInfo) return;
    this.NodeBtnLink.need('', Button).interactable = Boolean(extension.isLink);
    SkinM.I.skinExtIcon(this.emblem, skin.goldCInfo.Grade, typeOfSkin(skin));
    this.emblemMark.string = extension.mark === 'star' ? `${skin.s}星` : `${skin.goldCInfo.Level}级`;
    this.emblemMark.node.parent!.active = skin.act;
    this.RichTextDesc.string = `已达当前最大星级，${extension.raising}后${inGreen('提升星级上限')}`;
    this.extendLabel.string = extension.button(isActive);
    const canActivate = !isActive && OpenLmtM.CalcLimit(extension.functionId, false);
    this.btnUpForExtendInfo.need('red').active = hasBadges && canActivate;
  }
}
