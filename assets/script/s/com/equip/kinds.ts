/** Who owns a set of equipment. Each is the `ObjType` of its items; a hero's set goes by `FuncType.Hero`. */
export enum EquipFuncId {
  /** The merged fairy. */
  TXHT = 28,
  /** The mecha. */
  YJXT = 15000,
}

export enum BreakKind {
  Equipment = 1,
  Stone = 2,
}

export enum MosaicKind {
  Inlay = 1,
  Replace = 2,
  Raise = 3,
}

export const PARTS = [1, 2, 3, 4, 5, 6];
export const SOCKETS = [1, 2, 3, 4, 5];
