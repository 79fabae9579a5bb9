export const CHALLENGE_KIND = 122_830;
export const CHALLENGE_RULES = 20_074;
