import { TaskPage } from '#s/m/newAct/com/v/TaskPage';

/** The big rebate. */
export class ToRgRt extends TaskPage {}
