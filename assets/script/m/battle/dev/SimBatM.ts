import type { Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { type StepDebugger, type SteppedFight, stepSocket } from '#m/battle/stepSocket';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { UIMgr } from '#m/ui/UIMgr';
import { single } from '#m/uts/single';
import { Utils } from '#m/uts/Utils';
import type { FightStep } from '#types/proto';

const OVERLAY = 'p/com/SimConBat/CusComBat/BatSS';

type Seats = readonly (Pick<AiaPly, 'name' | 'active' | 'position' | 'hp'> | null | undefined)[];

export interface UnitSnapshot {
  name: string;
  /** Whether the unit is visible. */
  state: boolean;
  position: Vec2;
  NowHp: number;
}

/** The step debugger: holds a fight before each step, and lets it go one step on or back. */
export class SimBatM extends ModBse implements StepDebugger {
  static get I(): SimBatM {
    return single(SimBatM);
  }

  /** False lets the fight run, and only records it. */
  isDeBugGame = true;
  isNextStep = false;
  isBeforeStep = false;
  FightStepAll: FightStep[] = [];
  /** The units as they stood before each step, seat by seat. */
  AllUnit: (UnitSnapshot | null)[][] = [];
  StepIdx = 0;
  GMToolsDataList: unknown = [];
  GMToolsCfgData: unknown = [];
  isFighting = false;
  /** The fight waits for the developer. */
  isHeld = false;

  private fight: SteppedFight | null = null;

  /** Only a fight that began with the switch on is stepped: another has no overlay, and its steps were not counted. */
  get isFollowing(): boolean {
    return this.fight !== null;
  }

  override init(): void {
    Utils.I.isOpenBatDebug = false;
    stepSocket.current = this;
    this.addE(EId.On_FIGHT_STAR, this.onFightStart);
    this.addE(EId.On_FIGHT_END, this.onFightEnd);
  }

  override onDrop(): void {
    stepSocket.current = null;
  }

  follow(fight: SteppedFight): void {
    this.forget();
    if (!Utils.I.deBugMode()) return;
    this.FightStepAll = structuredClone([...fight.steps]);
    this.fight = fight;
  }

  holds(): boolean {
    const { fight } = this;
    if (!fight) return false;
    const figures = fight.figures();
    if (this.isBeforeStep) {
      this.getStepArr(figures);
      fight.rewind(this.StepIdx);
      // Taken while the fight ran, they may show a dying unit, which the next step would bring back.
      this.AllUnit.splice(this.StepIdx);
    }
    if (this.processOut(figures)) return true;
    this.getStepArr(figures);
    return false;
  }

  forget(): void {
    this.FightStepAll = [];
    this.AllUnit = [];
    this.StepIdx = 0;
    this.isDeBugGame = true;
    this.isNextStep = this.isBeforeStep = this.isHeld = false;
    this.fight = null;
  }

  /** Asked for while a step is playing, it takes effect when that step is over. */
  step(direction: 'next' | 'back'): void {
    this.isDeBugGame = true;
    this.isNextStep = direction === 'next';
    this.isBeforeStep = direction === 'back';
    this.release();
  }

  /** Lets the fight run on by itself, or holds it again before its next step. */
  run(isRunning: boolean): void {
    this.isDeBugGame = !isRunning;
    this.isNextStep = this.isBeforeStep = false;
    if (isRunning) this.release();
  }

  /** Switched off, it lets go of the fight that it holds. */
  setSwitch(on: boolean): void {
    Utils.I.isOpenBatDebug = on;
    if (on) return;
    const { fight } = this;
    this.forget();
    UIMgr.I.closePrefab(OVERLAY);
    fight?.resume();
  }

  /** Whether the fight is to wait before the coming step. */
  processOut(units: Seats): boolean {
    if (!Utils.I.deBugMode()) return false;
    if (this.isNextStep || !this.isDeBugGame) this.AllUnit[this.StepIdx] ??= Array.from(units, snapshotOf);
    this.isHeld = this.isDeBugGame && !this.isNextStep && !this.isBeforeStep;
    if (!this.isHeld) return false;
    E.I.onE(EId.On_TestBat_NextStep);
    return true;
  }

  /** Moves the index as was asked for, puts the units where they stood there, and answers the steps from there on. */
  getStepArr<Units extends Seats>(units: Units): { stepData: FightStep[] | null; AllUnit: Units } {
    let from: number | null = null;
    if (Utils.I.deBugMode()) {
      if (this.isNextStep || !this.isDeBugGame) from = this.StepIdx++;
      if (this.isBeforeStep) from = this.StepIdx = Math.max(0, this.StepIdx - 1);
    }
    this.isNextStep = this.isBeforeStep = false;
    if (from === null) return { stepData: null, AllUnit: units };
    restore(units, this.AllUnit[from] ?? []);
    return { stepData: structuredClone(this.FightStepAll.slice(from)), AllUnit: units };
  }

  getAiaPlyData(): (UnitSnapshot | null)[] | null {
    return this.AllUnit[this.StepIdx] ?? null;
  }

  private release(): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    this.fight?.resume();
  }

  private onFightStart(): void {
    this.isFighting = true;
    if (Utils.I.isOpenBatDebug) UIMgr.I.showPrefab(OVERLAY, GmMgr.I.fightUI);
  }

  private onFightEnd(): void {
    this.isFighting = false;
    UIMgr.I.closePrefab(OVERLAY);
  }
}

function snapshotOf(unit: Seats[number]): UnitSnapshot | null {
  if (!unit) return null;
  return { name: unit.name, state: unit.active, position: { ...unit.position }, NowHp: unit.hp ?? 0 };
}

function restore(units: Seats, snapshot: readonly (UnitSnapshot | null)[]): void {
  for (const [seat, unit] of units.entries()) {
    // Its own seat first: monsters of one kind share their name.
    const entry = [snapshot[seat], ...snapshot].find((entry) => entry?.name === unit?.name);
    if (unit && entry) {
      unit.active = entry.state;
      unit.position = entry.position;
    }
  }
}
