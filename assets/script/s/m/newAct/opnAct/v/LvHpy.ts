import { TaskPage } from '#s/m/newAct/com/v/TaskPage';

/** The prizes for reaching a level, a page of the welfare window. */
export class LvHpy extends TaskPage {}
