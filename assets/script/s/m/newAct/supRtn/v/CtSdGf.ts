import { TaskPage } from '#s/m/newAct/com/v/TaskPage';

/** The gifts for spending. The recharge turntable's window has them too. */
export class CtSdGf extends TaskPage {}
