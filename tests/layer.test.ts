/** What only a real browser can show of the 2D layer: the mouse, an input method, pixels, a lost graphics context. */
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { enterGame, type GamePage, openGame, playground } from './support/journey';

test('a player scrolls ten thousand rows, taps in them and types Chinese', async () => {
  const game = await enterGame();
  await game.run((await playground()).site.scripts.samples);

  await game.run('__probe.client.openSample("big", [])');
  await game.tap('WinFrm/tabs/1');
  await game.drag('tasks', 0, -400);
  await game.gone('task0');
  expect(await game.shows({ text: '前往第' }), 'a drag is no tap').toBe(false);
  await game.evaluate(() => __probe.find('tasks')?.$ScrollView?.scrollToBottom());
  await game.tap('task9999/go');
  await game.see({ text: '前往第10000项' });

  await game.run('__probe.client.openSample("form", [])');
  await game.tap({ text: '请输入道号' });
  await game.page.locator('input:focus').waitFor();
  const typed = () =>
    game.evaluate(({ stage, EditBox }) => stage.scene.getComponentsInChildren(EditBox).at(-1)?.string);
  const inputMethod = await game.page.context().newCDPSession(game.page);
  await inputMethod.send('Input.imeSetComposition', { text: 'yunyou', selectionStart: 6, selectionEnd: 6 });
  expect(await typed(), 'the spelling is not the text').toBe('');
  await inputMethod.send('Input.insertText', { text: '云游子' });
  await game.page.locator('input').dispatchEvent('keydown', { key: 'Enter', keyCode: 229 });
  expect(await game.page.locator('input').count(), "an input method's Enter is not the game's").toBe(1);
  await game.page.keyboard.press('Enter');
  await game.see({ text: '云游子', within: 'WinFS1' });
  expect(await game.page.locator('input').count()).toBe(0);

  await game.tap({ text: '云游子', within: 'WinFS1' });
  const isInFront = () =>
    game.page.locator('input:focus').evaluate((field) => {
      const { x, y } = field.getBoundingClientRect();
      return document.elementFromPoint(x + 1, y + 1) === field;
    });
  expect(await isInFront()).toBe(true);
  // Safari doesn't tell of the end of a spelling that is left unfinished.
  await game.page.locator('input:focus').dispatchEvent('compositionstart');
  await game.page.keyboard.insertText('客');
  await game.run('__probe.client.openSample("msgBox", [])');
  await game.until('the message box to cover the field', async () => !(await isInFront()));
  await game.tap('cancel');
  await game.see({ text: '云游子客', within: 'WinFS1' });

  await game.tap({ text: '云游子', within: 'WinFS1' });
  const resize = (height: number, [screenWidth, screenHeight]: number[]) =>
    inputMethod.send('Emulation.setDeviceMetricsOverride', {
      width: screenWidth,
      height,
      screenWidth,
      screenHeight,
      deviceScaleFactor: 1,
      mobile: false,
    });
  const height = () => game.page.locator('#game').evaluate((canvas) => canvas.clientHeight);
  const [upright, turned] = [
    [720, 1280],
    [1280, 720],
  ];
  await resize(300, turned);
  await game.until('the game to be as high as the turned phone', async () => (await height()) === 720);
  await resize(640, turned);
  await game.until('the game to fit the window without the keyboard', async () => (await height()) === 640);

  await resize(500, upright);
  const lowerEdge = () => game.page.locator('input:focus').evaluate((field) => field.getBoundingClientRect().bottom);
  await game.until('the field to rise above the keyboard', async () => (await lowerEdge()) <= 500);
  expect(await height()).toBe(1280);
  await game.tap({ text: '绿色及以下' });
  await game.see({ text: '红色及以下' });
});

test('a second finger neither taps nor disturbs the first', async () => {
  const game = await openGame({ query: { kit: 0 } });
  await game.see('root');
  await game.evaluate(({ stage, Node }) => {
    const pad = new Node('pad');
    pad.setContentSize(720, 1280);
    stage.canvas.addChild(pad, 999);
    for (const type of ['touchstart', 'touchend', 'touchcancel'] as const) {
      pad.on(type, (event) => console.log(`${type} ${Math.round(event.getLocation().x)}`));
    }
  });
  const screen = await game.page.context().newCDPSession(game.page);
  const [first, second] = [100, 500].map((x, id) => ({ x, y: 300, id }));
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [first] });
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [first, second] });
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [second] });
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  const heard = () => game.log.filter((line) => line.startsWith('touch'));
  await game.until('the first finger to lift', () => heard().length > 1);
  expect(heard()).toEqual(['touchstart 100', 'touchend 100']);
});

/** The colours of the screen at the middle of each of the test card's fields, and in one corner of the last. */
async function testCard(game: GamePage): Promise<string[]> {
  await game.ask('drawFrame');
  const picture = await game.page.screenshot({ clip: { x: 0, y: 590, width: 720, height: 100 } });
  const { data, info } = await sharp(picture).removeAlpha().raw().toBuffer({ resolveWithObject: true });
  const spots = [...[0, 1, 2, 3, 4, 5].map((field) => [60 + field * 100, 50]), [524, 14]];
  return spots.map(([x, y]) => data.toString('hex', (y * info.width + x) * 3, (y * info.width + x + 1) * 3));
}

test('every kind of picture is drawn, outlives its release while shown, and comes back after a lost context', async () => {
  const game = await openGame({ query: { kit: 0 } });
  await game.see('root');
  await game.evaluate(({ stage, Node, Sprite, SpriteFrame, Texture, RenderTexture, Mask, Graphics }) => {
    const plain = (colour: string) => {
      const surface = Object.assign(document.createElement('canvas'), { width: 8, height: 8 }).getContext('2d')!;
      surface.fillStyle = colour;
      surface.fillRect(0, 0, 8, 8);
      return Texture.from(surface.canvas);
    };
    const card = new Node('card');
    stage.canvas.addChild(card, 999);
    const field = (place: number, texture?: InstanceType<typeof Texture>) => {
      const node = new Node(`field${place}`);
      if (texture) node.addComponent(Sprite).spriteFrame = new SpriteFrame(texture);
      node.setContentSize(80, 80);
      node.x = place * 100 - 300;
      card.addChild(node);
      return node;
    };
    const red = plain('#ff0000');
    const packed = new RenderTexture(8, 8);
    packed.drawTextureAt(plain('#00ff00'), 0, 0);
    field(0, red).zIndex = 1;
    field(0, plain('#0000ff'));
    field(1, packed);
    field(2, red).$Sprite!.grey = true;
    field(3, plain('#ffffff')).color = '#ffff00';
    Object.assign(field(4).addComponent(Graphics), { fillColor: '#00ffff' }).circle(0, 0, 30).fill();
    field(5, packed);
    field(5, red).addComponent(Mask).type = 'ellipse';
  });
  const expected = ['ff0000', '00ff00', '4c4c4c', 'ffff00', '00ffff', 'ff0000', '00ff00'];
  expect(await testCard(game)).toEqual(expected);

  await game.evaluate(() => __probe.find('field2')?.$Sprite?.spriteFrame?.texture.destroy());
  await game.evaluate(async ({ screen }) => {
    const event = (type: string) => new Promise((done) => screen.canvas.addEventListener(type, () => setTimeout(done)));
    const context = screen.canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    await Promise.all([event('webglcontextlost'), context.loseContext()]);
    await __probe.drawFrame();
    await Promise.all([event('webglcontextrestored'), context.restoreContext()]);
  });
  expect(await testCard(game)).toEqual(expected);
  await game.shot('context-restored');
});
