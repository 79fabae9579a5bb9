/** What the mecha's pages draw alike. */
import type { Label, Node, RichText, Sprite } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { SkItem } from '#s/com/v/SkItem';
import { SkillM } from '#s/m/skill/SkillM';
import type { YJSuitInfo } from '../records';

/** At level 0 the skill is locked, and its first level is described. */
export function drawSkill(cell: SkItem, name: Label, words: RichText, skillId: number, level: number): void {
  const { Icon = 0, Quality = 0, Name = '', Desc = '' } = SkillM.I.describe(skillId, level || 1) ?? {};
  cell.fill({ Icon, Quality, Lock: level === 0 });
  name.string = `${Name} Lv.${level}`;
  words.string = Desc;
}

/** Without a condition the skill is at its top. */
export function showSkillTip(skillID: number, level: number, kind: string, condition?: string | 0): void {
  const { Icon: icon = 0, Name: name = '', Desc = '' } = SkillM.I.describe(skillID, level || 1) ?? {};
  const next = level && condition ? `\n下一级：${condition}` : '';
  Views.CSkTp1.Show({ icon, name, lv: level || 1, skillID }, kind, level > 0, Desc + next, condition || '');
}

/** A suit without a picture of its own is known by its first piece. */
export function showSuitIcon(icon: Sprite, { Typ, SuitItemId }: YJSuitInfo): void {
  setSprite(icon, `i/m/yanJia/img_yj_ta${Typ}`, null, 'png', () => setItemIcon(icon, SuitItemId[0]));
}

/** Hands the holder's page to `fill`, once it has been loaded. */
export function showPage(parent: Node, prefabName: string, fill: (page: Node) => void): void {
  const [page] = parent.children;
  const callFunc = (loaded: Node) => {
    if (loaded !== parent.children[0]) loaded.destroy();
    fill(parent.children[0]);
  };
  if (page) fill(page);
  else UIMgr.I.createUi({ prefabName, parent, callFunc });
}
