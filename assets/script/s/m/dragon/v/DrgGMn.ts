import type { Label, Node, RichText, Toggle } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { showFlatName } from '#m/uts/rainbow';
import { NowS } from '#m/uts/serverClock';
import type { TimerHandle } from '#m/uts/TaskQueue';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { HeldItem } from '#s/m/bag/BagM';
import { DragonM } from '../DragonM';
import { soulFightValue } from '../dragonAttrs';
import { SLOTS, SoulBagTab, TipMode } from '../ids';
import { soulRow } from '../souls';
import type { DrgSlot } from './DrgSlot';
import { showDragon } from './figure';

const BUBBLE_MS = { shown: 10_000, again: 60_000, longestWait: 1_296_000 };
const RED = 5;

/** The soul's skill as its next level will have it. */
function promisedSkill(soul: HeldItem): string {
  const levels = rowsOf(Config.I.Cfg_SL_Soul_LevelUp_Data).length;
  return DragonM.I.gSkillDesc(soulRow(soul)?.SkillId ?? 0, Math.min(soul.itemData.Lev + 1, levels));
}

/** The soul page: five slots round the dragon, and the skill of the chosen one. */
export class DrgGMn extends CmpBse {
  ainNode!: Node;
  slots: DrgSlot[] = [];
  toggleList: Toggle[] = [];
  fvNode!: ZhanLiNode;
  ActBube!: Node;
  bagFull!: Node;
  numeral!: Label;
  LabelName!: Label;
  skillText!: RichText;
  tips!: Node;
  togSelIndex = 0;

  private bubbleTimer: TimerHandle | null = null;

  override start(): void {
    // A soul's percentages are worth as much as the role is strong.
    this.addEach([EId.On_SLStarUp, EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], this.refresh);
    this.addE(EId.On_DrgWshData, this.showDrgwshBubble);
    showDragon(this.ainNode);
    this.refresh();
    this.showDrgwshBubble();
  }

  onToggle(toggle: Toggle): void {
    this.togSelIndex = this.toggleList.indexOf(toggle);
    this.drawSkill();
  }

  onDetails(): void {
    const soul = DragonM.I.soulIn(this.togSelIndex + 1);
    if (soul) Views.DrgSkT.Show([soul.itemData.Id], TipMode.details);
  }

  onWish(): void {
    DragonM.I.showDrgWsh();
  }

  onExchange(): void {
    DragonM.I.exchangeLinkto();
  }

  onBag(): void {
    Views.DragOp.Show(SoulBagTab.bag);
  }

  private refresh(): void {
    const model = DragonM.I;
    for (const [at, isFlagged] of model.slotFlags().entries()) this.slots[at].draw(isFlagged);
    const known = model.gDrgMosDat().length;
    for (const [at, toggle] of this.toggleList.entries()) toggle.interactable = at < known;
    const inlaid = SLOTS.flatMap((pos) => model.soulIn(pos) ?? []);
    const numFP = inlaid.reduce((sum, soul) => sum + soulFightValue(soul), 0);
    this.fvNode.show(numFP);
    this.bagFull.active = model.isDrgbagFull();
    this.drawSkill();
  }

  private drawSkill(): void {
    const model = DragonM.I;
    const soul = model.soulIn(this.togSelIndex + 1);
    this.numeral.string = `技\n能\n${'壹贰叁肆伍'[this.togSelIndex]}`;
    this.tips.active = !!soul;
    showFlatName(soul?.cfg_Item.Name ?? '未镶嵌', this.LabelName, soul?.cfg_Item.Quality ?? RED);
    this.skillText.string = soul ? promisedSkill(soul) : '无';
  }

  private showDrgwshBubble(): void {
    const wait = DragonM.I.getDragonHotStartTime() - NowS();
    this.cancel(this.bubbleTimer);
    this.ActBube.active = DragonM.I.isHotTime;
    if (this.ActBube.active) {
      this.bubbleTimer = this.after(BUBBLE_MS.shown, () => {
        this.ActBube.active = false;
        this.bubbleTimer = this.after(BUBBLE_MS.again - BUBBLE_MS.shown, this.showDrgwshBubble);
      });
    } else if (wait > 0 && wait < BUBBLE_MS.longestWait) this.bubbleTimer = this.after(wait, this.showDrgwshBubble);
  }
}
