import { type Node, RichText } from '#engine';
import { showEach } from '#m/ui/cells';

/** Fills a table of texts, line by line. A column whose heading is empty is left out. */
export function showTable(holder: Node, lines: readonly (readonly string[])[]): void {
  showEach(holder, lines, (line, texts) => {
    showEach(
      line,
      texts.filter((_, column) => lines[0][column]),
      (cell, text) => {
        cell.need('text', RichText).string = text;
      },
    );
  });
}

export const heading = (text: string) => `<color=#ffd877>${text}</c>`;
