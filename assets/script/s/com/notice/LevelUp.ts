import { clamp, type Label, type Node, stage } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MapMove } from '#m/map/MapMove';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { Floor, Turn } from '#m/ui/Floor';
import { UIMgr } from '#m/ui/UIMgr';
import { getL } from '#m/uts/packedNumbers';
import { single } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { noticesGiveWay } from './giveWay';
import { ZhanLiUp } from './ZhanLiUp';

/** Above the own figure's feet, and below the toasts, which come with nearly every new level. */
const Y = 220;
/** Half of what is written needs this much room. */
const REACH = 170;
const FRAME_RATE = 7;
const LEVELS_AFTER = 0.5;
/** Should the animation never arrive. */
const LONGEST_SECONDS = 4;
const POWER_FOLLOWS_MS = 500;
const LOOK_EVERY_MS = 100;

class Untold {
  /** The packed level that the player was last told of; 0 when there is nothing new. */
  from = 0;
  /** When the last rise came. */
  at = 0;
}

/** The announcement of a new level. */
export class LevelUp extends CmpBse {
  /**
   * `before` is the role's packed level before the rise. One that the player has brought about by a tap is told at once,
   * over his window too. Those that had to wait are shown as one, and the power that came with them follows.
   */
  static Show(before: number): void {
    const untold = single(Untold);
    const isAsked = Boolean(before);
    const tell = () => {
      LevelUp.open(untold.from, isAsked);
      untold.from = 0;
      ZhanLiUp.Show(RoleM.I.d.FightValue);
    };
    untold.from ||= before;
    untold.at = steadyMs();
    if (isAsked) tell();
    else Floor.I.speak(Turn.level, tell);
  }

  /** A level has risen behind a window, and the power with it. */
  static get isRisingUnseen(): boolean {
    const { from, at } = single(Untold);
    return from > 0 && Floor.I.isReading && steadyMs() - at < POWER_FOLLOWS_MS;
  }

  private static open(before: number, isAsked: boolean): void {
    const oldLv = getL(before);
    if (oldLv === RoleM.I.getLevel()) return;
    const parent = GmMgr.I.tipsUI;
    const onloadCall = (node: Node) => {
      parent.getChildByName(node.name)?.destroy();
      const view = node.need('', LevelUp);
      view.before = before;
      view.isAsked = isAsked;
      view.tOldLv.string = oldLv;
    };
    const figure = MapMove.I.meRole;
    // In a fight on the field it does not stand in the middle.
    const feet = figure?.parent ? parent.toLocal(figure.parent.toWorld(figure.position)) : { x: 0, y: 0 };
    const reach = stage.size.width / 2 - REACH;
    const x = clamp(feet.x, -reach, reach);
    UIMgr.I.createUi({ prefabName: 'p/com/LevelUp', parent, x, y: Y + clamp(feet.y, -Y, 0), onloadCall });
  }

  nAnim!: Node;
  levels!: Node;
  tOldLv!: Label;
  tNewLv!: Label;

  private before = 0;
  private isAsked = false;

  override onLoad(): void {
    // It covers nothing but the air above the figure.
    Floor.I.asides.add(this.node);
    noticesGiveWay(this.node, true);
  }

  override onDestroy(): void {
    noticesGiveWay(this.node, false);
  }

  override start(): void {
    AudEng.I.playEffectMusic(AudioEffectUri.effect24, true);
    const play = (animation: Node) => {
      this.nAnim.addChild(animation);
      this.tNewLv.string = RoleM.I.getLevel();
      this.scheduleOnce(() => (this.levels.active = true), LEVELS_AFTER);
    };
    AiaCfg.I.createAnimaForSheet('e/com/ui_8001', play, this, 'once', () => this.colse(), FRAME_RATE);
    this.scheduleOnce(this.colse, LONGEST_SECONDS);
    this.every(LOOK_EVERY_MS, this.makeWay);
  }

  /** For a window that opens. It comes again if it could not be read yet. */
  private makeWay(): void {
    if (this.isAsked || !Floor.I.isReading) return;
    this.colse();
    if (!this.levels.active) LevelUp.Show(this.before);
  }
}
