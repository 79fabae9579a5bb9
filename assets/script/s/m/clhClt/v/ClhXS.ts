import type { Label, Node, ProgressBar } from '#engine';
import { AiaPly } from '#m/act/AiaPly';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Items } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { SetGrey } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { ShowSourceItem } from '#s/com/item/sourceLinks';
import { TaskState } from '#s/m/task/TaskType';
import { ClhM, type OutfitEntry } from '../ClhM';
import { ClhN } from '../ClhN';
import type { CCTkIt } from './CCTkIt';

const REDRAWN_AFTER_MS = 1000;

/** What is collected for an outfit, and the outfit itself on a figure. */
export class ClhXS extends CmpBse {
  cells: CCTkIt[] = [];
  BtnGain!: Node;
  SpriteYLQ!: Node;
  SpriteTip!: Node;
  Bar!: ProgressBar;
  LabelBar!: Label;
  LayoutReward!: Node;
  NodeRole!: Node;

  private entries: OutfitEntry[] = [];
  private final: OutfitEntry | undefined;

  override onLoad(): void {
    this.follow();
    this.addE(EId.On_Task_Change, this.follow);
    this.addE(EId.ON_GL_PRIZ, () => this.after(REDRAWN_AFTER_MS, () => this.follow()));
  }

  claim(): void {
    if (this.final) ClhN.I.getPrize(this.final);
  }

  private follow(): void {
    this.entries = ClhM.I.getXZSJ();
    this.draw();
  }

  private draw(): void {
    const pieces = this.entries.slice(0, -1);
    const final = this.entries.at(-1);
    for (const [at, cell] of this.cells.entries()) {
      const entry = pieces[at];
      cell.node.active = Boolean(entry);
      if (!entry) continue;
      const count = Math.min(entry.min, entry.max);
      const isThere = count >= entry.max;
      ShowItems(cell.NodeProp, `${entry.icon}:1`, false);
      ShowSourceItem(Number(entry.icon), cell.LabelName);
      cell.LabelProgress.string = `(${count}/${entry.max})`;
      cell.LabelProgress.node.color = isThere ? '#46ff69' : '#ff4242';
      SetGrey(cell.NodeProp, !isThere);
    }
    if (final) this.showFinal(final);
  }

  private showFinal(final: OutfitEntry): void {
    const { state, min, max, prize } = final;
    this.BtnGain.active = state === TaskState.Done;
    this.SpriteTip.active = state === TaskState.Running;
    this.SpriteYLQ.active = !this.BtnGain.active && !this.SpriteTip.active;
    const count = Math.min(min, max);
    this.Bar.progress = max ? count / max : 0;
    this.LabelBar.string = `${count}/${max}`;
    ShowItems(this.LayoutReward, prize, false);
    if (!this.final) this.showFigure(prize);
    this.final = final;
  }

  private showFigure(prize: string): void {
    const [dress, weaponResID, wingResID] = String2Items(prize).map(({ id }) => {
      const skin = Config.I.Cfg_Skin_Data[Config.I.GetCfgItem(id)?.DetailId ?? 0];
      return Number(gtSkId(skin?.AnimId ?? 0));
    });
    if (!dress) return;
    const figure = new AiaPly(dress, ACTION_RES_TYPE.ROLE, ACTION_DIRECT.SHOW);
    figure.outfit.initAnimaData({ weaponResID, wingResID });
    this.NodeRole.addChild(figure);
  }
}
