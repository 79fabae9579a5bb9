/*
 * Checks in a browser how typefaces and music that come late still take effect. Each test takes a
 * look or a measurement first, lets the awaited thing happen, and then expects a different result.
 * The code given to `evaluate` runs in the page, so it gets the game's modules as its argument and
 * can hand back only plain data.
 */
import { expect, test } from 'vitest';
import type * as sound from '#m/mgr/AudEng';
import { type Client, openGame } from './support/journey';

test('a text that was drawn before its typeface arrived is measured and drawn again', async () => {
  // The route below waits for this promise, so the test itself decides when the typeface arrives,
  // after the first look has been taken.
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const game = await openGame({
    query: { kit: 0 },
    before: async (_player, page) => {
      await page.route(/brush.*woff2/, (route) => arrival.then(() => route.continue()));
    },
  });
  await game.see('root');
  await game.evaluate(({ Label, Node, stage }: Client) => {
    stage.canvas.addChild(new Node('title'));
    Object.assign(stage.canvas.need('title').addComponent(Label), { fontFamily: 'brush', string: '确定 120' });
  });
  const look = async () => {
    await game.see('title/labelLayout');
    // The label's text is drawn on a canvas of its own. Width and pixels are taken together: the
    // first shows that it was measured again, the second that it was redrawn.
    return game.evaluate(({ Sprite, stage }: Client) => {
      const image = stage.canvas.need('title/labelLayout', Sprite);
      return { width: image.node.width, pixels: (image.spriteFrame!.texture.source as HTMLCanvasElement).toDataURL() };
    });
  };
  const before = await look();
  arrive();
  await expect.poll(async () => (await look()).width, { timeout: 15_000 }).not.toBe(before.width);
  expect((await look()).pixels).not.toBe(before.pixels);
});

test('the rarer letters of a typeface are fetched by the first text that has one, and then drawn', async () => {
  const fetched: string[] = [];
  const game = await openGame({
    query: { kit: 0 },
    before: (_player, page) => page.on('request', (request) => fetched.push(request.url())),
  });
  await game.see('root');
  await game.until('the first typefaces', () => game.ask('isSettled'));
  // The supplements have a digit after the name, as in `type/brush-20`. None may be fetched while
  // no text needs one.
  expect(fetched.join()).not.toMatch(/type\/\w+-\d/);
  const [before, after] = await game.evaluate(async ({ loader, typefaces }: Client) => {
    // Only the rest of the catalog says which letters are rare.
    loader.loadSupplements(() => false);
    await loader.typefacesReady;
    // Takes the last letter that the supplement lists, so the test does not depend on a particular
    // one.
    const [letter] = loader.catalog.supplements!['f/type/brush-20'].characters.slice(-1);
    const font = { family: 'brush', size: 40, bold: false };
    const look = () => {
      const context = document.createElement('canvas').getContext('2d')!;
      typefaces.apply(context, font);
      context.fillText(letter, 0, 50);
      return context.canvas.toDataURL();
    };
    const standIn = look();
    // Measuring is what makes the letter wanted. `typefacesReady` is therefore read again
    // afterwards, and the second look waits for the supplement.
    typefaces.measurer(font)(letter);
    await loader.typefacesReady;
    return [standIn, look()];
  });
  expect(after).not.toBe(before);
});

test('music that was asked for before the first tap is heard after it', async () => {
  const game = await openGame({ query: { kit: 0 } });
  await game.see('root');
  await game.evaluate(({ AudEng }: Client<typeof sound>) => {
    // Listens in on whatever reaches the loudspeaker.
    const { connect } = AudioNode.prototype;
    // Whatever is joined to the loudspeaker is joined to an analyser too. The original `connect`
    // is used for both, so the replacement does not call itself, and the sound still goes where it
    // was meant to.
    AudioNode.prototype.connect = function (this: AudioNode, target: AudioNode) {
      if (target instanceof AudioDestinationNode) {
        const ear = this.context.createAnalyser();
        Reflect.apply(connect, this, [ear]);
        Object.assign(globalThis, { ear });
      }
      return Reflect.apply(connect, this, [target]);
    } as typeof connect;
    AudEng.I.onBGVolChange(1);
    AudEng.I.playBgMusic(1);
  });
  const loudness = () =>
    game.evaluate(() => {
      const samples = new Float32Array(1024);
      // Until something has been joined to the loudspeaker there is no `ear`; the samples then
      // stay zero and the loudness is 0.
      (globalThis as { ear?: AnalyserNode }).ear?.getFloatTimeDomainData(samples);
      return Math.max(...samples);
    });
  await expect.poll(() => game.evaluate(({ audio }: Client) => audio.isMusicPlaying), { timeout: 15_000 }).toBe(true);
  expect(await loudness()).toBe(0);
  // Browsers hold back sound until the user has acted on the page. This click is that act, so the
  // silence checked above must end after it.
  await game.page.mouse.click(5, 5);
  await expect.poll(loudness, { timeout: 15_000 }).toBeGreaterThan(0.005);
});
