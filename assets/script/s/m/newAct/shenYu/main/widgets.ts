/**
 * The places on the domain's main screen. Whoever builds one of these layouts needs no entry elsewhere: the screen loads
 * it into the node of that name as soon as there is such a layout.
 */
const FOLDER = 'p/m/newAct/shenYu/main/';
export const WIDGETS = {
  /** The column of buttons at the left edge, growing downwards. */
  menu: `${FOLDER}SyMenu`,
  /** Reports and income that wait, beside the column. */
  notices: `${FOLDER}SyNoti`,
  /** What the season is doing now, below the stage. */
  season: `${FOLDER}SYYGI`,
  /** The main task, above the chat. */
  MainTask: `${FOLDER}SYTask`,
  /** The buffs that the player has, below the top bar. */
  buffs: `${FOLDER}SYBuff`,
};
