/** What is drawn over what on the domain's map. Its row is added, so that things further down come later. */
export enum MapOrder {
  SSearchBuild = 100,
  standRole = 200,
  meRole = 300,
  SBuild = 400,
  guide = 500,
}
