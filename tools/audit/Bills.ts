import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import type { Feature, Player } from '#sandbox/feature';
import { type Amount, amountsOf } from '#sandbox/services/amounts';
import { shown, textOf } from '../browser/Sight';
import { isImagined } from '../laws/imagine';
import { isPrice, Seen } from '../laws/Seen';
import type { Flaw } from './Finding';

/** Of strengths that several percentages have gone through. */
const ROUNDING = 2;
const MOST_NAMED = 5;
/** On buttons that take what they need to get there. */
const WHOLESALE = /一键|自动|升\d+级/;

/** Compares what a tap costs and brings with what was written when it was made. */
export class Bills {
  private paid: Amount[] = [];

  watch({ world }: Player): void {
    const clerk: Feature = {
      onSpent: (_player, cost) => {
        if (!isImagined()) this.paid.push(...cost);
      },
      meant: { 'law priced': 'the finding "price" looks at materials, too' },
    };
    (world.features as Feature[]).push(clerk);
  }

  /** Call the result after a tap on the button. */
  read(views: Node[], button: Node): (name: string) => Flaw[] {
    this.paid = [];
    const seen = views.map((view) => new Seen(view));
    const own = seen.filter((_, at) => button.isWithin(views[at]));
    const page = powerOf(views);
    const role = RoleM.I.d.FightValue;
    const isWholesale = WHOLESALE.test(shown(button).map(textOf).join());
    return (name) => {
      // A question without a number is about what stands behind it.
      const asked = this.paid.length > 0 && own.some(({ amounts }) => amounts.size > 0) ? own : seen;
      const hidden = amountsOf(this.paid).flatMap((each) => whereElse(each, asked, isWholesale) ?? []);
      const flaws: Flaw[] = hidden.map((what) => ({ kind: 'price', what: `${name} takes ${what}` }));
      const promised = powerOf(views) - page;
      const gained = RoleM.I.d.FightValue - role;
      // Another page shows another strength. What raises all strength by some percent adds to the role's.
      if (promised > 0 && (gained > 0 || this.paid.length > 0) && gained + ROUNDING < promised) {
        flaws.push({
          kind: 'gain',
          what: `${name} raises the page's strength by ${promised}, the role's by ${gained}`,
        });
      }
      return flaws;
    };
  }
}

/** Names what was taken, and what stood beside such an item instead. Nothing when it was written, or is one. */
function whereElse({ IId, N }: Amount, asked: Seen[], isWholesale: boolean): string | undefined {
  const name = Config.I.GetCfgItemName(IId);
  const written = asked.flatMap((view) => view.amountsOf(IId, name));
  const all = asked.flatMap(({ amounts }) => [...amounts]);
  const isTold = written.length > 0 && (isWholesale || written.some((amounts) => isPrice(N, amounts, all)));
  if (N === 1 || isTold) return undefined;
  const others = [...new Set(written.flatMap((amounts) => [...amounts]))].slice(0, MOST_NAMED).join(', ');
  return `${N} ${name}, ${written.length > 0 ? `beside which stands ${others || 'nothing'}` : 'which is shown nowhere'}`;
}

function powerOf(views: Node[]): number {
  const value = views.flatMap(shown).find((node) => node.name === 'value' && node.path.includes('ZhanLiNode'));
  return value ? Number(textOf(value)) || 0 : 0;
}
