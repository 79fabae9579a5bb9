export {};

declare module '#m/net/EId' {
  interface Events {
    /** The role has learnt or raised a skill. */
    On_Role_Skill_Change: [];
    On_Role_Buff_Change: [];
  }
}
