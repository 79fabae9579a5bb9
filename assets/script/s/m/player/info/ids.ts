export enum PlayerInfoFn {
  attributeSheet = 51,
}
