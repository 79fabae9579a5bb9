export enum PetMasterKind {
  window = 122_810,
  group,
}
