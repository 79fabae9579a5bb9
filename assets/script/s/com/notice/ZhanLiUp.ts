import { act, isValid, type Label, type Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { loaderFor, maxTry, placeInstance } from '#m/ui/createUi';
import { single } from '#m/uts/single';

/** What outlives the popup's node. */
class Reports {
  /** The last fight power that was shown or known. */
  lastValue = 0;
  /** The newest rise that could not be shown yet; 0 for none. */
  waiting = 0;
  isLoading = false;
  popup: ZhanLiUp | null = null;
}

const COUNT_SECONDS = 0.5;
const BURSTS = ['e/com/ui_8018', 'e/com/ui_8019', 'e/com/ui_8020'];
const BURST_PAUSE = 0.5;
const GAIN_RISE = 25;
/** Every step of growth brings one. */
const LOUDNESS = 0.4;

/** The fight power counting up, with its gain. One node serves the whole run. */
export class ZhanLiUp extends CmpBse {
  static override get I(): ZhanLiUp | null {
    const { popup } = single(Reports);
    return isValid(popup) ? popup : null;
  }

  /** Reports the present fight power. The first report and a fall are only noted. */
  static Show(value: number): void {
    const reports = single(Reports);
    const rises = reports.lastValue > 0 && value > reports.lastValue;
    // A fall also calls off a rise that waits, which would show a power that the role no longer has.
    reports.waiting = rises ? value : 0;
    if (!rises) reports.lastValue = value;
    else if (ZhanLiUp.I) ZhanLiUp.I.playWaiting();
    else if (!reports.isLoading) ZhanLiUp.load(reports);
  }

  private static load(reports: Reports): void {
    const place = { prefabName: 'p/com/ZhanLiUp', parent: GmMgr.current?.tipsUI ?? null };
    if (!place.parent) return;
    reports.isLoading = true;
    loaderFor(place.parent)(
      place.prefabName,
      maxTry,
      (prefab) => {
        reports.isLoading = false;
        reports.popup = placeInstance(prefab, place)?.getComponent(ZhanLiUp) ?? null;
        if (reports.popup) reports.popup.node.active = false;
        reports.popup?.playWaiting();
      },
      () => (reports.isLoading = false),
    );
  }

  nAnim!: Node;
  txt_value!: Label;
  txt_addValue!: Label;

  private canShow = true;
  private from = 0;
  private currValue = 0;
  private counted = 0;

  override update(dt: number): void {
    if (this.counted >= COUNT_SECONDS) return;
    this.counted = Math.min(this.counted + dt, COUNT_SECONDS);
    this.txt_value.string = Math.floor(this.from + ((this.currValue - this.from) * this.counted) / COUNT_SECONDS);
  }

  private playWaiting(): void {
    const reports = single(Reports);
    if (!this.canShow || !reports.waiting) return;
    [this.from, this.currValue] = [reports.lastValue, reports.waiting];
    reports.lastValue = this.currValue;
    reports.waiting = 0;
    this.canShow = false;
    AudEng.I.playEffectMusic(AudioEffectUri.effect30, true, LOUDNESS);
    this.counted = 0;

    const total = this.txt_value.node;
    const gain = this.txt_addValue.node;
    this.txt_value.string = this.from;
    this.txt_addValue.string = `+${this.currValue - this.from}`;
    total.active = gain.active = false;
    gain.y = 0;
    this.node.active = true;
    this.node.opacity = 0;
    this.node.runAction(act.fadeIn(0.1));
    BURSTS.forEach((burst, index) => {
      this.scheduleOnce(() => AiaCfg.I.showEffect(burst, this.nAnim), index * BURST_PAUSE);
    });
    this.scheduleOnce(() => (total.active = true), 0.2);
    this.scheduleOnce(() => {
      gain.active = true;
      gain.runAction(act.moveBy(0.6, 0, GAIN_RISE));
    }, 0.5);
    this.scheduleOnce(() => this.node.runAction(act.fadeOut(0.5)), 1);
    this.scheduleOnce(this.rest, 1.5);
  }

  private rest(): void {
    this.node.stopAllActions();
    this.nAnim.clearChildren();
    this.node.active = false;
    this.canShow = true;
    this.playWaiting();
  }
}
