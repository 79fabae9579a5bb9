import { instantiate, isValid, type Label, Node, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { Now, NowS } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { DAY } from '#m/uts/timeUnits';
import { DragonM } from '#s/m/dragon/DragonM';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { type Activity, Msg, ProtoId, type S2CGetBackBasePlayerData } from '#types/proto';
import { ActKinds } from '../ActKinds';
import { ActM } from '../ActM';
import { EntranceByType, EntranceShow, EntranceShowById, offerDragon } from '../EntranceByType';
import { CONTAINER_KIND, DRAGON_COUNTDOWN, ENTRANCE_KIND, Enum_ActivityType } from '../kinds';
import { ActBube } from './ActBube';
import { bindBadge, GIFT_BADGES, isClaimedOut, isWithheld } from './entranceRules';

const FRAMES_APART = { days: 300, seconds: 10 };
const RING = '_eff';
const BUBBLE = 'ActBube';
/** A hot period further off is not waited for. */
const LONGEST_WAIT_MS = 1_296_000;

/** The entrance of one activity: icon, name, countdown, badge, tag and ring. */
export class ActBtn extends CmpBse {
  static readonly ActBtnMap = new Map<number, Node>();
  static readonly EntranceShow = EntranceShow;
  static readonly EntranceShowById = EntranceShowById;
  static readonly EntranceByType = EntranceByType;

  static getActBtn(actId: number): Node | undefined {
    const node = ActBtn.ActBtnMap.get(actId);
    return isValid(node) ? node : undefined;
  }

  icon!: Sprite;
  caption!: Label;
  txtEndTime!: Label;
  nodeEndTimeBg!: Node;
  msEndTime!: Label;
  effect!: Node;
  tag!: Node;
  tip!: Label;

  data: Activity = new Msg.Activity();
  areaId = 0;
  showEndTime = false;
  showMsTime = false;
  updateIndex = 0;

  private endTime = 0;
  private bubbleTimer: TimerHandle | null = null;
  private dragonBubble: ActBube | null = null;

  /** An area is laid out again with every news of an activity. */
  private get isSeen(): boolean {
    return ActM.I().tapped.has(this.data.ActId);
  }

  private get isRingOver(): boolean {
    return this.isSeen && Boolean(Config.I.Cfg_Activity_Data[this.data.ActId]?.OnceCircle);
  }

  setData(record: Activity, areaId: number, showEndTime = false, showMsTime = false): void {
    if (isWithheld(record) || isClaimedOut(record)) {
      this.node.destroy();
      return;
    }
    const { ActId, Type } = record;
    if (ActId === ENTRANCE_KIND.liveTasks) Game.I.getLiveTask();
    if (ActId === DRAGON_COUNTDOWN) offerDragon();
    record.EndTime = ActKinds.I.of(ActId, Type).endTime?.(record) ?? record.EndTime;
    this.data = record;
    this.areaId = areaId;
    this.showMsTime = showMsTime;
    this.countDownTo(showEndTime ? record.EndTime : 0);
    this.caption.string = record.Name;
    this.changeIcon();
    this.showCircle(!this.isRingOver);
    this.showTag(record.ShowTagType);
    // Here and not in `start`, so that a folded or hidden entrance still lights its area.
    this.addRed();
  }

  override start(): void {
    const { ActId, Type, BackActType } = this.data;
    ActBtn.ActBtnMap.set(ActId, this.node);
    this.addE(EId.On_ActivityIconChange, this.changeIcon);
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.tskUpt);
    if (GIFT_BADGES[Type]) this.addE(EId.On_ActGift_Change, this.addRed);
    if (Type === Enum_ActivityType.Sy) this.showSYBubble();
    if (Type === Enum_ActivityType.DrgWsh) {
      this.addEach([EId.On_aniUp, EId.On_DrgWshData], this.showDrgwshBubble);
      this.showDrgwshBubble();
    }
    if (Type === CONTAINER_KIND && BackActType) {
      E.I.hear(ProtoId.S2CGetBackBasePlayerData_ID, (reply) => this.backActTime(reply), this);
      NetMgr.I.sendMessage(ProtoId.C2SGetBackBasePlayerData_ID, { ActId });
    }
    for (const record of [this.data, ...ActM.I().moreChild(ActId)]) {
      ActKinds.I.of(record.ActId, record.Type).entranceShown?.(this, record);
    }
  }

  override onDestroy(): void {
    if (ActBtn.ActBtnMap.get(this.data.ActId) === this.node) ActBtn.ActBtnMap.delete(this.data.ActId);
    if (isValid(this.dragonBubble)) this.dragonBubble.node.destroy();
  }

  open(): void {
    EntranceShow(this.data);
    this.rAddRd();
    if (this.isRingOver) this.showCircle(false);
  }

  changeIcon(): void {
    const icon = ActM.I().getIconByPosAct(this.areaId, this.data.ActId) || this.data.Icon[0]?.Icon || 0;
    setSprite(this.icon, `i/m/actIcn/${icon}`);
  }

  showCircle(show: boolean): void {
    const { ActId } = this.data;
    this.effect.getChildByName(RING)?.destroy();
    const ring = Config.I.Cfg_Activity_Data[ActId]?.PosCircle || Config.I.Cfg_ActMore_Data[ActId]?.PosCircle;
    if (!show || !ring) return;
    const holder = new Node(RING);
    this.effect.addChild(holder);
    AiaCfg.I.showEffect(`e/newAct/ui_${ring}`, holder, 'loop');
  }

  showTag(type: number): void {
    this.tag.active = type > 0;
  }

  /** A short note across the icon; an empty text takes it away. */
  showTip(text: string): void {
    this.tip.string = text;
  }

  tskUpt(): void {
    if (isClaimedOut(this.data)) this.node.destroy();
  }

  addRed(): void {
    bindBadge(this.node, this.data, this.areaId, this.isSeen);
  }

  rAddRd(): void {
    ActM.I().tapped.add(this.data.ActId);
    this.addRed();
    E.I.onE(EId.On_RedDot_State_Change);
  }

  /** Reminds of the divine domain again and again. */
  showSYBubble(): void {
    const { ActBubbleDelay, ActBubDuration, ActBubbleTipsLab } = Config.I.Cfg_ActCfg;
    if (ShenYM.I.season.isPreparing || !ActBubbleTipsLab) return;
    this.cancel(this.bubbleTimer);
    this.bubbleTimer = this.after(ActBubbleDelay * 1000 || 60_000, this.showSYBubble);
    // Neighbours would say the same, over each other.
    const entrances = this.node.parent?.getComponentsInChildren(ActBtn) ?? [];
    if (entrances.find(({ data, node }) => node.active && data.Type === Enum_ActivityType.Sy) !== this) return;
    this.withBubble(this.node, (bubble) => bubble.showText(ActBubbleTipsLab, ActBubDuration * 1000 || 5000));
  }

  /** Reminds of the dragon wish during its hot period. */
  showDrgwshBubble(): void {
    const wish = DragonM.I;
    const layer = this.node.parent?.parent;
    if (!wish.isCanOpenDrgGMn(false) || !layer) return;
    const wait = wish.getDragonHotStartTime() - NowS();
    this.cancel(this.bubbleTimer);
    if (wait <= 0 && NowS() < wish.getDragonHotEndTime()) {
      this.withBubble(layer, (bubble) => {
        this.dragonBubble = bubble;
        bubble.showDrgWsh(this.node, () => this.isValid && this.showDrgwshBubble());
      });
      return;
    }
    this.dragonBubble?.hideDrgWsh();
    if (wait > 0 && wait <= LONGEST_WAIT_MS) this.bubbleTimer = this.after(wait, this.showDrgwshBubble);
  }

  override update(): void {
    if (!this.showEndTime) return;
    const left = this.endTime - Now();
    const frame = this.updateIndex++;
    if (left <= 0) {
      this.countDownTo(0);
      if (this.data.ActId === DRAGON_COUNTDOWN) offerDragon(true);
    } else if (left > DAY) {
      if (frame % FRAMES_APART.days === 0) this.txtEndTime.string = toDateFormat(this.endTime, 'd天H时');
    } else {
      if (frame % FRAMES_APART.seconds === 0) this.txtEndTime.string = toDateFormat(this.endTime, 'H:i:s');
      if (!this.showMsTime) return;
      const hundredths = Math.floor(((this.endTime * 1000 - NowS()) % 1000) / 10);
      this.msEndTime.string = `:${String(hundredths).padStart(2, '0')}`;
      this.msEndTime.node.x = this.txtEndTime.node.width / 2;
    }
  }

  private countDownTo(end: number): void {
    this.endTime = end;
    this.showEndTime = end > Now();
    this.updateIndex = 0;
    this.nodeEndTimeBg.active = this.showEndTime;
    this.txtEndTime.string = this.msEndTime.string = '';
  }

  private backActTime({ Tag, ActId, EndTime }: S2CGetBackBasePlayerData): void {
    if (!Tag && ActId === this.data.ActId) this.countDownTo(EndTime);
  }

  private withBubble(parent: Node, use: (bubble: ActBube) => void): void {
    ResMgr.I.getPrefab(
      'p/m/newAct/com/ActBube',
      (prefab) => {
        if (!parent.getChildByName(BUBBLE)) parent.addChild(instantiate(prefab), 99, BUBBLE);
        use(parent.need(BUBBLE, ActBube));
      },
      this,
    );
  }
}
