declare module '#m/net/EId' {
  interface Events {
    /** A mark was activated or awakened. */
    On_ShengHenLevelUp: [];
    On_ShengWuSmelt: [];
    On_ShengHSkillUp: [skillPos: number];
  }
}

export {};
