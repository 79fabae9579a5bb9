import { Config } from '#m/cfg/Config';
import type { Feature, Player } from '#sandbox/feature';
import { type Amount, amountsOf } from '#sandbox/services/amounts';
import { ITEM } from '#table/items';
import { isImagined } from '../laws/imagine';

type LoggedFrame = Player['frames'][number];

interface Receipt {
  /** The request that was paid for. */
  request: string;
  paid: Amount[];
}

const YUAN = 0;
const COINS = [YUAN, ITEM.jade, ITEM.ingot];
/** How much of it the next step takes, or the player has. */
const COUNTS = /,?"(N|Num|ItemNum|Count|Times)":\d+/g;

/** What was paid for, request by request. */
export class Receipts {
  private player!: Player;
  private all: Receipt[] = [];
  /** By the name of a request, the one that the player has meant. */
  private readonly meant = new Map<string, Receipt>();
  private lastFrame?: LoggedFrame;

  watch(player: Player): void {
    this.player = player;
    const note = (request: string, paid: Amount[]) => {
      if (!isImagined()) this.all.push({ request, paid });
    };
    const clerk: Feature = {
      onSpent: (_player, cost) => note(inFull(player.frames.findLast(isRequest)), amountsOf(cost)),
      // Money comes a while after its order.
      onCharged: (_player, N, goods) => note(`goods ${goods?.GoodsId}`, [{ IId: YUAN, N }]),
    };
    (player.world.features as Feature[]).push(clerk);
  }

  get count(): number {
    return this.all.length;
  }

  clear(): void {
    this.all = [];
    this.meant.clear();
    this.lastFrame = this.player.frames.at(-1);
  }

  /** Names the first payment that is for something else than the one before all others. */
  stray(): string | undefined {
    const [meant, ...others] = this.all;
    const other = others.find((each) => isForOther(each, meant));
    return other && `${inWords(other)}, after ${inWords(meant)}`;
  }

  /**
   * Asked after each of several taps on one place: names what this one has paid for something else than the first one, or
   * in money where that took none. Not if the player `hasRead` what it would do.
   */
  strayOfTap(hasRead: boolean): string | undefined {
    const paid = this.all.splice(0);
    const { frames } = this.player;
    const asked = frames.slice(frames.indexOf(this.lastFrame!) + 1).filter(isRequest);
    this.lastFrame = frames.at(-1);
    const free = asked.map(inFull).filter((request) => !paid.some((receipt) => receipt.request === request));
    for (const receipt of [...paid, ...free.map((request) => ({ request, paid: [] }))]) {
      const kind = receipt.request.split(' ')[0];
      const meant = this.meant.get(kind);
      if (!meant || hasRead) this.meant.set(kind, receipt);
      else if (receipt.paid.length > 0 && (isForOther(receipt, meant) || takesOtherCoins(receipt, meant))) {
        return `${inWords(receipt)}, after ${inWords(meant)}`;
      }
    }
    return undefined;
  }
}

function isRequest({ from, name }: LoggedFrame): boolean {
  return from === 'client' && name !== 'C2SPing';
}

function inFull(request?: LoggedFrame): string {
  return `${request?.name} ${JSON.stringify(request?.message)}`;
}

function isForOther({ request }: Receipt, meant: Receipt): boolean {
  return request.replace(COUNTS, '') !== meant.request.replace(COUNTS, '');
}

function takesOtherCoins({ paid }: Receipt, meant: Receipt): boolean {
  return paid.some(({ IId }) => COINS.includes(IId) && !meant.paid.some((amount) => amount.IId === IId));
}

function inWords({ request, paid }: Receipt): string {
  const amounts = paid.map(({ IId, N }) => (IId === YUAN ? `${N} yuan` : `${N} ${Config.I.GetCfgItemName(IId)}`));
  return `${amounts.join(' and ') || 'nothing'} for ${request}`;
}
