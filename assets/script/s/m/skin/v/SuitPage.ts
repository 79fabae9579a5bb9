import type { Node } from '#engine';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { SkinStrip } from '#s/com/v/SkinStrip';
import type { SkName } from '#s/com/v/SkName';
import { faceOf, type SkinFace, type SknItm } from '#s/com/v/SknItm';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { SKINTYPE } from '../kinds';
import type { SInfo } from '../SInfo';
import { SkinM } from '../SkinM';
import { SkinN } from '../SkinN';
import type { SkinSuitInfo } from '../SkinSuitInfo';
import { SkUpSt } from './SkUpSt';
import type { Bonus, SuitBonus } from './SuitBonus';

export const ALL_PARTS = 4;
const RIDING = { scale: 1.3, y: 10 };

type FigurePart = `${'role' | 'horse' | 'wing' | 'weapon'}ResID`;

/** Base of the pages of suits: the list, the figure, the four parts, the bonuses and wearing. */
export abstract class SuitPage extends CmpBse {
  strip!: SkinStrip;
  power!: ZhanLiNode;
  namePlate!: SkName;
  AnimS!: Node;
  TZL: SknItm[] = [];
  BT_HH!: Node;
  BT_TX!: Node;
  JHTJ!: Node;
  bonuses: SuitBonus[] = [];

  curNodeType = SKINTYPE.SZT;
  ListData: SkinSuitInfo[] = [];
  /** Always the suit that is shown. */
  curD: SkinSuitInfo | undefined;

  private curAnimID = '';

  override onLoad(): void {
    const redraw = () => this.curD && this.BtChange(this.curD.id);
    this.addEach([EId.On_RoleAttr_Change, EId.On_Bag_Item_Change, EId.On_Skin_SuitExtAttr], redraw);
    this.addE(EId.On_Skin_SkinUp, redraw);
    this.addE(EId.On_Skin_SkinUnlock, this.followPart);
  }

  /** Without a suit it keeps the one shown, or starts with one that has something to do. */
  initData(suitId: number, kind: SKINTYPE): void {
    this.curNodeType = kind;
    this.strip.onChoose = (id) => this.onPick(id);
    this.strip.firstOf = (faces) => (faces.find(({ badge }) => badge) ?? faces[0]).id;
    for (const [part, slot] of this.TZL.entries()) slot.onPick = () => this.showPart(part);
    this.BtChange(suitId || this.curD?.id);
  }

  BtChange(suitId = 0): void {
    const list = SkinM.I.gGList(this.curNodeType);
    const suit = list.find(({ id }) => id === suitId) ?? this.firstOf(list);
    this.ListData = list;
    this.curD = suit;
    this.node.need('page').active = Boolean(suit);
    if (!suit) return;
    const faces = list.map((each) => this.faceOf(each));
    this.strip.show(faces, suit.id);
    const level = suit.lvStar > 0 ? ` ${suit.lvStar}阶` : '';
    this.namePlate.init({ q: this.qualityOf(suit), name: suit.name + level, starL: 0 });
    this.power.updateFP(suit.attrTotal.fightValue);
    this.TZL.forEach((slot, at) => {
      const part = this.partOf(suit, at);
      if (part) slot.sedata(this.partFace(part));
      else console.warn('时装未配置');
    });
    this.BT_HH.active = this.isWhole(suit) && !suit.isCur;
    this.BT_TX.active = this.isWhole(suit) && suit.isCur;
    this.draw(suit);
  }

  wear(): void {
    if (this.curD) SkinN.I.CWearSuit(this.curD.id);
  }

  takeOff(): void {
    if (this.curD) SkinN.I.CDropSuit(this.curD.id);
  }

  protected onPick(suitId: number): void {
    if (suitId !== this.curD?.id) this.BtChange(suitId);
  }

  /** The figure and the sections under it. */
  protected abstract draw(suit: SkinSuitInfo): void;

  protected firstOf(list: SkinSuitInfo[]): SkinSuitInfo | undefined {
    return list.at(0);
  }

  protected isWhole({ unlock, hdUnlock }: SkinSuitInfo): boolean {
    return unlock === ALL_PARTS || hdUnlock;
  }

  protected qualityOf(suit: SkinSuitInfo): number {
    return this.partOf(suit, 0)?.q ?? 0;
  }

  protected faceOf(suit: SkinSuitInfo): SkinFace {
    const look = { icon: `i/m/role/taoZhu/pagMod/${suit.IconId}`, quality: this.qualityOf(suit) };
    return { id: suit.id, ...look, owned: suit.unlock > 0, name: '', note: '', field: 1, star: 0, badge: false };
  }

  protected partOf({ require }: SkinSuitInfo, at: number): SInfo | undefined {
    return SkinM.I.gSInfo(require[at], true);
  }

  protected partFace(part: SInfo): SkinFace {
    return { ...faceOf(part, false), note: part.act ? '' : part.src };
  }

  protected partTitle({ act }: SInfo): string {
    return act ? '套装部件' : '套装激活';
  }

  protected showBonuses({ unlock }: SkinSuitInfo, bonuses: readonly Bonus[]): void {
    this.JHTJ.active = bonuses.length > 0;
    for (const [at, card] of this.bonuses.entries()) card.show(bonuses[at], unlock);
  }

  /** The own role in the suit's parts, which stand in its record in that order. */
  protected showDressed(suit: SkinSuitInfo, order: readonly FigurePart[]): void {
    const ids = order.map((_, at) => Number(this.partOf(suit, at)?.aId) || 0);
    if (!ids[0] || String(ids) === this.curAnimID) return;
    this.curAnimID = String(ids);
    const parts = Object.fromEntries(order.map((name, at) => [name, ids[at]]));
    // Not in the show pose, which has no mount.
    const figure = AiaMgr.I.getRoleNodeByConfig({ ...CfgPse.I.getRoleSkinResID(), roleResIDJXSC: 0, ...parts });
    figure.plates.showHideTitle(false);
    this.AnimS.clearChildren();
    this.AnimS.addChild(Object.assign(figure, RIDING));
  }

  /** A hidden suit was in no list between the change of the bag and its first part, so it is chosen again. */
  private followPart(skinId: number): void {
    const isLost = this.node.activeInHierarchy && !this.curD?.require.includes(skinId);
    const suit = isLost ? Config.I._Cfg_SkinSuitId[skinId] : undefined;
    this.BtChange(suit?.Type === this.curNodeType ? suit.Id : this.curD?.id);
  }

  private showPart(at: number): void {
    const part = this.curD && this.partOf(this.curD, at);
    if (part) SkUpSt.Show(part, this.curNodeType, at, this.partTitle(part));
  }
}
