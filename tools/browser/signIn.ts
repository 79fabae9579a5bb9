import type { Target } from './Sight';

/** What the headless game and the one in a browser can both do. */
interface Hand {
  shows(target: Target): boolean | Promise<boolean>;
  tap(target: Target): Promise<void>;
  type(target: Target, text: string): Promise<void>;
}

/**
 * App shells and mini games stop at the login screen, where a page with a kit goes straight on. Gives what to call
 * until the game begins; the notice comes over the start button a moment later, and always.
 */
export function signIn(game: Hand): () => Promise<void> {
  const taps = ['LogInNotice/Close2', 'startGame/BtnStart'];
  let hasTyped = false;
  return async () => {
    if (!hasTyped && (await game.shows('accountLogin/password'))) {
      hasTyped = true;
      await game.type('accountLogin/account', '道友');
      await game.type('accountLogin/password', 'secret');
      await game.tap('accountLogin/BtnSubmit');
    } else if (taps.length > 0 && (await game.shows(taps[0]))) {
      await game.tap(taps.shift()!);
    }
  };
}
