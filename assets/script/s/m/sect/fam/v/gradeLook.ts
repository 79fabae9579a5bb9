import type { Sprite } from '#engine';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { SectM } from '../../SectM';
import { type FamilyGrade, GradeKind } from '../Family';

/** A bonus or a halo at one of its grades. */
export function gradeLook({ type, Id }: FamilyGrade, grade: number) {
  if (type === GradeKind.bonus) {
    const { buff_Cfg, buff_Desc } = SectM.I.family.getIncreaseInfo(Id, grade);
    return { icon: buff_Cfg?.Icon, quality: buff_Cfg?.Quality ?? 0, name: buff_Cfg?.Name ?? '', text: buff_Desc };
  }
  const { halo_skill, Quality, skill_Desc } = SectM.I.family.getHaloDesc(Id, grade);
  return { icon: halo_skill?.SkillIconID, quality: Quality, name: halo_skill?.SkillName ?? '', text: skill_Desc };
}

export function drawGrade(record: FamilyGrade, picture: Sprite, frame: Sprite): ReturnType<typeof gradeLook> {
  const look = gradeLook(record, record.curLev);
  setSprite(picture, `i/m/sklIcn/sklIcn/${look.icon}`);
  setSprite(frame, getBorderImg(look.quality));
  return look;
}
