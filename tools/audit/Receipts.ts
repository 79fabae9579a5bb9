import { Config } from '#m/cfg/Config';
import type { Feature, Player } from '#sandbox/feature';
import { type Amount, amountsOf } from '#sandbox/services/amounts';
import { isImagined } from '../laws/imagine';

interface Receipt {
  /** The request that was paid for. */
  request: string;
  paid: Amount[];
}

const YUAN = 0;

/** What was paid for, request by request. */
export class Receipts {
  private all: Receipt[] = [];

  watch(player: Player): void {
    const lastRequest = () => {
      const last = player.frames.findLast(({ from }) => from === 'client');
      return `${last?.name} ${JSON.stringify(last?.message)}`;
    };
    const note = (request: string, paid: Amount[]) => {
      if (!isImagined()) this.all.push({ request, paid });
    };
    const clerk: Feature = {
      onSpent: (_player, cost) => note(lastRequest(), amountsOf(cost)),
      // Money comes a while after its order.
      onCharged: (_player, N, goods) => note(`goods ${goods?.GoodsId}`, [{ IId: YUAN, N }]),
    };
    (player.world.features as Feature[]).push(clerk);
  }

  get areEmpty(): boolean {
    return this.all.length === 0;
  }

  clear(): void {
    this.all = [];
  }

  /** Names the first payment that is for something else than the one before all others. */
  stray(): string | undefined {
    const [meant, ...others] = this.all;
    const other = others.find(({ request }) => request !== meant.request);
    return other && `${inWords(other)}, after ${inWords(meant)}`;
  }
}

function inWords({ request, paid }: Receipt): string {
  const amounts = paid.map(({ IId, N }) => (IId === YUAN ? `${N} yuan` : `${N} ${Config.I.GetCfgItemName(IId)}`));
  return `${amounts.join(' and ')} for ${request}`;
}
