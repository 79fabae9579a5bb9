import { Label, type Node } from '#engine';
import { ConvertNum } from '#m/uts/numbers';
import { RHead } from '#s/com/RHead';
import { roleName } from '../../texts';
import { FamCptM } from '../FamCptM';

export const OWN_SIDE = 1;
export const OTHER_SIDE = 2;

/** Fills a `TeamStrip`. */
export function drawTeam(strip: Node, side: number): void {
  const team = FamCptM.I.gHead(side);
  for (const [slot, node] of strip.children.entries()) {
    const role = team[slot]?.[0].d;
    node.active = Boolean(role);
    if (!role) continue;
    node.need('NodeHead').getComponentsInChildren(RHead)[0]?.HdOtherS(role.Show_Head, role.Show_HeadFrame);
    node.need('nick', Label).string = roleName(role);
    node.need('power', Label).string = `战力 ${ConvertNum(role.FightValue)}`;
  }
}

export const familyNameOf = (side: number) => FamCptM.I.gHead(side)[0]?.[0].d.FamilyName ?? '';
