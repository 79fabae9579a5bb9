import type { Node } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { windowLayers } from '#m/ui/createUi';
import { Floor } from '#m/ui/Floor';
import { type Finger, textsOf } from './Finger';

/** A window may still be on its way out. */
const PATIENCE_SECONDS = 1.5;
const MOST_LETTERS = 40;
/** They begin by themselves behind whatever the player does. */
const ASIDE: readonly number[] = [BATTLE_TYPE.STAGE_MONSTER, BATTLE_TYPE.STAGE_BOSS];

/** They tell of a lost line, which lets no fight go on. */
const LOST_LINE = ['HearBeatTip', 'LoginMsgBox'];

const openViews = () =>
  windowLayers().flatMap(({ children }) => children.filter(({ active, name }) => active && !LOST_LINE.includes(name)));

/** Law "covered": nothing that the player has not opened lies over a fight that he has begun. */
export class Covered {
  private views = new Set<Node>();
  /** Those that the game has opened by itself. */
  private readonly unasked = new WeakSet<Node>();
  private seconds = 0;

  constructor(private readonly finger: Finger) {}

  /** What has come up since the last frame was opened by a test. */
  beginFrame(): void {
    this.views = new Set(openViews());
  }

  /** Names what lies over the fight, once. */
  endFrame(seconds: number): string | undefined {
    const views = openViews();
    for (const view of views) if (!this.views.has(view) && !this.finger.hasJustTapped) this.unasked.add(view);
    const { fightType } = BtlCfg.I;
    const above = views.filter((view) => this.unasked.has(view));
    const isCovered = above.length > 0 && RoleM.I.isFighting && !ASIDE.includes(fightType) && Floor.I.isReading;
    const before = this.seconds;
    this.seconds = isCovered ? before + seconds : 0;
    if (before >= PATIENCE_SECONDS || this.seconds < PATIENCE_SECONDS) return undefined;
    const named = above.map((view) => `${view.name} "${textsOf(view).slice(0, MOST_LETTERS)}"`);
    return `${BATTLE_TYPE[fightType] ?? fightType} lies under ${named.join(', ')}`;
  }
}
