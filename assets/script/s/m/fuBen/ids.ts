export enum DungeonFn {
  window = 10008,
  material = 115_000,
  trial = 11152,
  dig = 11154,
  team = 11157,
  teamAdvance = 11158,
  teamPetGear = 11176,
  teamStarChart = 11177,
}

export enum DungeonBadge {
  FuBen_Material = 460_000,
  FuBen_Trial,
  FuBen_Dig,
  FuBen_Team,
}

/** What tasks can count. */
export enum DungeonCounter {
  materialRuns = 115_000,
  trialRuns,
  digs,
  teamRuns,
}
