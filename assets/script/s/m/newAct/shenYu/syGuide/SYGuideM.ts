import { isValid, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { SYFBMap } from '../dungeon/scene/SYFBMap';
import { ShenYM } from '../ShenYM';
import { GuideTag } from '../SYConfig';
import { SYGuideAttr, stepFields } from './SYGuideAttr';

/** The last step of the inner domain's guide, after which any other may come; and the end of that guide. */
const LAST_INNER = 4003;
const INNER_OVER = 1001;
const SITES = [2001, 2002, 2003, 3001, 3002, 3003];
const OWN_POSITION = [2004, 3004];
const INNER = [4002, 4003];
/** The button that shares the player's position in the chat. */
export const MY_POSITION = 'btn_my_pos';

/** The guides that lead through the domain step by step. The overlay shows `shown`, which the main task's steps share. */
export class SYGuideM extends ModBse {
  static get I(): SYGuideM {
    return single(SYGuideM);
  }

  /** What the overlay points at now. */
  shown: SYGuideAttr | null = null;
  private readonly guide_nodes = new Map<string, Node>();
  private step = 0;
  private isRunning = false;
  private onEnd: (() => void) | null = null;

  override init(): void {
    this.addEach([EId.On_SY_LinkLost, EId.On_SYMap_Exit], this.closeGuide);
  }

  getSYStepId = () => this.step;
  /** The step stays: whoever begins a guide anew shows its first step. */
  clearSYStepId(): void {}
  /** What has come after that step is to be done again. */
  goBackTo(step: number): void {
    this.step = step;
  }

  isDoing = () => this.isRunning;

  setDoing(isRunning: boolean): void {
    this.isRunning = isRunning;
  }

  getCfgData = (step: number) => Config.I.Cfg_SY_GuideTask_Data[step];
  /** The operation that the step expects on its cell. */
  getFunction = (step: number) => this.getCfgData(step)?.Function;

  getParamArr(step: number): unknown[] | undefined {
    const text = this.getCfgData(step)?.Param;
    return text ? JSON.parse(text) : undefined;
  }

  /** Points at the node. Steps that lie behind the player are refused; `shown` runs once the step is on the screen. */
  showGuide(step: number, node: Node, shown?: () => void): boolean {
    if (!ShenYM.I.netStatus()) return false;
    if (this.step > step && this.step !== LAST_INNER && step !== INNER_OVER) return false;
    this.step = step;
    return this.doAction(step, node, null, true, shown);
  }

  /** Controls of other screens, which cannot be imported here. */
  addGuideBind(name: string, node: Node): void {
    this.guide_nodes.set(name, node);
  }

  getGuideBind = (name: string) => this.guide_nodes.get(name);

  /** Outside the order of the steps. */
  doAction(step: number, node: Node, parent: Node | null = null, NCom = false, shown?: () => void): boolean {
    const record = this.getGuideData(step, node, parent, NCom, shown);
    return record !== null && this.show(record);
  }

  getGuideData(step: number, T_Node: Node, P_Node: Node | null, NCom: boolean, shown?: () => void): SYGuideAttr | null {
    const row = this.getCfgData(step);
    if (!row) return null;
    return new SYGuideAttr().init({
      ...stepFields(row),
      T_Node,
      P_Node,
      NCom,
      isBgOp: row.ShowBg === 1 ? 255 : 0,
      func: this.taskCallback,
      showCompCallback: shown ?? null,
    });
  }

  show(record: SYGuideAttr): boolean {
    if (!isValid(record.T_Node)) return false;
    this.shown = record;
    Views.SYGuideUI.Show();
    return true;
  }

  /** Runs a dungeon's guide from that step on. */
  openGuide(step: number, onEnd: (() => void) | null = null): void {
    this.onEnd = onEnd;
    this.taskCallback(step);
  }

  closeGuide(): void {
    this.isRunning = false;
    this.shown = null;
  }

  /** Goes on with the step that follows the one that the player has done. */
  readonly taskCallback = (step: number): void => {
    if (step === INNER_OVER) this.endInner();
    else if (SITES.includes(step)) this.pointAtSite(step);
    else if (OWN_POSITION.includes(step)) {
      const button = this.guide_nodes.get(MY_POSITION);
      if (!button?.activeInHierarchy || !this.doAction(step, button, null, true)) this.end();
    } else if (INNER.includes(step)) E.I.onE(EId.On_NyGuide_TG, step);
    else this.end();
  };

  private endInner(): void {
    ShenYM.I.sendGuideState(GuideTag.NY);
    if (ShenYM.I.isNeedGuide) E.I.onE(EId.On_NyGuide_TG, INNER_OVER);
    else E.I.onE(EId.On_SYGuide_Over);
  }

  /** A step without a site ends the guide, or the dungeon's map would stay locked. */
  private pointAtSite(step: number): void {
    const site = Number(this.getParamArr(step)?.[0]);
    if (site && MapCfg.I.isEnterSYFBMap) SYFBMap.I.showSite(site, (node) => this.doAction(step, node));
    else this.end();
  }

  private end(): void {
    const { onEnd } = this;
    this.isRunning = false;
    this.onEnd = null;
    onEnd?.();
  }
}
