import { Label, type Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { String2Items } from '#m/uts/itemTexts';
import { labGray } from '#m/uts/labels';
import { ConvertNum } from '#m/uts/numbers';
import { setState } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import { setItemIcon } from '#s/com/item/itemIcon';
import { showEntries } from '#s/com/item/itemLists';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { showPrizeInfo } from '#s/m/newAct/welfre/v/prizes';
import { RedDot } from '#s/m/redDot/RedDot';
import { GiftState, GiftType, type PTTQItData } from '../kinds';
import { PTTQFix } from './PTTQFix';
import { PTTQM } from './PTTQM';
import { PTTQN } from './PTTQN';

/** Base of the two layouts of the daily-gift celebration. */
export abstract class CelebrationPage extends BaseActivity {
  rewards!: Node;
  BtnGet!: Node;
  BtnGetLabel!: Label;
  BtnAim!: Node;
  repairBtn!: Node;
  signed!: Label;
  totals!: List;
  protected m_Day = 0;
  protected m_SelDay = 0;

  private get cumulative() {
    return PTTQM.I.getConfigsByType(this.actId, GiftType.cumulative) ?? [];
  }

  protected abstract readonly namesRewards: boolean;
  protected abstract showItems(days: PTTQItData[]): void;
  protected abstract showGift(gift: Row<'Cfg_PuTianTongQing'>): void;

  override onLoad(): void {
    this.initUI();
  }

  override Show(actId: number): void {
    super.Show(actId);
    PTTQM.I.listenerActId(actId);
    PTTQN.I.c_GetActInfo(actId);
  }

  initUI(): void {
    this.addE(EId.On_Act_PTTQ_InfoUP, this.onRecord);
    this.addE(EId.On_Act_PTTQ_GetGift, () => PTTQN.I.c_GetActInfo(this.actId));
    UIUtils.shwBtnEff(this.BtnAim, true);
  }

  claim(): void {
    const state = PTTQM.I.getRecDayState(this.actId, this.m_SelDay);
    if (!this.m_SelDay) return;
    if (this.m_SelDay < this.m_Day) MsgToast.Show('很遗憾，奖励已经错过');
    else if (this.m_SelDay > this.m_Day || state === GiftState.notDue) MsgToast.Show('未达到领取条件');
    else if (state === GiftState.claimed) MsgToast.Show('奖励已领取');
    else PTTQN.I.c_GetGift(this.actId, GiftType.daily, this.m_SelDay);
  }

  repair(): void {
    const missed = PTTQM.I.getItemDataList(this.actId, 1).find(({ day }) => day === this.m_SelDay);
    if (missed) PTTQFix.Show(missed);
  }

  updataUI(): void {
    const days = PTTQM.I.getItemDataList(this.actId);
    const gift = PTTQM.I.getConfigsByType(this.actId, GiftType.daily)?.[
      days.findIndex(({ day }) => day === this.m_SelDay)
    ];
    this.showItems(days);
    if (gift) {
      showEntries(this.rewards, gift.Items, { needName: this.namesRewards });
      this.showGift(gift);
    }
    this.upBtnState();
    this.repairBtn.active &&= Boolean(gift?.RepairItem);
  }

  upBtnState(): void {
    const state = PTTQM.I.getRecDayState(this.actId, this.m_SelDay);
    const isPast = this.m_SelDay < this.m_Day;
    let idle = '';
    if (state === GiftState.notDue && this.m_SelDay > this.m_Day) idle = '未达成';
    else if (state === GiftState.claimed) idle = '已领取';
    else if (isPast) idle = '未领取';
    this.BtnGetLabel.string = idle || '领取';
    setState(this.BtnGet.getComponent(Sprite), Boolean(idle));
    labGray(this.BtnGetLabel.node, Boolean(idle));
    RedDot.add1(this.BtnGet, { x: 75, y: 23 }, !idle);
    this.BtnAim.active = !idle;
    this.repairBtn.active = isPast && state !== GiftState.claimed;
  }

  showIcons(): void {
    this.signed.string = `${PTTQM.I.getSignInCount(this.actId)}天`;
    this.totals.numItems = this.cumulative.length;
  }

  renderTotal(node: Node, index: number): void {
    const { Day, Items } = this.cumulative[index];
    const [{ id, num } = { id: 0, num: 0 }] = String2Items(Items);
    const state = PTTQM.I.getRecCumDayState(this.actId, Day);
    node.name = `total${index + 1}`;
    setItemIcon(node.need('SpriteProp', Sprite), id);
    node.need('Label', Label).string = `${Day}天`;
    node.need('count', Label).string = ConvertNum(num);
    node.need('SpriteGet').active = state === GiftState.claimed;
    RedDot.add1(node, { x: 32, y: 44 }, state === GiftState.due);
    setTap(node, () => this.pressIcon(index));
  }

  protected select(day: number): void {
    this.m_SelDay = day;
    this.updataUI();
  }

  private pressIcon(index: number): void {
    const reward = this.cumulative[index];
    if (PTTQM.I.getRecCumDayState(this.actId, reward.Day) === GiftState.due)
      PTTQN.I.c_GetGift(this.actId, GiftType.cumulative, reward.Day);
    else showPrizeInfo(reward.Items);
  }

  /** The choice stays, until a new day begins. */
  private onRecord(actId: number): void {
    const record = PTTQM.I.getActData(actId);
    if (!record || actId !== this.actId) return;
    const day = record.Day === this.m_Day ? this.m_SelDay : Math.min(record.Day, record.RecDays.length);
    this.m_Day = record.Day;
    this.select(day);
    this.showIcons();
  }
}
