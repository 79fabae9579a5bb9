import { escapeRichText } from '#engine';
import { StringFormat } from '#m/uts/placeholders';

/** A report's template with what the server names, which may hold a player's own words. */
export const filled = (template: string, text = '') => StringFormat(template, escapeRichText(text));
