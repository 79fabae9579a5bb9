import { Component, clamp, DESIGN_SIZE, Node, type SpriteAtlas, stage, type Vec2, v2 } from '#engine';
import type { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import type { Fighter } from '#m/battle/play/Fighter';
import type { FightState } from '#m/battle/play/FightState';
import { playersPosition } from '#m/battle/seats';
import type { Later } from '#m/battle/timing';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg, actorSheetPath } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { NUMBERS } from '#m/uts/floats/looks';
import type { FightStep, FightUnit } from '#types/proto';
import { getSkill, skillDeep } from './figures';
import { Unit } from './Unit';

const SHEETS = 'texture/action/';
/**
 * The camera moves in on a small fight: at most this far, keeping this room beside a seat. The middle of the seats comes to
 * rest at this height, and higher by a share of what a tall screen has to spare.
 */
const CAMERA = { closest: 1.6, room: 110, y: -178, lift: 0.25 };
/** The upper edge of the lobby's bar, and how far a name hangs below its figure's feet. */
const BAR = { y: -478, name: 45 };
/** With more units than this, name plates shrink, so that all can be read. */
const CROWD = 12;
const CROWDED_PLATE = 0.8;
const DUEL = 2;
/** The more there are, the further a tall screen moves the seats apart, by these shares of the height that it has to spare. */
const SPREAD = { x: 0.36, y: 2 };
const OVER_PLATES = 1000;
const { RUN, ATTACK, RIDE_RUN, RIDE_ATTACK, DEFAULT } = ACTION_TYPE;

/**
 * The ground of one fight: its units, its clock and the sheets that it keeps at hand. Every timer and load of the
 * fight hangs on this component, so that nothing outlives its node.
 */
export class Field extends Component {
  /** The layer of the units and their effects. */
  battle!: Node;
  private readonly units = new Map<FightUnit, Unit>();
  private readonly asked = new Set<string>();
  private readonly spareEffects = new Map<number, AiaCom[]>();
  private isCrowded = false;
  private spread = v2(1, 1);
  private readonly held: string[] = [];

  /** Its node is for banners, and lies over `battle` and over the plates, whose words would run through theirs. */
  static over(battle: Node): Field {
    const node = new Node('shows');
    const field = Object.assign(node.addComponent(Field), { battle });
    battle.parent?.addChild(node, OVER_PLATES);
    return field;
  }

  readonly later: Later = (seconds, work) => this.scheduleOnce(() => work(), seconds);

  get all(): Unit[] {
    return [...this.units.values()];
  }

  /** What a tall screen has beyond the usual one. */
  get spareHeight(): number {
    return Math.max(0, stage.size.height - DESIGN_SIZE.height);
  }

  /** Fits the view to the seats that the fight uses. */
  frame(fighters: readonly Fighter[]): void {
    const crowd = clamp((fighters.length - DUEL) / (CROWD - DUEL), 0, 1);
    const share = (crowd * this.spareHeight) / DESIGN_SIZE.height;
    this.spread = v2(1 + SPREAD.x * share, 1 + SPREAD.y * share);
    const seats = fighters.map(({ position }) => this.placeOf(position));
    const widest = Math.max(...seats.map(({ x }) => Math.abs(x)));
    const [lowest, highest] = [Math.min(...seats.map(({ y }) => y)), Math.max(...seats.map(({ y }) => y))];
    const zoom = clamp(DESIGN_SIZE.width / 2 / (widest + CAMERA.room), 1, CAMERA.closest);
    this.battle.scale = zoom;
    this.isCrowded = fighters.length > CROWD;
    const lift = () => {
      const middle = CAMERA.y + CAMERA.lift * this.spareHeight - (zoom * (lowest + highest)) / 2;
      const aboveBar = BAR.y - this.spareHeight / 2 + zoom * (BAR.name - lowest);
      this.battle.y = Math.max(middle, aboveBar);
    };
    stage.on('resize', lift, this);
    lift();
  }

  /** Where the unit of that position number stands. */
  placeOf(position: number): Vec2 {
    const { x, y } = playersPosition(position);
    return v2(x * this.spread.x, y * this.spread.y);
  }

  add(fighter: Fighter): Unit {
    const unit = new Unit(fighter, this.placeOf(fighter.position), this.later);
    if (this.isCrowded) unit.shrinkName(CROWDED_PLATE);
    this.units.set(fighter.record, unit);
    this.battle.addChild(unit.figure);
    this.fetchMoves(unit.figure);
    return unit;
  }

  unitOf(fighter: Fighter | undefined): Unit | undefined {
    return fighter && this.units.get(fighter.record);
  }

  /** The figures by position number. */
  figuresOf(state: FightState): Record<number, AiaPly | undefined> {
    return Object.fromEntries(
      [...state.AllUnit].map(([position, fighter]) => [position, this.unitOf(fighter)?.figure]),
    );
  }

  /** Shows a state that the figures have not been led to step by step. */
  jumpTo(state: FightState): void {
    this.unscheduleAllCallbacks();
    for (const fighter of state.fighters) {
      const unit = this.unitOf(fighter);
      if (!unit) continue;
      unit.fighter = fighter;
      unit.figure.states.clearAllBuff();
      if (state.isOnField(fighter)) unit.restore();
      else unit.hide();
    }
  }

  /** A skill's effect, playing once on the battle layer. Those that have ended are used again. */
  playSkill(resId: number): AiaCom {
    const spares = this.spareEffects.get(resId) ?? [];
    const effect = spares.pop() ?? Object.assign(getSkill(resId, this.battle, skillDeep, true), { forcePlay: true });
    this.spareEffects.set(resId, spares);
    effect.changeSpeed(1 / AiaCfg.I.SPEED);
    effect.playAction(DEFAULT, null, 'once', () => {
      effect.opacity = 0;
      spares.push(effect);
    });
    return effect;
  }

  /** Plays a sheet once on the battle layer. */
  burst(path: string, at: Vec2): void {
    this.playSheet(path, (node) => this.battle.addChild(Object.assign(node, { position: at }), skillDeep));
  }

  playSheet(path: string, place: (node: Node) => void): void {
    AiaCfg.I.playOnce(path, place, this.node);
  }

  fetchSkills(steps: readonly FightStep[]): void {
    for (const { S } of steps) {
      const skill = Config.I.Cfg_Skill_Data[S];
      for (const id of [skill?.AnimId, skill?.AnimPId]) {
        if (id) this.fetch(actorSheetPath(id, ACTION_RES_TYPE.SKILL, ACTION_DIRECT.SHOW, DEFAULT));
      }
    }
  }

  /** The digits of the numbers that these steps show, or the first of each would come after its blow. */
  fetchDigits(steps: readonly FightStep[]): void {
    const fonts = steps.flatMap(({ U }) => U.flatMap(({ E }) => E.flatMap(({ K }) => NUMBERS[K]?.font ?? [])));
    for (const path of new Set(fonts)) ResMgr.I.getFont(path, () => {}, this.node);
  }

  /** Takes everything off the screen. */
  clear(): void {
    this.battle.clearChildren();
    this.node.destroy();
  }

  override onEnd(): void {
    for (const path of this.held) ResMgr.I.uses.releaseRes(path, 'atlas');
  }

  /** A sheet that only began to load with the first blow would miss it. */
  private fetchMoves(figure: AiaPly): void {
    for (const part of figure.outfit.animaArray) {
      if (part.cleanAndRefuse) continue;
      for (const action of figure.outfit.isRide ? [RIDE_RUN, RIDE_ATTACK] : [RUN, ATTACK]) {
        this.fetch(actorSheetPath(part.resourceID, part.resourceType, part.realDirct, action));
      }
    }
  }

  private fetch(path: string): void {
    if (this.asked.has(path) || !(`${path.slice(SHEETS.length)}.plist` in ResMgr.I.actionResMap)) return;
    this.asked.add(path);
    const hold = (atlas: SpriteAtlas) => {
      ResMgr.I.uses.useRes(path, 'atlas', atlas);
      this.held.push(path);
    };
    ResMgr.I.getAtlasImage(path, hold, this.node);
  }
}
