import type { RoleBodyPart } from '#types/proto';

/** Lighting the last one begins the next stage, with none lit. */
export const POINTS_PER_STAGE = 8;

/** How many shares of its attributes a part gives: one for the activation, and one for each point. */
export const sharesOf = ({ Level, Point }: RoleBodyPart) => 1 + (Level - 1) * POINTS_PER_STAGE + Point;
