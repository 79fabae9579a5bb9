export const asked = (text: string) => `<color=#8d5d2c>${text}</c>`;
