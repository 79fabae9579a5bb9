/** One magic as the pages show it. */
export class RoleGodSkill {
  Id = 0;
  SkillId = 0;
  Icon = 0;
  Quality = 0;
  Circle = 0;
  Name = '';
  /** What it takes to activate it. */
  Reborn = 0;
  Break = 0;
  Realm = 0;
  Desc = '';
  Open = false;
  CanActive = false;
  /** How divine forging would raise it. */
  SdDesc = '';

  constructor(source: Partial<RoleGodSkill> = {}) {
    for (const field of Object.keys(this) as (keyof RoleGodSkill)[]) {
      Object.assign(this, { [field]: source[field] ?? this[field] });
    }
  }
}
