import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import type { AiaPly } from '../AiaPly';
import type { Outfit } from './Outfit';

/** The king wing of a figure: it shows for a while in place of the ordinary one, stays away, and comes again. */
export class KingWing {
  mKingWingResID = 0;
  /** The wing is in its visible phase. */
  showANow = false;

  constructor(
    private readonly figure: AiaPly,
    private readonly outfit: Outfit,
  ) {}

  wear(id: number): void {
    if (this.outfit.kingWing && id === this.mKingWingResID) return;
    this.cleanInv();
    this.mKingWingResID = id;
    this.hideKingWingStatus(false);
    this.showKingWing();
  }

  /** Ends for as long as a suit is worn. */
  giveWay(): void {
    if (!this.mKingWingResID) return;
    this.cleanInv();
    this.hideKingWingStatus(false);
    this.mKingWingResID = 0;
  }

  /** Seconds for which the wing shows, and for which it then stays away. */
  get playTime(): number {
    return Config.I.Cfg_KingSuitConfig_D.KingWingLastTime;
  }

  get delayTime(): number {
    return Config.I.Cfg_KingSuitConfig_D.KingWingSwitchTime;
  }

  showKingWing(): void {
    const { figure, outfit } = this;
    if (!figure.isValid || !this.mKingWingResID || this.showANow || outfit.hasSkinSuit()) return;
    if (outfit.kingWing && !outfit.kingWing.isValid && outfit.kingWing.parent) {
      console.warn('The king wing has been destroyed under its figure.');
      return;
    }
    const { resourceDirect } = outfit.role;
    const { STAND, SHOWA } = ACTION_TYPE;
    const { SHOW } = ACTION_DIRECT;
    const wing = outfit.wear('kingWing', this.mKingWingResID, ACTION_RES_TYPE.WING, resourceDirect, STAND);
    const followBody = () => wing.playAction(outfit.role.resourceAction, outfit.role.resourceDirect);
    this.hideKingWingStatus(true);
    if (resourceDirect === SHOW) wing.playAction(SHOWA, SHOW, 'once', followBody);
    else followBody();
    figure.pose.refreshLayer();
    this.cleanInv();
    if (this.playTime > 0) figure.timers.after('kingWing', this.playTime, () => this.hideKingWing());
  }

  /** Ends a show; the next comes after `delayTime`. */
  hideKingWing(): void {
    this.hideKingWingStatus(false);
    this.figure.timers.after('kingWing', this.delayTime, () => this.showKingWing());
  }

  /** Starts or ends the visible phase, in which the king wing takes the place of the ordinary one. */
  hideKingWingStatus(on: boolean): void {
    const { kingWing, wing } = this.outfit;
    this.showANow = on;
    if (kingWing) kingWing.active = on;
    if (wing) wing.active = !on;
  }

  cleanInv(): void {
    this.figure.timers.cancel('kingWing');
  }
}
