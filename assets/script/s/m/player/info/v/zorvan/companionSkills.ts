/** What the pages of the viewed player's chosen spirit companion, and its skin window, draw alike. */
import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { gtSkId } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { SkItem } from '#s/com/v/SkItem';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import type { SkillData } from '#s/m/grade/records';
import { SkillOwner } from '#s/m/role/ghost/ids';
import { skillRows } from '#s/m/role/ghost/rows';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { PInfoM } from '../../PInfoM';

const AURA_FRAME_RATE = 10;

/** Draws the skin that it or its weapon wears, else its own. One that no list shows is drawn, too. */
export function showCompanion(holder: Node, type: number, ownSkin = 0) {
  const id = PInfoM.I.gSkinId(type) || ownSkin;
  const row = Config.I.Cfg_Skin_Data[id];
  const skin = PInfoM.I.gSInfo(id, true);
  if (row) showSkinFigure(holder, type, skin ?? { id, aId: gtSkId(row.AnimId), goldCInfo: undefined });
  return row;
}

/** The rows of its own skills, or of its weapon's, each with its record. */
export function companionSkills(owner: SkillOwner) {
  const { ghosts, currIdx } = PInfoM.I;
  const rows = skillRows(currIdx + 1).filter(({ IsSelf }) => IsSelf === owner);
  return rows.map((row) => {
    const record = ghosts.skillRecord(row);
    return { row, record, isLearnt: Boolean(ghosts.currZVNData().Zorvan.Unlock && record?.Unlock) };
  });
}

export function skillsOf(owner: SkillOwner): SkillData[] {
  const line = PInfoM.T(FuncType.Zorvan);
  const companion = PInfoM.I.currZVNData();
  return owner === SkillOwner.weapon ? line.gSkilInfZVLW(companion) : line.gSkilInfZV(companion);
}

export function onGhoSKill(owner: SkillOwner, index: number): void {
  const skill = skillsOf(owner)[index];
  if (!skill) return;
  const needed = companionSkills(owner)[index]?.row.Unlock ?? 0;
  const isActive = PInfoM.I.currZVNData().Zorvan.Level >= needed && skill.lv > 0;
  const [kind, condition] =
    owner === SkillOwner.weapon ? ['灵武技能', ''] : ['Zorvan技能', `<color=#FF3E40>Zorvan等级达到${needed}级</c>\n`];
  Views.CSkTp1.Show(skill, kind, isActive, PInfoM.I.gDescZV(skill.skillID, skill.lv + 1), condition);
}

/** The skin that can be transformed, while it is worn in that form. */
export function transformedSkin(): SInfo | undefined {
  const { ghosts } = PInfoM.I;
  return ghosts.gradeModel.gSkinList().find(({ id }) => ghosts.gSkinIsHuan(id));
}

/** The first button has the skin's own skill, the second the same as it is lent to the role. */
export function showTransformSkills(buttons: readonly Node[], skin: SInfo | undefined): void {
  const type = ZORVAN_SKINS[PInfoM.I.currIdx];
  const line = skin && PInfoM.I.gSkinIsHuan(skin.id) ? skin.goldCInfo : undefined;
  const skill = line && SkinM.I.gFairyMarsNorSkill(line, type);
  for (const [at, button] of buttons.entries()) {
    button.active = Boolean(skill?.curIcon);
    if (!skin || !skill) continue;
    button
      .need('skill/SkItem', SkItem)
      .fill({ Icon: skill.curIcon, Quality: skill.qua, Level: skill.curLv, Lock: !skill.state });
    showDarkRainBow((at ? '融灵·' : '') + skill.name, button.need('name', Label), skill.qua);
    setTap(button, () => Views.GhtSkilTip.Show(skill, skin, type, at + 1, true));
  }
}

export function gradeEffect(holder: Node, skin: SInfo | undefined): void {
  const aura = skin && PInfoM.I.gSkinIsHuan(skin.id) && PInfoM.I.ghosts.auraOf(skin);
  if (aura) loopOn(holder, aura, AURA_FRAME_RATE);
  else emptyHolder(holder);
}
