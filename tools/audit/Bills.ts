import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ConvertNum } from '#m/uts/numbers';
import type { Feature, Player } from '#sandbox/feature';
import type { Amount } from '#sandbox/services/amounts';
import { shown, textOf } from '../browser/Sight';
import type { Flaw } from './Finding';

/** Of strengths that several percentages have gone through. */
const ROUNDING = 2;

/** Compares what a tap costs and brings with what was written when it was made. */
export class Bills {
  private paid: Amount[] = [];

  watch({ world }: Player): void {
    const clerk: Feature = { onSpent: (_player, cost) => this.paid.push(...cost) };
    (world.features as Feature[]).push(clerk);
  }

  /** Call the result after a tap on the button. */
  read(views: Node[], button: Node): (name: string) => Flaw[] {
    this.paid = [];
    const words = (nodes: Node[]) => nodes.flatMap(shown).map(textOf).join(' ');
    const own = words(views.filter((view) => button.isWithin(view)));
    // A question without a number is about what stands behind it.
    const numbers = numbersIn(/\d/.test(own) ? own : words(views));
    const [page, role] = [powerOf(views), RoleM.I.d.FightValue];
    const isWholesale = /一键|自动/.test(words([button]));
    return (name) => {
      const flaws: Flaw[] = [];
      const hidden = isWholesale ? [] : this.paid.filter(({ N }) => !isWritten(N, numbers));
      if (hidden.length > 0) {
        const cost = hidden.map(({ IId, N }) => `${N} ${Config.I.GetCfgItemName(IId)}`);
        flaws.push({ kind: 'price', what: `${name} takes ${cost.join(', ')}, which is written nowhere` });
      }
      const [promised, gained] = [powerOf(views) - page, RoleM.I.d.FightValue - role];
      // What raises all strength by some percent adds to the role's.
      if (gained > 0 && gained + ROUNDING < promised) {
        flaws.push({
          kind: 'gain',
          what: `${name} raises the page's strength by ${promised}, the role's by ${gained}`,
        });
      }
      return flaws;
    };
  }
}

/** As they are written: "12.3万" stands for itself. */
function numbersIn(words: string): Set<string> {
  const digits = words.replaceAll('十', ' 10 ');
  return new Set(digits.match(/\d+(\.\d+)?(万亿|亿|万)?/g));
}

/** A price for one and an amount will do. */
function isWritten(cost: number, numbers: Set<string>): boolean {
  if (cost === 1 || numbers.has(ConvertNum(cost)) || numbers.has(String(cost))) return true;
  return [...numbers].some((each) => Number(each) > 1 && numbers.has(String(cost / Number(each))));
}

function powerOf(views: Node[]): number {
  const value = views.flatMap(shown).find((node) => node.name === 'value' && node.path.includes('ZhanLiNode'));
  return value ? Number(textOf(value)) || 0 : 0;
}
