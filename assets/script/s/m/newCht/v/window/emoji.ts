import type { Row } from '#m/cfg/Config';

export type Emoji = Row<'Cfg_Emoj_D'>;

export const emojiPicture = ({ Group, AnimId }: Emoji) => `i/m/newCht/emoji${Group + 1}/${AnimId}`;
