import { isValid } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { ownStorage } from '#m/mgr/ownStorage';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { FunPos } from '#s/m/funOpn/FunPos';
import type { GA } from './events';

type Guide = Row<'Cfg_Guide_Data'>;

/** A guide that the player does not follow ends after this long. */
const PATIENCE_SECONDS = 40;

/** The functions whose guides have not come to their deed: a reload or a lost line must not end them. */
const UNFINISHED = 'guides';

/** The newcomer's guide: which one runs, and what it points at next. It takes no touches; `GuideUI` draws it. */
export class GuideM extends ModBse {
  static get I(): GuideM {
    return single(GuideM);
  }

  isHidden = false;
  /** Flips whenever the player folds or unfolds an activity area. */
  actCb_K = false;

  private running: Guide | null = null;
  /** Null until the role's data is in: what is due at the login was taught before, unless it was cut short. */
  private ahead: Guide[] | null = null;
  private readonly due: Guide[] = [];
  /** Due at the login. */
  private taught: Guide[] = [];
  private anchors: GA[] = [];
  private isDeedDone = false;
  /** Only the way back is left to point at. */
  private isTaught = false;
  private idleSeconds = 0;

  get Doing(): boolean {
    return this.running !== null;
  }

  get funcId(): number {
    return this.running?.FuncId ?? 0;
  }

  /** What to point at now. A control that has gone is passed over. */
  get anchor(): GA | undefined {
    return this.anchors.find(({ Node }) => isValid(Node));
  }

  override init(): void {
    this.addE(EId.On_RoleAttr_Change, this.findDue);
    this.addE(EId.On_WelComeClose, this.teachNewcomer);
    this.addE(EId.On_LobUI_Start, this.resume);
    this.addE(EId.On_Game_Stop, this.stop);
    this.addE(EId.On_XSYD, (anchors, then = []) => this.secondOpen([...anchors, ...then]));
    this.addE(EId.On_Guide_Change, () => this.pointAt([]));
    this.addE(EId.On_Guide_Hide, () => (this.isHidden = true));
    this.addE(EId.On_Guide_Show, () => (this.isHidden = false));
  }

  /** The deed that the running guide teaches is done. */
  getTaskS(): boolean {
    return this.isDeedDone;
  }

  getZT(): Guide | null {
    return this.running;
  }

  /** Goes on with these anchors. A view that has none for this guide changes nothing. */
  secondOpen(anchors: readonly GA[]): void {
    if (!this.running || !anchors.some(({ Node }) => Node)) return;
    if (anchors.some(({ NCom }) => !NCom)) this.isTaught = this.isDeedDone;
    this.note();
    this.pointAt(anchors);
  }

  /** Ends the running guide, if it is that of one of these functions. */
  GuideDestroy(functionIds: readonly number[]): void {
    if (this.running && functionIds.includes(this.funcId)) this.end();
  }

  /** Runs the guide at once, in place of any other. */
  begin(guide: Guide): void {
    this.running = guide;
    this.isDeedDone = this.isTaught = false;
    this.note();
    const entrance = {
      // At a login the lobby's entrances come after this.
      get Node() {
        return FunPos.getNode(guide.Pos);
      },
      tips: guide.Tips,
    };
    this.pointAt([entrance]);
    Views.GuideUI.Show();
  }

  /** The view's clock. It stands during fights. */
  wait(seconds: number): void {
    this.idleSeconds += RoleM.I.isFighting || this.isHidden ? 0 : seconds;
    if (this.running && this.idleSeconds > PATIENCE_SECONDS) this.end();
  }

  /** The player has tapped the anchor. Its view may have handed in the next ones already. */
  passed(anchor: GA): void {
    if (!this.anchors.includes(anchor)) return;
    const next = this.anchors.slice(this.anchors.indexOf(anchor) + 1);
    this.isDeedDone ||= Boolean(anchor.ren);
    this.isTaught ||= this.isDeedDone || (next.length > 0 && next.every(({ NCom }) => NCom));
    this.note();
    if (anchor.NCom) this.end();
    else this.pointAt(next);
  }

  private pointAt(anchors: readonly GA[]): void {
    this.anchors = [...anchors];
    this.idleSeconds = 0;
  }

  private findDue(): void {
    const isDue = ({ FuncId, Level }: Guide) =>
      RoleM.I.getSLevel() >= Level && (!Config.I.Cfg_Client_Func_Data[FuncId] || OpenLmtM.isOpen(FuncId));
    if (this.ahead) this.due.push(...this.ahead.filter(isDue));
    else this.taught = Config.I.Cfg_Guide_Data.filter(isDue);
    this.ahead = (this.ahead ?? Config.I.Cfg_Guide_Data).filter((guide) => !isDue(guide));
    if (this.due.length > 0) this.note();
    this.beginNext();
  }

  /** Who has just been welcomed has been taught nothing. */
  private teachNewcomer(): void {
    this.due.push(...this.taught.splice(0));
    this.beginNext();
  }

  /** Begins anew what an earlier page of this role cut short. */
  private resume(): void {
    const unfinished = ownStorage.getJson<unknown>(UNFINISHED);
    if (!Array.isArray(unfinished)) return;
    const isUnfinished = ({ FuncId }: Guide) => unfinished.includes(FuncId);
    this.due.push(...this.taught.filter(isUnfinished));
    this.taught = this.taught.filter((guide) => !isUnfinished(guide));
    this.beginNext();
  }

  /** The views that close now with the whole game end no guide. */
  private stop(): void {
    this.running = null;
    this.due.length = 0;
  }

  private note(): void {
    const current = this.running && !this.isTaught ? [this.running] : [];
    ownStorage.setJson(
      UNFINISHED,
      [...current, ...this.due].map(({ FuncId }) => FuncId),
    );
  }

  private beginNext(): void {
    const next = this.running ? undefined : this.due.shift();
    if (next) this.begin(next);
  }

  private end(): void {
    this.running = null;
    this.isDeedDone = false;
    this.anchors = [];
    this.note();
    E.I.onE(EId.On_Guide_End);
    this.beginNext();
  }
}
