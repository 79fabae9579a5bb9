/** The rich texts of the windows in which pills are eaten. */

export const gainLine = (name: string, value: number) => `<color=#8d4a2c>${name}</c><color=#12a710>+${value}</c>`;
export const shareLine = (part: number, whole: number) => `<color=#12a710>${part}</c><color=#8d4a2c>/${whole}</c>`;
