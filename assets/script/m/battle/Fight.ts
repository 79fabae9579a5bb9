/*
 * Takes one battle report from loading to its last step. Units are made one after another while
 * the opening plays; `standby` is called as these get done and lets the fight begin when nothing
 * is outstanding. Then `phase` decides: a catch waits for `initCatchPet`, while other fights go
 * straight on to `Playback`, which gets a `Choreography` over the same `Field` to show its steps.
 * `initWarCraft` has to come first, and `destroyPool` clears up. A step debugger, if there is one,
 * can hold the playback and rewind it.
 */
import { guarded, type Node } from '#engine';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { FrameConfig } from '#m/cfg/ComCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { TweenUtils } from '#m/uts/TweenUtils';
import { Msg, type S2CBattlefieldReport } from '#types/proto';
import { Choreography } from './field/Choreography';
import { Field } from './field/Field';
import type { Unit } from './field/Unit';
import { Playback } from './play/Playback';
import { isTeamUp } from './seats';
import { checkRelateBuff } from './shows/bonds';
import { addFCircle, playOpening } from './shows/opening';
import { stepSocket } from './stepSocket';
import { paced } from './timing';
import { showFTLog } from './trace';

const UNIT_PAUSE = FrameConfig.FrameRateTime / 5000;
/** Figures that are not ready this long after the last was made are not waited for. */
const LOAD_PATIENCE = 5;
const AUTO_CATCH = 6;
const CATCH_SKILL = 25;

/** What a fight tells the scene that shows it. */
export interface FightHost {
  node: Node;
  battle: Node;
  /** All units stand. */
  onReady(fight: Fight): void;
  onTotals(fight: Fight): void;
  /** The fight has moved on, or is being held on purpose. */
  onProgress(isHeld: boolean): void;
  onFinished(): void;
  closeBattle(error: unknown): void;
}

/** One report on the screen: makes its units, waits until they are ready, and has its steps played. */
export class Fight {
  readonly field: Field;
  readonly playback: Playback;
  private readonly debug = stepSocket.current;
  /**
   * Units for which `bringOn` has run; `standby` uses it to find those that were not ready in
   * time.
   */
  private readonly onField = new Set<Unit>();
  private currentInitNum = 0;
  private standbyCount = 0;
  private isOpening = true;
  private isHeld = false;
  private isTiredOfWaiting = false;
  /**
   * Moves forward only, from loading to playing, with catching in between for a catch or plot
   * fight.
   */
  private phase: 'loading' | 'catching' | 'playing' = 'loading';

  constructor(
    readonly report: S2CBattlefieldReport,
    private readonly host: FightHost,
  ) {
    this.field = Field.over(host.battle);
    // `playback` is assigned just below and itself needs `show`, so the state is passed as a
    // function to be called once it exists.
    const show = new Choreography(this.field, report, () => this.playback.state, host.node);
    show.totalsChanged = () => host.onTotals(this);
    this.playback = new Playback(report, {
      later: this.field.later,
      show,
      holds: () => this.holds(),
      onFinished: () => host.onFinished(),
    });
  }

  get AllUnit() {
    return this.field.figuresOf(this.playback.state);
  }

  initWarCraft(): void {
    if (this.playback.state.fighters.length === 0) {
      this.field.later(0, () => this.host.onFinished());
      return;
    }
    this.offerSteps();
    this.field.frame(this.playback.state.fighters);
    this.field.fetchSkills(this.report.S);
    this.field.fetchDigits(this.report.S);
    playOpening(this.field, this.report, () => {
      this.isOpening = false;
      this.standby();
    });
    // Runs alongside the opening. Whichever is done last gets `standby` past its checks.
    this.showBattleUnit();
  }

  /** Plays the catch, once, when the pet stands. */
  initCatchPet(): void {
    if (this.phase !== 'catching') return;
    this.phase = 'playing';
    // Copied, so the report keeps its order. Reversed, `find` gives the last match: of two players
    // in `U`, the second does the catching.
    const units = [...this.report.U].reverse();
    const catcher = units.find(({ T }) => T === UNIT_TYPE.Player);
    const catchPet = units.find(({ T, P }) => T !== UNIT_TYPE.Player && isTeamUp(P));
    const targets = catchPet ? [new Msg.AtkUnit({ P: catchPet.P })] : [];
    this.playback.fightStepAll = [new Msg.FightStep({ P: catcher?.P, S: CATCH_SKILL, U: targets })];
    // Needed again: `fightStepAll` is a new array now, and the debugger was given the old one.
    this.offerSteps();
    this.playback.playerReport();
  }

  destroyPool(): void {
    this.field.clear();
    this.debug?.forget();
    TweenUtils.I.floats.cleanNodePool();
  }

  /** One unit a frame, so that a full field does not stall the picture. */
  private showBattleUnit(): void {
    const { state } = this.playback;
    const fighter = state.fighters[this.currentInitNum++];
    try {
      const unit = this.field.add(fighter);
      const isPresent = state.isOnField(fighter);
      unit.figure.opacity = 0;
      unit.figure.isUsed = isPresent;
      unit.figure.role.whenReady(() => {
        // A figure that gets ready after the fight has begun was already brought on by `standby`,
        // so it must not run in again.
        if (this.phase === 'loading') this.bringOn(unit);
        showFTLog(`.================已加载${++this.standbyCount}`);
        this.standby();
      });
    } catch (error) {
      this.host.closeBattle(error);
      return;
    }
    if (this.currentInitNum < state.fighters.length) {
      this.field.later(UNIT_PAUSE, () => this.showBattleUnit());
      return;
    }
    this.field.later(LOAD_PATIENCE, () => {
      this.isTiredOfWaiting = true;
      this.standby();
    });
  }

  private bringOn(unit: Unit): void {
    this.onField.add(unit);
    if (this.playback.state.isOnField(unit.fighter)) unit.runIn();
    else unit.hide();
  }

  private standby(): void {
    const isLoaded = this.isTiredOfWaiting || this.standbyCount >= this.playback.state.fighters.length;
    // Called from the opening, from each loaded figure and from the timeout, in no fixed order.
    // With 9 of 10 figures ready it goes on waiting for the tenth or for the 5 seconds. `phase`
    // changes right after, so the rest runs once.
    if (this.phase !== 'loading' || this.isOpening || !isLoaded || !this.field.isValid) return;
    const { T, ZhanFaIDs } = this.report;
    this.phase = T === BATTLE_TYPE.CATCH_PET || T === BATTLE_TYPE.PlotFight ? 'catching' : 'playing';
    showFTLog('.================加载完成');
    if (this.phase === 'catching') {
      this.field.later(AUTO_CATCH, () => this.phase === 'catching' && E.I.onE(EId.On_Catch_Pet));
    } else {
      // Scheduled before the block below, so that an error among the decorations does not keep the
      // steps from being played.
      this.field.later(paced('attackTargetTime'), () => this.playback.playerReport());
    }
    guarded('the start of a fight', () => {
      for (const unit of this.field.all) if (!this.onField.has(unit)) this.bringOn(unit);
      addFCircle(this.field, ZhanFaIDs);
      checkRelateBuff(this.AllUnit);
      this.playback.allHpChange();
      this.host.onReady(this);
    });
  }

  private offerSteps(): void {
    const { playback, field } = this;
    this.debug?.follow({
      steps: playback.fightStepAll,
      figures: () => field.all.map(({ figure }) => figure),
      // Works only while the playback is held, so the debugger cannot start a second run beside
      // the one in progress.
      resume: () => this.isHeld && field.isValid && playback.playerReport(),
      rewind: (index) => {
        if (!this.isHeld || !field.isValid) return;
        playback.rewind(index);
        // Comes after `rewind`, since the field is set to the state that the playback has from
        // then on.
        field.jumpTo(playback.state);
      },
    });
  }

  private holds(): boolean {
    // Set beforehand too, since the debugger may rewind while it is being asked.
    this.isHeld = true;
    this.isHeld = this.debug?.holds() ?? false;
    this.host.onProgress(this.isHeld);
    return this.isHeld;
  }
}
