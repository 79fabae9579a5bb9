import type { BodyPart } from './body/SkBodM';

declare module '#m/net/EId' {
  interface Events {
    /** The role has learnt or raised a skill. */
    On_Role_Skill_Change: [];
    On_GodSkill_Change: [activeIds: string[]];
    On_Role_Talent_Change: [];
    On_Role_Body_Change: [];
    /** A part of the body has been chosen. */
    On_LtSelShow: [part: BodyPart];
  }
}
