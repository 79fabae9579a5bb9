import { escapeRichText, type Label, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { StringFormat } from '#m/uts/placeholders';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { ShowItems } from '#s/com/item/itemLists';
import { LobUI } from '#s/m/main/LobUI';
import { greetingFor } from '../greetingFor';
import { BackType } from '../ids';
import { PlayerBackN } from '../PlayerBackN';

const RETRY_MS = 1000;
const TURN_MS = 5000;
const SECONDS_TO_CLAIM = 20;

/** Greets whoever has come back, and hands over a gift, by itself if need be. */
export class HGJML extends CmpBse {
  declare static readonly I: HGJML | null;
  private static retry: TimerHandle | null = null;

  /** Waits for the lobby. One is shown at a time. */
  static checkOpen(actId: number): void {
    if (HGJML.retry) TaskQueue.I.clearTimeout(HGJML.retry);
    HGJML.retry = null;
    if (!LobUI.I) {
      HGJML.retry = TaskQueue.I.setTimeout(() => HGJML.checkOpen(actId), RETRY_MS);
      return;
    }
    if (HGJML.I) return;
    const fill = (node: Node) => node.need('', HGJML).init(actId);
    UIMgr.I.openPanel('p/m/newAct/playerBack/HGJML', GmMgr.I.topUI, { shown: fill, once: true });
  }

  view1!: Node;
  view2!: Node;
  descRich!: RichText;
  rwdBox!: Node;
  timeLab!: Label;

  maxT = SECONDS_TO_CLAIM;
  private actId = 0;

  override start(): void {
    this.after(TURN_MS, this.open);
  }

  init(actId: number): void {
    this.actId = actId;
    const { NewAreaBackDays, OldAreaBackDays, Nick } = RoleM.I.d;
    const isNewArea = Config.I.Cfg_Activity_Data[actId]?.BackType === BackType.newArea;
    const days = isNewArea ? NewAreaBackDays : OldAreaBackDays;
    const greeting = greetingFor(Config.I.Cfg_BackMeetGift, { actId, days, level: RoleM.I.getSLevel() });
    this.descRich.string = StringFormat(greeting?.Words ?? '欢迎归来！', escapeRichText(Nick), days);
    ShowItems(this.rwdBox, greeting?.Items ?? '');
  }

  open(): void {
    if (this.view2.active) return;
    this.view1.active = false;
    this.view2.active = true;
    this.every(1000, this.tick);
  }

  claim(): void {
    PlayerBackN.I.claimMeetGift(this.actId);
    this.colse();
  }

  private tick(): void {
    this.maxT--;
    if (this.maxT > 0) this.timeLab.string = `(${this.maxT})`;
    else this.claim();
  }
}
