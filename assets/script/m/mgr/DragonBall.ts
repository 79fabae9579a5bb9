import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';

export enum DragonBallId {
  None = 0,
  LobUI = 1,
  BottomUI = 2,
  TopUI = 3,
  PlayerNode = 4,
  LoginBack = 5,
  MapLoaded = 6,
  ActPrePopup = 7,
  BossHomeNet = 8,
  BossHomeUILoaded = 9,
  BossHomeMapLoaded = 10,
  ActNoticePush = 11,
}

/** The barrier that keeps the login view up until the game behind it stands. */
export const LOGIN_BARRIER = 'LoginViewHide';

interface Barrier {
  marks: Record<number, boolean>;
  run: () => void;
}

function isComplete(barrier: Barrier): boolean {
  return Object.values(barrier.marks).every(Boolean);
}

/** Named barriers: runs a function once every mark of its list is in. */
export class DragonBall {
  static get I(): DragonBall {
    return single(DragonBall);
  }

  private readonly barriers = new Map<string, Barrier>();

  /** Replaces a barrier of the same name. Marks given earlier do not count. */
  AddConfig(name: string, ids: readonly DragonBallId[], fn: () => void): void {
    this.barriers.set(name, { marks: Object.fromEntries(ids.map((id) => [id, false])), run: fn });
    if (ids.includes(DragonBallId.ActPrePopup)) E.I.onE(EId.On_Activity_Popup_Up);
  }

  AddOne(id: DragonBallId, callNow = false): void {
    for (const [name, { marks }] of this.barriers) {
      if (!(id in marks)) continue;
      marks[id] = true;
      if (name === LOGIN_BARRIER) E.I.onE(EId.On_Barrier_Progress, `龙珠:${JSON.stringify(marks)}`);
    }
    if (callNow) this.CallDragon();
  }

  CheckName(name: string): boolean {
    const barrier = this.barriers.get(name);
    return barrier !== undefined && isComplete(barrier);
  }

  /** The names of the marks that a barrier still waits for. */
  awaitedBy(name: string): string[] {
    const marks = Object.entries(this.barriers.get(name)?.marks ?? {});
    return marks.filter(([, isIn]) => !isIn).map(([id]) => DragonBallId[Number(id)]);
  }

  /** Complete barriers are removed before any runs, so that a function may mark and arm barriers itself. */
  CallDragon(): void {
    const complete = [...this.barriers].filter(([, barrier]) => isComplete(barrier));
    for (const [name] of complete) this.barriers.delete(name);
    for (const [name, { run }] of complete) {
      try {
        run();
      } catch (error) {
        console.error(`The barrier "${name}" failed:`, error);
      }
    }
  }

  Clear(): void {
    this.barriers.clear();
  }

  ClearByName(name: string): void {
    this.barriers.delete(name);
  }
}
