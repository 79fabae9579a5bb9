import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { stringOutput } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { HERO_STATUS } from '#s/m/hero/ids';
import { setOfRow } from '#s/m/hero/v/sets';
import { SkillM } from '#s/m/skill/SkillM';
import { PInfoM } from '../../PInfoM';

const STATES = {
  [HERO_STATUS.USE]: inGreen('上阵'),
  [HERO_STATUS.IDLE]: inGreen('闲置'),
  [HERO_STATUS.UNUSE]: '<color=#ff3333>未激活</c>',
};

/** The battle array (战阵) of the bond of another player's chosen hero. */
export class PHrBtA extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<PHrBtA>({ prefabName: 'p/m/player/info/PHrBtA', title: '战阵' });
  }

  circleName!: Label;
  circleDesc!: RichText;
  role1!: Node;
  role2!: Node;
  role3!: Node;
  curAtrr!: AttrBlock;
  currAtrr!: RichText;

  override start(): void {
    const player = PInfoM.I;
    const { BondId = 0, Name = '' } = player.gBond(player.curHeroId) ?? {};
    const { Lev = 0, SpeSkill } = player.getBondInfo(BondId) ?? {};
    player.showThreeRole(this);
    this.circleName.string = Name;
    this.circleDesc.string = `<color=#8D4A2C>该战阵处于${STATES[player.getBondStatus(BondId)]}状态</c>`;
    this.curAtrr.show(setOfRow(Config.I.Cfg_HeroBondLevelUp[`${BondId}_${Lev || 1}`])?.mul(Math.sign(Lev)));
    this.currAtrr.string = SpeSkill?.L ? specialText(BondId, SpeSkill.L) : '无';
  }
}

/** Line k speaks of bond k, and is grey while that bond is not whole. */
function specialText(bondId: number, level: number): string {
  const text = SkillM.I.gDescYX(Config.I.Cfg_BondSkilLevelUp[`${bondId}_${level}`]?.SkillId ?? 0, level);
  const isOff = (bond: number) => bond <= bondId && !PInfoM.I.isBondActive(bond);
  return text
    .split('\n')
    .map((line, at) => (isOff(at + 1) ? stringOutput(line, '#808080') : line))
    .join('\n');
}
