export enum ChatFn {
  /** The guide that has the player say a first line. */
  firstLine = 10_018,
  cross = 10_019,
  blacklist = 11_090,
}

/** The links of shown things. */
export enum ChatLinkFn {
  pet = 123,
  item = 124,
  equipment = 125,
  medal = 127,
  place = 128,
  title = 129,
}
