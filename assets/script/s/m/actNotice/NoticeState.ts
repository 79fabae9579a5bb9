export enum NoticeState {
  Close = 0,
  /** Only its icon. */
  Show = 1,
  /** Its window opens when it arrives. */
  ShowAndOpen = 2,
}
