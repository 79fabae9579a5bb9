/*
 * Draws the current stage from the model and redraws it when the stage, the role's attributes or
 * the ranking change. showStage keeps the stage in _stage and fills what depends on it, then hands
 * over to showRole, which also runs alone when just the attributes change. From there stCont
 * decides whether the fight button or the list of conditions is seen, and resetRedState sets the
 * wheel's button and mark.
 */
import { Color, instantiate, type Label, Node, type Prefab, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { BosRwd, DropMark } from '#s/com/v/BosRwd';
import { BagM } from '#s/m/bag/BagM';
import { GuideM } from '#s/m/guide/GuideM';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import type { Condition } from '../conditions';
import { GKM, INCOME, type StageInfo } from '../GKM';
import { GKN } from '../GKN';
import { StageFn } from '../ids';
import { type BossRow, showBoss } from './BossRow';
import { GKRun } from './GKRun';
import type { PasRnk } from './PasRnk';
import { showScenery } from './scenery';

/**
 * Drops shown with their amount; the others appear as a chance, without a number.
 */
const COUNTED_DROPS: readonly number[] = [INCOME.ingot, INCOME.silver, INCOME.experience];
const MET = '#12A710';
const UNMET = '#FF3600';

/** The stage panel: the next boss, its drops, the idle income, the ranking and the button that starts the fight. */
export class GuanKa extends CmpBse {
  content!: Node;
  scenery!: Sprite;
  mapName!: Label;
  stageName!: Label;
  boss!: Node;
  bossPower!: Label;
  ownPower!: Label;
  opens!: Label;
  BossLevNode!: BossRow;
  propNd!: Node;
  dropCell!: Prefab;
  goldLb!: Label;
  expLb!: Label;
  gdUpLb!: Label;
  epUpLb!: Label;
  ranks: PasRnk[] = [];
  condNd!: Node;
  condDs: Label[] = [];
  condPr: Label[] = [];
  btnGo!: Node;
  /** The wheel's button, with the child "ani". */
  GKRun!: Node;
  redDot!: Node;

  _stage: StageInfo | undefined;

  // Before the first frame, so that the page is never seen empty.
  override onLoad(): void {
    this.showStage();
    // Without a stage nothing is listened to or asked for, and the content stays hidden.
    if (!this._stage) return;
    this.loop('e/guanKa/ui_8036', 'AnimNode', this.btnGo);
    this.addE(EId.On_Role_CurrStage_Change, this.changeStage);
    this.addE(EId.On_RoleAttr_Change, this.showRole);
    this.addE(EId.On_GK_Rank, this.showRanks);
    this.showRanks();
    GKN.I.getBossRank();
  }

  override start(): void {
    const guide = GuideM.I;
    if (!this._stage || guide.funcId !== StageFn.guide || guide.getTaskS()) return;
    E.I.onE(EId.On_XSYD, [{ Node: this.btnGo, tips: '点击挑战首领', NCom: true }]);
  }

  fight(): void {
    // A full bag ends the attempt here, before the helper is asked to stop.
    if (BagM.I.getBagIsFull()) {
      BagM.I.BagSkip();
      return;
    }
    SetM.I.stopAutoHelper((answer) => {
      // The fight starts on any answer but a refusal.
      if (answer === HostingAnswer.Declined) return;
      GKN.I.fightNow();
    });
  }

  openWheel(): void {
    GKRun.Show();
  }

  private changeStage(): void {
    this.showStage();
    // Asks for the ranking anew; the rows keep the old entries until its event calls showRanks.
    if (this._stage) GKN.I.getBossRank();
  }

  private showStage(): void {
    const stage = GKM.I.getCurrStage();
    this._stage = stage;
    this.content.active = Boolean(stage);
    if (!stage) return;
    const bosses = GKM.I.getCurBossList(stage);
    showScenery(this.scenery, stage.MapId);
    this.mapName.string = stage.SN;
    this.stageName.string = `第${stage.SS}关`;
    this.bossPower.string = ConvertNum(stage.FV);
    this.opens.string = stage.Func.length && !stage.MapTG ? `通关开启：${stage.Func[0].Name}` : '';
    showBoss(this.boss, bosses.find(({ levelNum }) => levelNum === stage.SS)?.aid ?? 0);
    // With MapTG set all stages are done, so the row gets a level one past the last: 61 for an SS
    // of 60.
    this.BossLevNode.setBossLev(bosses, stage.MapTG ? stage.SS + 1 : stage.SS);
    this.refAwd(stage);
    this.showRole();
  }

  /** All that follows the role's attributes. */
  private showRole(): void {
    const stage = this._stage;
    // The attributes can change while there is no current stage.
    if (!stage) return;
    const power = RoleM.I.d.FightValue;
    this.ownPower.string = ConvertNum(power);
    this.ownPower.node.color = Color.from(power >= stage.FV ? '#7dff8a' : '#ff8a70');
    this.stCont(stage);
    this.resetRedState();
  }

  private refAwd({ SP, CDG, CDE, NDG, NDE }: StageInfo): void {
    this.propNd.clearChildren();
    for (const { DropItemId: id, DropNum: num } of SP) {
      const isCounted = COUNTED_DROPS.includes(id);
      // A counted drop of zero is left out, while other drops are shown whatever their number.
      if (isCounted && num <= 0) continue;
      const cell = instantiate(this.dropCell);
      this.propNd.addChild(cell);
      cell
        .getComponent(BosRwd)
        ?.setD(isCounted ? { id, num, type: DropMark.none } : { id, num: 0, type: DropMark.chance });
    }
    // Left blank unless the income grows, so that no +0 is shown.
    const rise = (amount: number) => (amount > 0 ? `(+${ConvertNum(amount)}/分)` : '');
    this.goldLb.string = `${ConvertNum(CDG)}/分`;
    this.expLb.string = `${ConvertNum(CDE)}/分`;
    this.gdUpLb.string = rise(NDG);
    this.epUpLb.string = rise(NDE);
  }

  private stCont({ MapTG, Last }: StageInfo): void {
    // One line is enough to hide the button. At level 7 with level 8 required there is one unmet
    // line; at level 8 the list is empty and the button comes back.
    const lines: Condition[] = MapTG ? [{ P1: '所有关卡已通关', P2: '', P3: true }] : (GKM.I.getLimitCan(Last) ?? []);
    this.btnGo.active = lines.length === 0;
    this.condNd.active = lines.length > 0;
    this.condDs.forEach((description, index) => {
      // Labels beyond the last line get empty texts, and their parent is hidden with them.
      const { P1 = '', P2 = '', P3 = false } = lines[index] ?? {};
      const progress = this.condPr[index];
      description.string = P1;
      progress.string = P2;
      description.node.color = progress.node.color = Color.from(P3 ? MET : UNMET);
      if (description.node.parent) description.node.parent.active = P1 !== '';
    });
  }

  private resetRedState(): void {
    const holder = this.GKRun.need('ani');
    const canSpin = GKM.I.getStageDrawData().times >= 1;
    this.GKRun.active = GKM.I.getStageDrawGroup() > 0;
    this.redDot.active = canSpin;
    if (!canSpin) holder.clearChildren();
    else if (!holder.getChildByName('turntab')) this.loop('e/guanKa/ui_8067', 'turntab', holder);
  }

  private showRanks(): void {
    const entries = GKM.I.rankData?.SimpleDataRank ?? [];
    for (const [index, row] of this.ranks.entries()) {
      row.stData(
        entries.find(({ R }) => R === index + 1),
        index + 1,
      );
    }
  }

  /** The named holder stands at once, so that it can be found and removed while its sheet loads. */
  private loop(sheet: string, name: string, parent: Node): void {
    const holder = new Node(name);
    parent.addChild(holder);
    AiaCfg.I.showEffect(sheet, holder, 'loop');
  }
}
