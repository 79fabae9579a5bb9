/** What a role may be called, at its creation and ever after. */
export const LONGEST_NICK = 8;

const FORBIDDEN = /[`@~!#$^&*()=|{}':;,[\].<>/?《》！￥…（）—【】‘；：”“。，、？ ]/;

export const hasForbiddenSign = (nick: string): boolean => FORBIDDEN.test(nick);
export const FORBIDDEN_SIGN = '角色名称不能含有特殊符号';
