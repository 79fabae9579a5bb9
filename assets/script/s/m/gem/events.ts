declare module '#m/net/EId' {
  interface Events {
    /** A lamp has arrived, or a stone of the own one (user 0) has changed. */
    On_Gem_StoneInfo: [userId: number];
    On_Gem_Active: [];
    On_Gem_Wish: [];
    /** The own tasks of the PiXiu or the amulet have changed. */
    On_Gem_TaskCge: [];
    On_Gem_OthTaskCge: [userId: number];
  }
}

export {};
