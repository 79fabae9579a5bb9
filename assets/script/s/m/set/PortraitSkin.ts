/** The skin kinds of the settings window. */
export enum PortraitSkin {
  Head = 11076,
  HeadFrame = 11077,
  ChatFrame = 11078,
}
