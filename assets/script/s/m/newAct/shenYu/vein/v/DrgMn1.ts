/*
 * Lets the player pick assistants for a normal monster, fight it, reset it and see its rewards.
 * `showMonster` derives the panel from the monster's conditions: how many slots there are, which
 * partners are locked and which come back from the last fight. A change of the slots recounts the
 * conditions. A challenge goes out through DragN, and the panel closes when the fight arrives; the
 * lock, the used partners and the recorded team live in DragM and outlast it.
 */
import type { Label, Node, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Items } from '#m/uts/itemTexts';
import { showNum } from '#m/uts/labels';
import { ConvertNum } from '#m/uts/numbers';
import { RcdTip } from '#s/com/v/RcdTip';
import { ensure } from '#s/m/bag/costs';
import { showBoss } from '#s/m/fuBen/v/showBoss';
import { PartnerKind } from '#s/m/sect/ids';
import type { PtrHead } from '#s/m/sect/offRwd/PtrHead';
import { SectORM } from '#s/m/sect/offRwd/SectORM';
import { PartnerBoard } from '#s/m/sect/offRwd/v/PartnerBoard';
import type { LMNormalMonster } from '#types/proto';
import { assistOf, type Condition, chooseAssists, conditionsOf, fits, isMet, kindsOf, meeting } from '../assists';
import { DragM, type RecordedPartner } from '../DragM';
import { DragN } from '../DragN';
import { MONSTER_NAMES, VeinSetting } from '../ids';
import { COLOR_MET, COLOR_UNMET, comeBack, limitOf, NO_REWARDS, settingOf, showRewards } from './monsterPanels';

const HEIGHT = { assisted: 1038, alone: 620 };
const MOST_PARTNERS = 3;
/**
 * The order counts twice: the first kind with a partner is shown at the start, and the toggles in
 * `kinds` must stand in the same order.
 */
const KINDS = [PartnerKind.pet, PartnerKind.fairy, PartnerKind.warGod, PartnerKind.fairyBoy];
const INCOMPLETE =
  '<color=#8d4a2c>当前阵容不满足额外奖励所需的助战单位助战条件，战斗胜利后无法获得额外协战奖励，是否进入战斗？</color>';

/**
 * Used and recorded partners are both compared by this id, so a change here has to fit what the
 * model holds.
 */
const idOf = ({ Id, IId }: PtrHead) => Id || IId;

/** A normal monster of the vein: who assists against it, and the fight. */
export class DrgMn1 extends PartnerBoard {
  static Show(monster: LMNormalMonster): void {
    const title = MONSTER_NAMES[Config.I.Cfg_SYLM_Monster[monster.Id]?.MonsterType ?? 0];
    const size = { width: 650, height: conditionsOf(monster).length ? HEIGHT.assisted : HEIGHT.alone };
    UIMgr.I.showWinFSmall1<DrgMn1>({ prefabName: 'p/m/newAct/shenYu/v/dragVn/DrgMn1', title, size }, monster);
  }

  NodeAni!: Node;
  LabelBattle!: Label;
  label_count!: Label;
  /** Of the conditions: their lines, the partners that meet each, and its words. */
  xiezhan_content: Node[] = [];
  counts: Label[] = [];
  texts: Label[] = [];
  noCondition!: Node;
  /** The slots and the partners to choose from. */
  board!: Node;
  kinds: Toggle[] = [];

  private monster!: LMNormalMonster;
  private conditions: Condition[] = [];
  /** Of the fight that was asked for: who assists, and whether it still brings a reward. */
  private RecordPartner: RecordedPartner[] = [];
  private isRewarded = true;

  override onShow([monster]: [LMNormalMonster]): void {
    // A lock left over from an earlier challenge would keep the fight button dead.
    DragM.I.lockBtnFight = false;
    E.I.onE(EId.On_Top_InSYShowNormall);
    this.addEach([EId.On_FIGHT_RECEIVE_PROTO], this.onFightStart);
    this.addEach([EId.On_SYLM_End, EId.On_SYMap_Exit], this.colse);
    this.addEach([EId.On_SYLM_ResetMonster], this.onReset);
    this.kind = KINDS.find((kind) => SectORM.I.getDataByType(kind).length) ?? PartnerKind.pet;
    this.begin(0);
    this.showMonster(monster);
  }

  override onDestroy(): void {
    E.I.onE(EId.On_Top_InSYShowSYCoin);
    // The model outlives the panel, so the slot limit and the lock have to be taken back here.
    DragM.I.clearPartnerCount();
    DragM.I.lockBtnFight = false;
  }

  private showMonster(monster: LMNormalMonster): void {
    const row = Config.I.Cfg_SYLM_Monster[monster.Id];
    this.monster = monster;
    this.conditions = conditionsOf(monster);
    // One slot for each partner asked for, at most 3: conditions for 2 and 2 give 3 slots, no
    // conditions give 0.
    const slots = Math.min(
      MOST_PARTNERS,
      this.conditions.reduce((sum, { PartnerNum }) => sum + PartnerNum, 0),
    );
    DragM.I.updatePartnerMaxCount(slots);
    this.board.active = slots > 0;
    this.noCondition.active = this.conditions.length === 0;
    showBoss(this.NodeAni, Config.I.Cfg_Monster_Data[row?.MonsterId ?? 0]?.AnimId);
    this.LabelBattle.string = ConvertNum(monster.Fighting);
    const left = Math.max(0, limitOf(VeinSetting.normalRewards) - DragM.I.getNormallKillNum());
    this.label_count.string = left;
    this.label_count.node.color = left > 0 ? COLOR_MET : COLOR_UNMET;
    this.showSlots(slots);
    // The team of the last fight returns, except for partners used since or no longer fitting a
    // condition.
    const recorded = DragM.I.getRecordPartners(monster.Id);
    const isRecorded = (head: PtrHead) =>
      recorded.some(({ type, Id }) => type === head.sysType && Id === idOf(head)) && this.mayServe(head);
    this.place(chooseAssists(this.conditions, slots, isRecorded));
  }

  private onReset(): void {
    const monster = DragM.I.getNormalById(this.monster.Id);
    // The event names no monster. If the model still holds the same object, this one was not reset
    // and nothing needs redrawing.
    if (!monster || monster === this.monster) return;
    // Title and height are fixed when the window opens, so gaining or losing the conditions takes
    // a new window; otherwise the panel is redrawn in place.
    if (conditionsOf(monster).length > 0 === this.conditions.length > 0) this.showMonster(monster);
    else {
      this.colse();
      DrgMn1.Show(monster);
    }
  }

  // The partners

  private readonly mayServe = (head: PtrHead) => !DragM.I.isUsedPartner(idOf(head));

  protected isLocked(head: PtrHead): boolean {
    return !this.mayServe(head) || !this.conditions.some((condition) => fits(condition, head));
  }

  protected override lockHint(head: PtrHead): string {
    // The hint explains just one of the two locks; for a partner already used it stays empty.
    return this.mayServe(head) ? '不满足协战条件' : '';
  }

  protected onSlotsChanged(): void {
    const { heads, conditions } = this;
    DragM.I.setPartnerCount(heads.length);
    for (const [at, line] of this.xiezhan_content.entries()) {
      const condition = conditions[at];
      // Lines beyond the last condition are hidden.
      line.active = condition !== undefined;
      if (!condition) continue;
      const { PartnerNum, Desc } = condition;
      // Capped at what is asked for: three fitting partners for a condition of two read as 2 of 2.
      showNum(this.counts[at], Math.min(PartnerNum, meeting(condition, heads).length), PartnerNum);
      this.texts[at].string = Desc;
      // The words copy the counter's colour, so the counter has to be written first.
      this.texts[at].node.color = this.counts[at].node.color;
    }
    this.findLimitPartnerType();
  }

  /** Turns to the partners whom the last condition asks for. */
  private findLimitPartnerType(): void {
    // Conditions that name no kind are passed over, counting from the last.
    const wanted = this.conditions.map(kindsOf).findLast(({ length }) => length > 0) ?? [];
    const hasFree = (kind: number) => SectORM.I.getDataByType(kind).some((head) => !this.isLocked(head));
    // A kind with a free partner goes first, otherwise the first one named. If none is named,
    // indexOf gives -1 and the toggles stay as they are.
    const kind = wanted.find(hasFree) ?? wanted[0];
    this.kinds[KINDS.indexOf(kind)]?.check();
  }

  autoChoose(): void {
    const team = chooseAssists(this.conditions, MOST_PARTNERS, this.mayServe);
    if (team.length) this.place(team);
    else MsgToast.Show('没有匹配到符合条件的伙伴');
  }

  clear(): void {
    this.place([]);
  }

  // The fight

  on_start_clicked(): void {
    const vein = DragM.I;
    if (vein.lockBtnFight) return;
    // Without conditions this is true, so the fight starts with no question.
    const isComplete = this.conditions.every((condition) => isMet(condition, this.heads));
    if (isComplete || vein.getChallengeIsCheck()) {
      this.fight(isComplete);
      return;
    }
    RcdTip.Offer(INCOMPLETE, (ticked) => {
      // The tick is kept in the model, so it spares the question in later panels too.
      vein.setChallengeIsCheck(ticked);
      // The panel may have closed while the question stood open.
      if (this.isValid) this.fight(false);
    });
  }

  private fight(isAssisted: boolean): void {
    // All or nothing: if one condition is unmet, no partner is sent or recorded, not even those
    // who fit.
    const assists = isAssisted ? this.conditions.map((condition) => assistOf(condition, this.heads)) : [];
    this.RecordPartner = isAssisted ? this.heads.map((head) => ({ type: head.sysType, Id: idOf(head) })) : [];
    // Judged before the fight, since the win itself raises the count: with a limit of 8, the
    // eighth win starts at 7 and is still rewarded.
    this.isRewarded = DragM.I.getNormallKillNum() < limitOf(VeinSetting.normalRewards);
    DragN.I.c_C2JSZLMChallenge(this.monster.Id, assists);
  }

  private onFightStart(): void {
    const isWeak = DragM.I.getGuwuCount() < limitOf(VeinSetting.fewEncouragements);
    const lost = isWeak ? '上仙不妨鼓舞提升后再战' : '';
    comeBack(this.monster.Id, { lost, won: this.isRewarded ? '' : NO_REWARDS });
    // Recorded when the fight has begun, so a refused challenge leaves the earlier team in place.
    DragM.I.setRecordPartners(this.monster.Id, this.RecordPartner);
    this.colse();
  }

  // Reset and rewards

  on_reset_clicked(): void {
    const { Id, ResetNum } = this.monster;
    const prices = String2Items(settingOf(VeinSetting.resetPrices)?.StringValue);
    // ResetNum counts the resets already made, so it points at the next price: with 50 and 100,
    // the first reset costs 50 and the second 100. Past the list there is no price, and no reset
    // either.
    const price = prices[ResetNum];
    if (!price) {
      MsgToast.Show('剩余重置次数不足');
      return;
    }
    const brown = '<color=#8d5d2c>';
    const green = '<color=#12A710>';
    const left = `${brown}可重置次数：</c>${green}${prices.length - ResetNum}</c>`;
    const cost = `${green}${price.num}${Config.I.GetCfgItemName(price.id)}</c>`;
    // The price is checked after the player agrees, and if it can't be paid nothing is sent.
    // ResetNum + 1 is the number of this reset, not how many are wanted.
    MsgBox.Ask(
      `${left}\n${brown}是否花费</c>${cost}${brown}重置怪物难度和协战条件</c>`,
      () => ensure(price, sayLacking) && DragN.I.c_C2SSZLMResetMonster(Id, ResetNum + 1),
      { yes: '重置' },
    );
  }

  on_reward_clicked(): void {
    const killReward = Config.I.Cfg_SYLM_Monster[this.monster.Id]?.KillRewardId ?? 0;
    // The first condition that has a reward speaks for the rest; 0 means there is none.
    const assistReward = this.conditions.find(({ RewardId }) => RewardId)?.RewardId ?? 0;
    const groups = [['击败奖励', killReward] as const, ['协战奖励', assistReward] as const];
    showRewards(groups, '满足协战条件且战斗胜利可获得协战奖励');
  }
}
