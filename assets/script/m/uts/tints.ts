/** Parts of rich texts in the game's colours: `还差${inRed(3)}次`. What a player typed goes through `escapeRichText` first. */
export const tinted = (text: string | number, color: string) => `<color=${color}>${text}</c>`;

// On paper.
export const inGreen = (text: string | number) => tinted(text, '#12a710');
export const inRed = (text: string | number) => tinted(text, '#ff3e40');
export const inBrown = (text: string | number) => tinted(text, '#8d4a2c');
export const metOrNot = (text: string | number, isMet: boolean) => (isMet ? inGreen(text) : inRed(text));

// On dark plates and pictures.
export const inLime = (text: string | number) => tinted(text, '#46ff69');
export const inYellow = (text: string | number) => tinted(text, '#f3f049');
