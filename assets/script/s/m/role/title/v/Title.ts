import type { Label, Node, Toggle } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import type { FoldTree, Twig } from '#s/com/v/FoldTree';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { SkinFn } from '#s/m/skin/ids';
import { TitleIcon } from '#s/uts/TitleIcon';
import { offerAnchors, pointAt, pointBack } from '../../guiding';
import { RoleN } from '../../RoleN';
import { showFigure } from '../../showFigure';
import { TitleFn } from '../ids';
import { TitleM, type TitleNode, type TitleRow } from '../TitleM';
import { TitGet } from './TitGet';
import { TitItm } from './TitItm';
import { FASHION_TAB, TitleP } from './TitleP';
import type { TitleSheet } from './TitleSheet';

const SHOWN_IN_CHAT = 105;
/** The mode of `gBestC` that keeps to the given place. */
const WITHIN = 1;

/** A category's own titles, then its sub-tabs with theirs. */
function twigs(): Twig[] {
  const model = TitleM.I;
  const leaf = ({ Type, Title }: TitleNode) => ({ id: Type, text: Title, badge: model.getRedId(Type) });
  return model.getDataA().map(({ Type: category, Title }) => {
    const own = model.getDataC(category).filter(({ Type }) => !Config.I.Cfg_SkinTitle[Type]?.TabId1);
    const subTabs = model.getDataB(category).map((tab) => ({
      ...leaf(tab),
      badge: model.getTwoRedId(`${category}_${tab.Type}`),
      children: model.getDataC(tab.Type).map(leaf),
    }));
    return { id: category, text: Title, badge: model.getOneRedId(category), children: [...own.map(leaf), ...subTabs] };
  });
}

/** The titles page: all titles as a tree or a list, and the chosen one tried on, activated, raised and worn. */
export class Title extends CmpBse {
  tree!: FoldTree;
  list!: List;
  sheet!: TitleSheet;
  nde_topFv!: ZhanLiNode;
  btn_act!: Node;
  lbl_act!: Label;
  btn_adorn!: Node;
  lbl_adorn!: Label;
  btn_ZS!: Node;
  noActive!: Node;
  lab_max!: Node;

  curId = 0;

  private rows: TitleRow[] = [];
  /** The level at which each title was last shown. */
  private readonly curStarCOunt: Keyed<number> = {};

  override onLoad(): void {
    this.tree.onChoose = (titleId) => E.I.onE(EId.On_TitleItemSelect, titleId);
    this.tree.prefer = ([category, entry]) => TitleM.I.gBestC(category, entry, 0, WITHIN).s;
    this.tree.drawLeaf = (cell, titleId) => {
      TitleIcon.setTitle(titleId, cell.need('SpriteTitle'));
      cell.need('SpriteTitle').opacity = TitleM.I.hadAct(titleId) ? 255 : 150;
      cell.need('SpriteDress').active = TitleM.I.hadWear(titleId);
    };
    this.addE(EId.On_TitleItemSelect, this.upBtm);
    this.addE(EId.On_Skin_SkinUnlock, this.showGet);
    this.addE(EId.On_Skin_SkinUp, this.upSelect);
    this.addEach([EId.On_S2CWearSkin, EId.On_S2CDropSkin, EId.On_Bag_Item_Change], () => this.upUi());
    this.addE(EId.On_Avatar_Update, this.uptAva);
  }

  override start(): void {
    this.uptAva();
    offerAnchors(this.Do());
  }

  /** Chooses the given title, or the best of the given place. Given nothing, it chooses only once. */
  stData(category = 0, entry = 0, titleId = 0): void {
    const model = TitleM.I;
    const worn = model.gTTList().find(({ Id }) => model.hadWear(Id));
    const first = () => model.gBestC(model.getDataA()[0]?.Type ?? 0, worn?.Id, worn?.Id).s;
    const given = Config.I.Cfg_SkinTitle[titleId]?.Id || (category && model.gBestC(category, entry, 0, WITHIN).s);
    this.upUi(given || this.curId || first());
  }

  upBtm(titleId: number): void {
    const model = TitleM.I;
    const row = Config.I.Cfg_SkinTitle[titleId];
    if (!row) return;
    const level = model.gTTLv(titleId);
    const isActive = model.hadAct(titleId);
    const hasWork = model.canTitle(titleId);
    const canRise = isActive && Boolean(row.CanLevelUp) && level < model.topLevel;
    this.curId = titleId;
    this.sheet.show(titleId, level, level > (this.curStarCOunt[titleId] ?? level));
    this.curStarCOunt[titleId] = level;
    this.lbl_act.string = isActive ? '升级' : '激活';
    this.lbl_adorn.string = model.hadWear(titleId) ? '卸下' : '佩戴';
    this.btn_act.active = canRise || hasWork;
    this.btn_adorn.active = this.btn_ZS.active = isActive;
    this.noActive.active = !isActive && !hasWork;
    this.lab_max.active = isActive && Boolean(row.CanLevelUp) && !canRise;
    RedDot.add1(this.btn_act, null, hasWork);
    this.list.updateAll();
  }

  uptAva(): void {
    showFigure(this.sheet.img_role, AiaMgr.I.getMeRoleNode(), false);
  }

  Do(): GA[] {
    const frame = TitleP.I?.winframe;
    if (frame && GuideM.I.funcId === SkinFn.fashion) return [pointAt(frame.btns[FASHION_TAB], '时装')];
    if (!frame || GuideM.I.funcId !== TitleFn.titles) return [];
    return [pointAt(this.btn_act, '激活', { ren: 1 }), pointBack(frame, { NCom: true, nSecond: true })];
  }

  switchView({ node }: Toggle): void {
    this.tree.node.active = node.name === '0';
    this.list.node.active = !this.tree.node.active;
    this.upUi(this.curId);
  }

  renderTitle(item: Node, index: number): void {
    item.need('', TitItm).upUi(this.rows[index], this.rows[index].Id === this.curId);
  }

  raise(): void {
    if (TitleM.I.hadAct(this.curId)) RoleN.I.Send_SkinUp(this.curId);
    else RoleN.I.Send_UnlockSkin(this.curId);
  }

  adorn(): void {
    if (TitleM.I.hadWear(this.curId)) RoleN.I.C2SDropSkin(this.curId);
    else RoleN.I.Send_WearSkin(this.curId);
  }

  showInChat(): void {
    Views.PrbShw.Show(SHOWN_IN_CHAT, this.curId, String(TitleM.I.gTTLv(this.curId)), { x: 122, y: -230 });
  }

  /** With a title it unfolds the tree down to that one. */
  private upUi(titleId?: number): void {
    const { fv, hp, atk, def } = TitleM.I.titleBuf();
    const showTotal = () => Views.MrAddP.ShowTitles({ hp, atk, def });
    this.nde_topFv.show(fv, showTotal);
    TitleM.I.setAllBtnRed();
    this.tree.show(twigs(), titleId);
    this.rows = this.list.node.active ? TitleM.I.gTTList() : [];
    this.list.numItems = this.rows.length;
    this.upBtm(titleId ?? this.curId);
  }

  /** When the chosen title has nothing more to do and a neighbour has, that one is chosen. */
  private upSelect(): void {
    const { TabId2 = 0, TabId1 = 0 } = Config.I.Cfg_SkinTitle[this.curId] ?? {};
    const next = TitleM.I.canTitle(this.curId) ? undefined : TitleM.I.gMrBtC(TabId2, TabId1 || this.curId, false);
    this.upUi(next?.b);
  }

  private showGet(skinId: number): void {
    if (!Config.I.Cfg_SkinTitle[skinId]) return;
    this.upSelect();
    TitGet.Show(skinId);
  }
}
