import type { Label, Node, ProgressBar, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { AttrModel } from '#s/com/attr/AttrModel';
import { ShowSourceItemMultiByFromID } from '#s/com/item/sourceLinks';
import type { CostRow } from '#s/com/v/CostRow';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import type { PieceTrack } from '../../../v/track/PieceTrack';
import { canLevel, isDressed } from '../../chances';
import { GhostM } from '../../GhostM';
import { GhostN } from '../../GhostN';
import { levelRow, suitRow } from '../../rows';
import type { GhtTop } from '../GhtTop';

const FIRST_SUIT = 2;
const ON_PAPER = 0;

const linesOf = (setId = 0, isReached = true) => GhostM.I.subWHFightValueStr(AttrModel.GetAttribute(setId), isReached);

/** A companion's levels; until it wears all ten pieces, how far it has come with them. */
export class GhtLv extends WinBig {
  static Show(selectedIndex = 0): void {
    UIMgr.I.showWindowFrameBig<GhtLv>({ prefabName: 'p/m/role/GhtLv', selectedIndex, showSui: true });
  }

  equipsNode!: GhtTop;
  nodeColl!: Node;
  labelProgress!: Label;
  track!: PieceTrack;
  suitText!: RichText;
  LabelFind!: Node;
  nodeLV!: Node;
  LabelLv!: Label;
  Rich1!: RichText;
  Rich2!: RichText;
  Bar!: ProgressBar;
  LabelBar!: Label;
  needItem!: CostRow;
  nodeUp!: Node;
  nodeOneKeyUp!: Node;

  private get zvID(): number {
    return GhostM.I.currIdx + 1;
  }

  override init(): void {
    const sources = Config.I.Cfg_ZVConfig.ZVLevelUpItemSource;
    const close = (opened: boolean) => opened !== false && this.colse();
    ShowSourceItemMultiByFromID(sources, this.LabelFind, close, ON_PAPER);
    this.equipsNode.open(canLevel, () => this.onRoleClick());
  }

  onRoleClick(): void {
    this.nodeLV.active = isDressed(this.zvID);
    this.nodeColl.active = !this.nodeLV.active;
    if (this.nodeLV.active) this.lvUp();
    else this.collect(GhostM.I.gZVEquipsByIdx(this.zvID - 1));
  }

  onUp(): void {
    this.sendLvUp(false);
  }

  onOneKey(): void {
    this.sendLvUp(true);
  }

  private collect(worn: number): void {
    this.labelProgress.string = `收集奖励(${worn}件)`;
    this.track.show(worn);
    this.suitText.string = linesOf(suitRow(this.zvID, Math.max(worn, FIRST_SUIT))?.Attr, worn >= FIRST_SUIT);
  }

  private lvUp(): void {
    const { Level, Exp } = GhostM.I.currZVNData().Zorvan;
    const now = levelRow(this.zvID, Level);
    const next = levelRow(this.zvID, Level + 1);
    this.LabelLv.string = `Lv.${Level}`;
    this.Rich1.string = now ? linesOf(now.AttrId) : '';
    this.Rich2.string = next ? linesOf(next.AttrId) : '已满\n已满';
    this.Bar.progress = next ? Exp / next.Exp : 1;
    this.LabelBar.string = next ? `${Exp}/${next.Exp}` : '100/100';
    this.needItem.setData((next ?? now)?.ItemId ?? 0, next?.ItemNum ?? 0);
    for (const button of [this.nodeUp, this.nodeOneKeyUp]) {
      button.active = Boolean(next);
      RedDot.add1(button, null, canLevel(this.zvID));
    }
  }

  private sendLvUp(toNextLevel: boolean): void {
    if (ensure(this.needItem.amount, showSources)) GhostN.I.feed(this.zvID, toNextLevel);
  }
}
