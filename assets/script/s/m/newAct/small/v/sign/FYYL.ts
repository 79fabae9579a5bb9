import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Items } from '#m/uts/itemTexts';
import { showEntries } from '#s/com/item/itemLists';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { fillDaySlot } from '#s/m/newAct/pttq/v/daySlot';
import { FYYLM } from './FYYLM';
import { FYYLN } from './FYYLN';

/** The page of a sign-in activity: one reward for each day with a login. */
export class FYYL extends BaseActivity {
  /** For the first days. A later one is shown as its turn comes. */
  slots: Node[] = [];
  dayLb!: Label;
  rewards!: Node;
  claimBtn!: Node;
  taken!: Node;
  waitLb!: Label;
  private day = 0;

  override onLoad(): void {
    this.addE(EId.On_S2CGetSignActPlayerData, this.onRecord);
    this.addE(EId.On_UpdateReward, ({ ActId }) => this.onRecord(ActId));
    for (const [index, slot] of this.slots.entries()) UIMgr.I.clk(slot, () => this.select(index + 1), this);
  }

  override Show(actId: number): void {
    super.Show(actId);
    FYYLM.I.listenerActId(actId);
    FYYLN.I.sendGetSignActPlayerData(actId);
  }

  claim(): void {
    const reward = FYYLM.I.getRewardCfgByDay(this.day, this.actId);
    if (reward) FYYLN.I.sendGetReward(this.actId, reward.Id, reward.Type);
  }

  private onRecord(actId: number): void {
    if (actId === this.actId)
      this.select(Math.max(1, Math.min(FYYLM.I.getAutoSelId(actId), FYYLM.I.getActCfg(actId).length)));
  }

  private select(day: number): void {
    const record = FYYLM.I.getActData(this.actId);
    if (!record) return;
    this.day = day;
    for (const [index, reward] of FYYLM.I.getActCfg(this.actId).entries()) {
      const isClaimed = record.Reward.includes(reward.Id);
      const isDue = !isClaimed && index < record.PlayerScore;
      const isSelected = index + 1 === day;
      const itemId = String2Items(reward.Items)[0]?.id ?? 0;
      const slot = this.slots.at(index);
      if (slot) {
        slot.active = true;
        fillDaySlot(slot, { itemId, isSelected, isClaimed, isDimmed: isClaimed, isDue });
      }
      if (!isSelected) continue;
      showEntries(this.rewards, reward.Items, { needName: true });
      this.claimBtn.active = isDue;
      this.taken.active = isClaimed;
    }
    this.dayLb.string = `第${day}天`;
    this.waitLb.string = day > record.PlayerScore ? `再登录${day - record.PlayerScore}天可领取` : '';
  }
}
