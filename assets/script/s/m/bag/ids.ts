export enum BagFn {
  bag = 45,
  smelt = 49,
}
