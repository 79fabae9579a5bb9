import { MCBMI2 } from './MCBMI2';

/** A place of the prize preview: the prizes without the coloured ground. */
export class MCBMI4 extends MCBMI2 {}
