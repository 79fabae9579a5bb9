import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { SkinRules } from '#s/com/v/SkinPage';
import { dragonSkills, fightSkill, warGodSkill } from '#s/com/v/skinSkillLists';
import { goldSkinHasWork } from '#s/m/skin/chances';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import { backdropOf } from '#s/m/skin/pictures';
import type { SInfo } from '#s/m/skin/SInfo';
import { FuncType } from '../../FuncType';
import { GradeSkin } from './GradeSkin';

const WAR_GOD_BASE_SKILL = 501;

/** The skins of one function type in five tabs, with the war gods' gold change. */
export class DeSkin extends GradeSkin {
  static Show(type: number, defaultId = 0): void {
    UIMgr.I.showWindowFrameBig<DeSkin>({ prefabName: 'p/m/grade/DeSkin' }, type, defaultId);
  }

  override init([type, defaultId]: unknown[]): void {
    setSprite(this.page.backdrop, backdropOf(Number(type)));
    super.init([type, true, defaultId]);
  }

  override itemRedState(skin: SInfo): boolean {
    return goldSkinHasWork(skin);
  }

  override stSkin(skin: SInfo): void {
    const type = this.GRADE_TYPE;
    if (type === FuncType.DrgTrain) this.page.skills.show([...dragonSkills(skin), ...this.initIncrease(skin)]);
    else if (type !== FuncType.Warrior && type !== FuncType.YanJa) super.stSkin(skin);
    else {
      const skills = this.model.gSSkillMars(skin.id, skin.cGoldUp, skin.goldCInfo);
      const isLone = type === FuncType.YanJa || (!skin.cGoldUp && skills.at(0)?.id === WAR_GOD_BASE_SKILL);
      const shown = type === FuncType.Warrior ? warGodSkill : fightSkill;
      const own = (isLone ? skills.slice(-1) : skills).map((skill) => shown(skin, skill));
      this.page.skills.show([...own, ...this.initIncrease(skin)]);
    }
  }

  /** The chosen skin stays, so that it can be raised again and again. */
  protected override followBag(): void {}

  protected override rules(): SkinRules {
    // Another type's extension must not be sent as a war god's.
    const { name = '星变', functionId = FuncType.GoldChange } = EXTENSION_KINDS[this.GRADE_TYPE] ?? {};
    return {
      ...super.rules(),
      hasQuietTabs: false,
      coolDown: ['deskinhua', 'deskinnoh', '您的操作过快'],
      extension: {
        functionId,
        raising: name,
        button: (isActive) => (isActive ? '开始' : '激活') + name,
        mark: 'star',
        open: (skinId) => Link.I.To(functionId, skinId) && this.colse(),
        activated: () => E.I.onE(EId.On_WarriorGoldChaItemRed),
      },
    };
  }
}
