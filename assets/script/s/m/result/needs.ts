/** What the results of fights ask of other features. */
export {};

declare module '#s/uts/plugs' {
  interface DomainPlug {
    /** A guide of the domain is pending, and its fights show no result. */
    readonly isNeedGuide?: boolean;
    readonly isNeedGuideNY?: boolean;
  }

  interface PetPlug {
    readonly petLis: readonly unknown[];
  }

  interface SectPlug {
    /** The god test has been fought. */
    testFightF: boolean;
  }

  interface Plugs {
    SectM: SectPlug;
    /** The first recharge. */
    FstPM: { canShow(): boolean; hadBuy(): boolean };
    /** The peak contest's final: the placing, and its prize as an item list. */
    peakFinal(): { final_MC: number; prize: string };
    /** The peak contest's view; `I` is null while it is closed. */
    TopCpt: { readonly I: object | null };
  }
}
