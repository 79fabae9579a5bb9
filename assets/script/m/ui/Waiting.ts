import { act, Color, Graphics, isValid, Label, loader, Node } from '#engine';
import { tellIfOutdated } from '#m/lgn/outdated';
import { GmMgr } from '#m/mgr/GmMgr';
import { single } from '#m/uts/single';
import { MsgToast } from './MsgToast';
import { currentWish, fulfil, type Wish } from './wishes';

export interface Wait {
  /** The layouts that are to come without their slow pictures in the end. */
  paths?: string[];
  /** Waits for the same thing are one wait: a player who sees nothing yet taps again, and wants one window, the last. */
  wish?: unknown[];
  failed?(): void;
}

/** What comes of the latest wish for the same thing. */
interface Course {
  asked: Wish;
  arrived(thing: unknown): void;
}

const TICK_MS = 100;
const MARK_AFTER_MS = 300;
const PICTURES_FOR_MS = 3000;
const FAILED = '网络不佳，界面加载失败，请重试';
const DOTS = 8;

async function explainFailure(): Promise<void> {
  if (!(await tellIfOutdated())) MsgToast.Show(FAILED);
}

/** The player waits for a window: shows a mark, opens it without its slow pictures, and tells when it will not come. */
export class Waiting {
  static get I(): Waiting {
    return single(Waiting);
  }

  private readonly waits = new Map<Wait, Course>();
  /** Since the player began to wait: a script, its layout, its frame and its page count as one. */
  private elapsed = 0;
  private timer: ReturnType<typeof setInterval> | undefined;
  private mark: Node | null = null;

  /** Whether the script of a view that he has tapped for is on its way. */
  get isForView(): boolean {
    return [...this.waits].some(([{ paths }, { asked }]) => !paths && asked.tapped.length > 0);
  }

  onDrop(): void {
    for (const wait of this.waits.keys()) this.end(wait);
  }

  /** Of `arrived` and `wait.failed`, one at most is called; neither after a restart. */
  for<Thing>(
    wait: Wait,
    load: (arrived: (thing: Thing) => void, failed: () => void) => void,
    arrived: (thing: Thing) => void,
  ): void {
    const asked = currentWish();
    const course = {
      asked,
      arrived: (thing: unknown) => fulfil(asked, () => arrived(thing as Thing)),
    };
    const alike = wait.wish && [...this.waits].find(([{ wish }]) => isAlike(wish, wait.wish));
    if (alike) {
      Object.assign(alike[1], { asked, arrived: course.arrived });
      return;
    }
    this.waits.set(wait, course);
    const succeed = (thing: Thing) => {
      if (!this.waits.delete(wait)) return;
      try {
        course.arrived(thing);
      } finally {
        this.end(wait);
      }
    };
    load(succeed, () => this.fail(wait));
    if (this.waits.size > 0) this.timer ??= setInterval(() => this.tick(), TICK_MS);
  }

  private tick(): void {
    const layers = GmMgr.current;
    // The login view shows its own progress, and its loads take as long as they take.
    if (!layers || layers.loginUI?.childrenCount) return;
    this.elapsed += TICK_MS;
    if (this.elapsed >= MARK_AFTER_MS && !isValid(this.mark)) {
      this.mark = drawMark();
      layers.tipsUI.addChild(this.mark);
    }
    if (this.elapsed < PICTURES_FOR_MS) return;
    for (const { paths = [] } of this.waits.keys()) for (const path of paths) loader.hurry('prefab', path);
  }

  private fail(wait: Wait): void {
    if (!this.waits.has(wait)) return;
    this.end(wait);
    // What the build does not hold is no fault of the network.
    if (wait.paths?.every((path) => loader.has('prefab', path)) ?? true) void explainFailure();
    wait.failed?.();
  }

  private end(wait: Wait): void {
    this.waits.delete(wait);
    if (this.waits.size > 0) return;
    clearInterval(this.timer);
    this.mark?.destroy();
    this.timer = undefined;
    this.mark = null;
    this.elapsed = 0;
  }
}

/** Options and callbacks are made anew with each tap, so they are compared by content and not at all. */
function isAlike(a: unknown, b: unknown, depth = 4): boolean {
  if (a === b || (typeof a === 'function' && typeof b === 'function')) return true;
  if (depth === 0 || !isPlain(a) || !isPlain(b)) return false;
  return Object.keys({ ...a, ...b }).every((key) => isAlike(a[key], b[key], depth - 1));
}

function isPlain(value: unknown): value is Record<string, unknown> {
  return Array.isArray(value) || (value instanceof Object && value.constructor === Object);
}

/** Of shapes and text alone, because it shows when pictures do not come. It takes no taps. */
export function drawMark(): Node {
  const [mark, ring, words] = ['waiting', 'ring', 'words'].map((name) => new Node(name));
  const plate = mark.addComponent(Graphics);
  plate.fillColor = new Color(18, 34, 38, 220);
  plate.strokeColor = new Color(214, 178, 104, 255);
  plate.lineWidth = 3;
  plate.circle(0, 0, 84).fill().stroke();

  const dots = ring.addComponent(Graphics);
  for (let n = 0; n < DOTS; n++) {
    const angle = (-2 * Math.PI * n) / DOTS;
    dots.fillColor = new Color(246, 216, 140, Math.round((255 * (n + 1)) / DOTS));
    dots.circle(28 * Math.cos(angle), 28 * Math.sin(angle), 4 + n / 2).fill();
  }
  Object.assign(words.addComponent(Label), { fontSize: 22, string: '加载中' });
  words.color = new Color(246, 232, 200, 255);
  [ring.y, words.y] = [18, -42];
  mark.addChild(ring);
  mark.addChild(words);
  ring.runAction(act.repeatForever(act.rotateBy(1, -360)));
  return mark;
}
