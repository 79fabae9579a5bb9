import type { Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { shown, textOf } from '../browser/Sight';
import type { Flaw } from './Finding';

/** Of strengths that several percentages have gone through. */
const ROUNDING = 2;

/** Call the result after a tap on the button: it tells whether the role has not got the strength that the page shows. */
export function watchStrength(views: Node[], button: string): (hasPaid: boolean) => Flaw[] {
  const page = powerOf(views);
  const role = RoleM.I.d.FightValue;
  return (hasPaid) => {
    const promised = powerOf(views) - page;
    const gained = RoleM.I.d.FightValue - role;
    // Another page shows another strength. What raises all strength by some percent adds to the role's.
    const isRaised = gained > 0 || hasPaid;
    if (promised <= 0 || !isRaised || gained + ROUNDING >= promised) return [];
    return [{ kind: 'gain', what: `${button} raises the page's strength by ${promised}, the role's by ${gained}` }];
  };
}

function powerOf(views: Node[]): number {
  const value = views.flatMap(shown).find((node) => node.name === 'value' && node.path.includes('ZhanLiNode'));
  return value ? Number(textOf(value)) || 0 : 0;
}
