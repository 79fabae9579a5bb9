export const SSBOSS_KIND = 119_170;
