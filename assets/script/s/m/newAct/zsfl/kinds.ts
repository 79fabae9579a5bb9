export const CHANNEL_GIFT_KIND = 122_300;
