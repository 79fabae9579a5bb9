export {};

declare module '#m/net/EId' {
  interface Events {
    /** True when the first counted window opens, false when none is left. */
    On_windowNumChange: [anyOpen: boolean];
    On_windowBigOpenNumChange: [bigWindows: number];
    /** Every open drop-down closes. */
    On_Comb_Close: [];
    /** An entry was tapped: the open drop-down takes it. */
    On_Comb_Sel: [index: number];
    On_Comb_Show: [];
    /** A drop-down has a new choice for its view to apply. */
    On_Comb_Info: [index: number];
  }
}
