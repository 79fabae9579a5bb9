export enum ChatFn {
  cross = 10_019,
}
