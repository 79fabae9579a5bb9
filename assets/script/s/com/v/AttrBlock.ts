import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { StringFormat } from '#m/uts/placeholders';
import type { Attr } from '../attr/Attribute';
import { AddPry } from './AddPry';

type Line = Pick<Attr, 'attrType' | 'name' | 'value'> & { isPer?: boolean; unit?: string };
type Lines = { attrs: readonly Line[] } | null | undefined;

const ON_DARK = { nameColor: '#fef4df', gainColor: '#46ff69' };

/** The attributes that a thing gives now, each with what its next step adds. */
export class AttrBlock extends CmpBse {
  onDark = false;

  /** Without `next` no gains are shown. What only `next` has counts from 0. */
  show(now: Lines, next?: Lines): void {
    const valueIn = (set: Lines, { name }: Line) => set?.attrs.find((line) => line.name === name)?.value;
    const lines = [...(now?.attrs ?? []), ...(next?.attrs ?? []).filter((line) => valueIn(now, line) === undefined)];
    this.list(
      lines.map((line) => {
        const value = valueIn(now, line) ?? 0;
        const gain = (valueIn(next, line) ?? value) - value;
        return { ...line, value, gain: line.isPer ? `${gain.toFixed(2)}%` : gain };
      }),
    );
  }

  /** A gain in words stands as it is. */
  list(lines: readonly (Line & { gain: number | string })[]): void {
    showEach(this.node, lines, (cell, { attrType: type, name, value, isPer, unit, gain }) => {
      const words = isPer ? { name: StringFormat(name, Number(value.toFixed(3))), value: '' } : { name, value, unit };
      const row = cell.need('AddPry', AddPry);
      row.fill({
        type,
        ...words,
        gain: typeof gain === 'number' ? Number(gain.toFixed(4)) : gain,
        icon: true,
        ...(this.onDark && ON_DARK),
      });
    });
  }
}
