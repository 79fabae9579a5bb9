import { GmMgr } from '#m/mgr/GmMgr';
import { hasAskedWindow } from '#m/ui/createUi';
import type { Player } from '#sandbox/feature';

const SLOW_MS = { least: 1500, most: 4000 };
/** What anybody sends at any time. */
const CHATTER = /Ping|RedDot|Chat|Notice|StartMove/;

/** How good the line is, once the lobby stands: '' is a good one. */
export type Forecast = '' | 'slow' | 'cut' | `cut:${number}`;

/**
 * The weather of one game. `slow`: each message is some seconds late. `cut:3`: the line drops with the answer to the third
 * deed outside of all windows, the first when no number is given, and the client comes back by itself.
 */
export class Weather {
  readonly isSlow: boolean;
  /** The request whose answer was lost. */
  cutAt?: string;
  private readonly fatalDeed: number;
  private deeds = 0;
  private dice = 1;

  constructor(
    private readonly player: Player,
    forecast = (process.env.WEATHER ?? '') as Forecast,
  ) {
    const [kind, nth = '1'] = forecast.split(':');
    this.isSlow = kind === 'slow';
    this.fatalDeed = kind === 'cut' ? Number(nth) : 0;
  }

  /** How late the next message is. Its dice are its own, so that the game throws the same as on a good line. */
  latenessMs(): number {
    if (!this.isSlow || GmMgr.current?.loginUI !== null) return 0;
    this.dice = (this.dice * 48_271) % 0x7fffffff;
    return SLOW_MS.least + (this.dice % (SLOW_MS.most - SLOW_MS.least));
  }

  /** Has the server answer a request, and says whether that answer is lost with the line. */
  loses(answer: () => void): boolean {
    const { frames } = this.player;
    const [last] = frames.slice(-1);
    answer();
    if (!this.fatalDeed || this.cutAt || GmMgr.current?.loginUI !== null || hasAskedWindow()) return false;
    const [request, ...answers] = frames.slice(last ? frames.lastIndexOf(last) + 1 : 0);
    if (!request || CHATTER.test(request.name)) return false;
    const reply = request.name.replace('C2S', 'S2C');
    // A mere question gets its reply and nothing else.
    if (!answers.some(({ name }) => name !== reply && !CHATTER.test(name))) return false;
    if (++this.deeds < this.fatalDeed) return false;
    this.cutAt = request.name;
    return true;
  }
}
