import { AiaPly } from './AiaPly';

/** The figure of a player. */
export class Role extends AiaPly {}
