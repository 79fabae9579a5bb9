import type { Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Items2String } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { type Entry, SHSJTM } from '../SHSJTM';
import { SHSJTN } from '../SHSJTN';

/** The level rewards that an entry has gathered, and their claim. */
export class SHTJRwd extends CmpBse {
  static show(entry: Entry): void {
    UIMgr.I.showPrefab('p/m/shsjt/SHTJRwd', GmMgr.I.topUI, (node) => node.need('', SHTJRwd).setData(entry));
  }

  ContRT!: RichText;
  CurrLvRT!: RichText;
  LvTipRT!: RichText;
  rewards!: Node;
  GetBtn!: Node;
  NoDtTip!: Node;

  private cfg!: Entry;

  override onLoad(): void {
    this.addE(EId.On_S2CSHSJTDataOneGet, ({ Id }) => Id === this.cfg.Id && this.setData(this.cfg));
  }

  setData(entry: Entry): void {
    const record = SHSJTM.I.getTJDataById(entry.Id);
    const { Lev = 0, RewardLev = 0 } = record ?? {};
    const rewards = record ? SHSJTM.I.rewardsOf(record) : [];
    this.cfg = entry;
    this.ContRT.string = `<color=#ed2df2>【${entry.Name}】</c>图鉴每升${inGreen('1')}级均可获得升级奖励，奖励可累计`;
    this.CurrLvRT.string = `当前图鉴等级:${inGreen(Lev)}`;
    this.LvTipRT.string = `已累积${inGreen(Lev - RewardLev)}级升级奖励`;
    this.GetBtn.active = Lev > RewardLev;
    this.NoDtTip.active = Lev <= RewardLev;
    this.rewards.active = rewards.length > 0;
    if (rewards.length) ShowItems(this.rewards, Items2String(rewards));
  }

  claim(): void {
    SHSJTN.I.GetRwd(this.cfg.Id);
  }
}
