import { instantiate, type Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { DragonM } from '#s/m/dragon/DragonM';
import { FairyM } from '#s/m/fairy/FairyM';
import type { SkillInfo } from '#s/m/fairy/records';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import type { MarsSkinSkillData } from '#s/m/grade/records';
import { MarsM } from '#s/m/mars/MarsM';
import { PetM } from '#s/m/pet/PetM';
import { SkillM } from '#s/m/skill/SkillM';
import type { Pet2 } from '#types/proto';

/** The skills that come with an item, in the terms of the feature that they belong to. */
export type GrantedSkills =
  | { of: 'pet'; pet: Pet2; skills: { id: number; kind: number; desc: string }[] }
  | { of: 'fairy'; skills: SkillInfo[] }
  | { of: 'fairyBoy'; skills: { desc: string; icon: string; frame: number }[] }
  | { of: 'warGod'; isWarrior: boolean; skills: MarsSkinSkillData[] };

interface SkillRow {
  text: string;
  /** The row grows with a longer text. */
  height: number;
  dress(icon: Node): void;
}

const ICONS = {
  pet: 'p/com/pet/PetSIt',
  fairy: 'p/m/fairy/com/FSkItm',
  fairyBoy: 'p/m/fairy/com/FCSkItm',
  warGod: 'p/m/mars/com/MarSkl',
};
const ROW_HEIGHT = 120;
/** A war god's skin of this quality has its skill at level 0. */
const SKIN_QUALITY_BASE = 3;

const heightFor = (text: string) => Math.max(100, 30 * Math.ceil(text.length / 12));

function rowsOf(granted: GrantedSkills): SkillRow[] {
  switch (granted.of) {
    case 'pet':
      return granted.skills
        .toSorted((a, b) => a.kind - b.kind)
        .map(({ id, kind, desc }) => ({
          text: desc,
          height: ROW_HEIGHT,
          dress: (icon) => Views.PetSIt.of(icon)?.fill(granted.pet, id, kind, { showName: false, tappable: false }),
        }));
    case 'fairy':
      return granted.skills.map((skill) => ({
        text: skill.Desc,
        height: ROW_HEIGHT,
        dress: (icon) => Views.FSkItm.of(icon)?.upUi(skill, true, false),
      }));
    case 'fairyBoy':
      return granted.skills.map((skill) => {
        const text = skill.desc.replace(/<[^>]*>/g, '');
        const dress = (icon: Node) => {
          setSprite(icon.need('iIcon', Sprite), skill.icon);
          setSprite(icon.need('iBorder', Sprite), `i/com/b/sk_${skill.frame}`);
        };
        return { text, height: heightFor(text), dress };
      });
    case 'warGod':
      return granted.skills.map((skill) => ({
        text: skill.desc,
        height: heightFor(skill.desc),
        dress: (icon) => Views.MarSkl.of(icon)?.upUi(skill, false, null, granted.isWarrior),
      }));
  }
}

function skillsOf(row: ItemRow): GrantedSkills | null {
  const skinSkill = String2Item(row.ActiveSkillId).id;
  if (skinSkill) {
    const desc = SkillM.I.gDesc(skinSkill, row.Quality - SKIN_QUALITY_BASE);
    const { SkillIconID: icon = 0, SkillName: name = '' } = Config.I.getSkillInfoById(skinSkill) ?? {};
    const skill = { id: skinSkill, name, desc, icon };
    return { of: 'warGod', isWarrior: true, skills: [skill] };
  }
  const partners = [PetM.I, FairyM.I, FayBoyM.I, MarsM.I, DragonM.I];
  return partners.map((partner) => partner?.skillsOfItem(row)).find(Boolean) ?? null;
}

/** Fills copies of the list's first row with the skills that the item brings, and answers how many there are. */
export function showSkills(row: ItemRow, list: Node): number {
  const granted = skillsOf(row);
  if (!granted) return 0;
  const skills = rowsOf(granted);
  showEach(list, skills, (line, { text, height, dress }) => {
    const words = line.need('lab', RichText);
    words.string = text;
    line.height = Math.max(height, words.node.height);
    const show = (icon: Node) => {
      line.need('icon').addChild(icon);
      dress(icon);
    };
    ResMgr.I.getPrefab(ICONS[granted.of], (prefab) => show(instantiate(prefab)), line);
  });
  return skills.length;
}
