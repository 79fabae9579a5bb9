/** One of each. */
export const LOGIN_GIFT = [67, 1130, 1601, 102001, 2];
