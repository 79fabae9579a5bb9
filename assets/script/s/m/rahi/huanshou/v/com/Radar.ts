/*
 * Draws abilities as a filled shape over a web of three rings, with a label at the end of each
 * spoke. The pen paints with the style set last, so the web's style and rings come first and the
 * shape's style and polygon after them. Clearing the pen at the start lets show run again on the
 * same chart.
 */
import { type Graphics, Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { WHOLE } from '#m/uts/numbers';
import type { HSData } from '#types/proto';
import { abilityParts } from '../../figures';
import { HSM } from '../../HSM';

const RINGS = [1, 2 / 3, 1 / 3];
const LABEL_GAP = 16;
const WEB = { fillColor: '#0f2f3866', strokeColor: '#cfe9e0aa', lineWidth: 1.5 };
const AREA = { fillColor: '#ffd87799', strokeColor: '#ffe9a8', lineWidth: 2.5 };

/** The abilities of a beast, or the best of its kind, as a web with one spoke for each. */
export class Radar extends CmpBse {
  pen!: Graphics;
  nLabels!: Node;
  radius = 60;

  show(kind: number, beast?: HSData): void {
    const abilities = abilityParts(kind, beast);
    const full = HSM.I.gHSAbilityLimit() / WHOLE;
    // Spoke 0 lies on the positive y axis. With four abilities, spoke 1 has an angle of π/2 and
    // ends at x = reach, y = 0.
    const spot = (at: number, reach: number) => {
      const angle = (2 * Math.PI * at) / abilities.length;
      return { x: reach * Math.sin(angle), y: reach * Math.cos(angle) };
    };
    const polygon = (shares: number[]) => {
      for (const [at, share] of shares.entries()) {
        const { x, y } = spot(at, share * this.radius);
        this.pen[at ? 'lineTo' : 'moveTo'](x, y);
      }
      this.pen.close().fill().stroke();
    };
    Object.assign(this.pen.clear(), WEB);
    for (const ring of RINGS) polygon(abilities.map(() => ring));
    Object.assign(this.pen, AREA);
    // The parts are summed and measured against the limit. A sum of 150 against a limit of 100 is
    // cut to 1, so the shape stays within the outer ring.
    polygon(abilities.map(({ born, gift, evolved }) => Math.min(1, (born + gift + evolved) / full)));
    showEach(this.nLabels, abilities, (label, { id }, at) => {
      label.position = spot(at, this.radius + LABEL_GAP);
      label.need('', Label).string = HSM.I.HSAbilityMap[id] ?? '';
    });
  }
}
