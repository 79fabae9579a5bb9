export enum OverviewFn {
  overview = 15_202,
}

/** The client messages with the rules of the four events. */
export const RULES = { domain: 20_153, gate: 20_185, race: 20_205, tournament: 20_301 };
