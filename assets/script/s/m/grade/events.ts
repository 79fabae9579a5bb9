import type { GradeUpType } from './FuncType';

declare module '#m/net/EId' {
  interface Events {
    /** `GradeM.UserGrade` has new records. */
    On_UserGrade: [];
    /** A step of the line `T` has succeeded. Its new record is in already. */
    On_UserGradeUp: [step: { T: number; F: GradeUpType }];
    /** A feature that shows its own pills in `DeLiaS` or `DeZhuL` has new figures for them. */
    On_Pills_Change: [];
  }
}
