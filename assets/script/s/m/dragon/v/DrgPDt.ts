import { Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { SkillM } from '#s/m/skill/SkillM';
import { getSLAttr } from '../dragonAttrs';
import { starRow, starSkills } from '../rules';
import { promisedStars, showStars } from './figure';

export interface SLAttrData {
  currStar: number;
  nexrSter: number;
  currAttrObj: Attribute | null;
  nextAttrObj: Attribute | null;
  skillDesc1: string;
  skillDesc2: string;
  isMax: boolean;
}

const BROWN = '#8D4A2C';
const GREEN = '#12A710';

function skillLines(star: number, node: number): string {
  const held = starSkills(Config.I, star, node).filter(({ level }) => level > 0);
  return held.map(({ id, level }) => SkillM.I.gDesc(id, level)).join('\n');
}

/** Any dragon's present stars, and its next star. */
export function getSLAttrViewData(star: number, node: number): SLAttrData {
  const isMax = !starRow(Config.I, star + 1, 0);
  return {
    currStar: star,
    currAttrObj: getSLAttr(star, node),
    skillDesc1: skillLines(star, node),
    isMax,
    nexrSter: star + 1,
    nextAttrObj: isMax ? null : getSLAttr(star + 1, 0),
    skillDesc2: skillLines(star + 1, 0),
  };
}

/** The popup that sets the present star beside the next. */
export class DrgPDt extends CmpBse {
  static Show(data: SLAttrData): void {
    UIMgr.I.showPrefab('p/m/dragon/DrgPDt', GmMgr.I.topUI, (node) => node.need('', DrgPDt).setData(data));
  }

  sides: Node[] = [];
  img_node!: Node;

  setData({ currStar, nexrSter, currAttrObj, nextAttrObj, skillDesc1, skillDesc2, isMax }: SLAttrData): void {
    const [now, next] = this.sides;
    const draw = (side: Node, stars: number, lit: number, set: Attribute | null, color: string, skills: string) => {
      side.need('title', Label).string = `${stars}星`;
      showStars(side.need('LayoutStar1'), lit);
      side.need('attrs', RichText).string = AttrModel.GetColorStr(set, 1, '\n', BROWN, color, ' + ') || '无';
      side.need('skills', RichText).string = skills || '无';
    };
    draw(now, currStar, currStar, currAttrObj, BROWN, skillDesc1);
    draw(next, nexrSter, promisedStars(currStar), nextAttrObj, GREEN, skillDesc2);
    next.active = this.img_node.active = !isMax;
  }
}
