export enum FriendFn {
  friends = 78,
  /** The same window, at the tab that the jump names. */
  friendsAt = 11_091,
}

export enum FriendBadge {
  Friend_Entry = 452_050,
}

export enum Relation {
  none,
  followed,
  fan,
  mutual,
  enemy,
}

export enum FriendTab {
  follows,
  fans,
  blacklist,
  recommended,
  enemies,
}

/** The two digits of an entry's gift state. */
export enum Giving {
  open = 1,
  sent = 2,
}

export enum Receiving {
  nothing = 1,
  waiting = 2,
  taken = 3,
}
