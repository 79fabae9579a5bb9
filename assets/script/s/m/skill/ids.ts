/** The pages of the skills tab, in their order. */
export enum SkillFn {
  skills = 801,
  magic = 802,
  talents = 803,
  body = 804,
}

/** What tasks can count. */
export enum SkillCounter {
  /** The levels of all the role's skills together. */
  levels = 106_050,
  talentLevel = 106_051,
  bodyPoints = 106_052,
}
