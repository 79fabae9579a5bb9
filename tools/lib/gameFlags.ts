/** For a Node.js that plays headless games: they make and drop thousands of nodes, which one thread collects cheapest. */
export const GAME_FLAGS = ['--min-semi-space-size=64', '--max-semi-space-size=64', '--single-threaded-gc'];
