import { act, Node, Sprite } from '#engine';
import type { BondService } from '#m/battle/shows/bonds';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { setSprite } from '#m/uts/sprites';
import { HeroM } from './HeroM';
import { HERO_STATUS } from './ids';

const MARK = 'bondMark';
const OVER_THE_HEAD = 170;
const ON_TOP = 100;
const SECONDS = 2;

/** As a battle begins, the player's hero shows the name of the battle array that stands behind him. */
export const bondShow: BondService = {
  refreshPartnerRelate(side, groups, figures) {
    const heroId = RoleM.I.d.Show_HeroId;
    const bondId = HeroM.I.gBond(heroId)?.BondId ?? 0;
    if (side !== 0 || HeroM.I.getBondStatus(bondId) !== HERO_STATUS.USE) return;
    const { downIds = [], dowPos = [] } = groups[UNIT_TYPE.Hero] ?? {};
    const figure = figures[dowPos[downIds.indexOf(heroId)]];
    if (!figure || figure.getChildByName(MARK)) return;
    const mark = Object.assign(new Node(MARK), { y: OVER_THE_HEAD, transient: true });
    setSprite(mark.addComponent(Sprite), `i/m/hero/team_${bondId}`);
    figure.addChild(mark, ON_TOP);
    mark.runAction(act.sequence(act.wait(SECONDS), act.fadeOut(0.4), act.destroySelf()));
  },
  refreshRelationEnemyRelate(_groups, figures, _killed, seat) {
    if (seat !== undefined) figures[seat]?.getChildByName(MARK)?.destroy();
  },
};
