export enum SmallKind {
  signIn = 119_430,
  yearShop,
  dice,
}

export enum ThrowType {
  once = 1,
  five,
}

export const THROWS = { [ThrowType.once]: 1, [ThrowType.five]: 5 };
