import { Animation } from '#engine';
import { clip, font } from '#engine/markup';
import { art, pulsing, Row, Text, use } from '#kit';
import { FLOAT_PICTURES, FLOAT_PREFABS } from '#m/uts/floats/looks';

type Tracks = Parameters<typeof clip>[0]['nodes'][string];

export const picture = (name: string) => FLOAT_PICTURES + name;

export function playing(nodes: Record<string, Tracks>, name = 'play') {
  return use(Animation, { playOnLoad: true, clips: [clip({ name, nodes })] });
}

const fadingAt = (from: number, to: number): Tracks => ({
  opacity: [
    [from, 255],
    [to, 0],
  ],
});

/** Leaps out of the target, hangs for a moment and drifts away. */
const jump = (size: number): Tracks => ({
  scale: [
    [0, 0.4 * size],
    [0.1, 1.35 * size, 'quadOut'],
    [0.22, size],
  ],
  y: [
    [0, -36],
    [0.2, 14, 'quadOut'],
    [0.7, 22],
    [1.05, 62, 'quadIn'],
  ],
  ...fadingAt(0.75, 1.05),
});

/** Slams down from large. */
export const slam = (size: number): Tracks => ({
  scale: [
    [0, 2.6 * size],
    [0.12, 0.92 * size, 'quadIn'],
    [0.2, 1.08 * size],
    [0.28, size],
  ],
  y: [
    [0, 14],
    [0.85, 22],
    [1.2, 66, 'quadIn'],
  ],
  opacity: [
    [0, 0],
    [0.08, 255],
    [0.9, 255],
    [1.2, 0],
  ],
});

/** Sweeps in from the side, stands, and sweeps on. */
export const sweep = (seconds: number, x = 0, way = 420): Tracks => ({
  x: [
    [0, x - way],
    [0.18, x, 'quadOut'],
    [seconds - 0.16, x + way / 30],
    [seconds, x + way, 'quadIn'],
  ],
  opacity: [
    [0, 0],
    [0.12, 255],
    [seconds - 0.16, 255],
    [seconds, 0],
  ],
});

/** Opens from a line, and closes again. */
export const unfold = (seconds: number): Tracks => ({
  scaleY: [
    [0, 0],
    [0.14, 1, 'quadOut'],
    [seconds - 0.12, 1],
    [seconds, 0, 'quadIn'],
  ],
});

export const plainNumber = (size: number) => (
  <node with={[playing({ attackFont: jump(size) })]}>
    <Row name="attackFont" gap={0}>
      <sprite name="zi" active={false} />
      <label name="ziti" font={font('f/num/hurt')} fontSize={42} />
    </Row>
  </node>
);

export const greatBlow = (size: number, glow: string) => (
  <node with={[playing({ 'New Node': slam(size) })]}>
    <node name="New Node">
      <sprite name="rays" src={art('rays')} size={[230, 150]} y={12} color={glow} opacity={190} />
      <sprite name="font_baoji" y={44} scale={0.85} />
      <sprite name="pg_zhan" x={-90} active={false} />
      <label name="bjZiFont" font={font(`${FLOAT_PREFABS}bjZiFont`)} fontSize={52} />
    </node>
  </node>
);

/** A great blow among others: low enough to stand over its own target only. */
export const crowdedBlow = (size: number) => (
  <node with={[playing({ attackFont: jump(size) })]}>
    <Row name="attackFont" gap={2} layout={{ affectedByScale: true }}>
      <sprite name="zi" active={false} scale={0.42} />
      <label name="ziti" font={font(`${FLOAT_PREFABS}bjZiFont`)} fontSize={31} />
    </Row>
  </node>
);

/** A word that rises. Without a picture, the code gives it one. */
export const risingWord = (word?: string) => (
  <node with={[playing({ font_hunshui0: jump(0.9) })]}>
    <sprite name="font_hunshui0" src={word && picture(word)} />
  </node>
);

export const wordAndNumber = (word: string, textName: string, digits: string) => (
  <node with={[playing({ wenzishuzi: jump(0.85) })]}>
    <Row name="wenzishuzi" gap={0}>
      <sprite name="word" src={picture(word)} />
      <label name={textName} font={font(`f/num/${digits}`)} fontSize={40} />
    </Row>
  </node>
);

/** Stays over a unit's head. */
export const lastingWord = (word: string, x = 0) => (
  <node x={x} scale={0.7}>
    <sprite name="word" src={picture(word)} with={[pulsing()]} />
  </node>
);

/** A caption with its afterglow on a band, beside a portrait. The code gives them their pictures. */
export const caption = () => (
  <node
    with={[
      playing({
        img_cygqdi: unfold(1.4),
        img_hl01: sweep(1.4, -170, 160),
        font_cygq: sweep(1.4, 30, -160),
        cygq: {
          scale: [
            [0.18, 1],
            [0.6, 1.6, 'quadOut'],
          ],
          opacity: [
            [0.17, 0],
            [0.18, 200],
            [0.6, 0],
          ],
        },
      }),
    ]}
  >
    <sprite name="img_cygqdi" />
    <sprite name="img_hl01" />
    <sprite name="cygq" x={30} />
    <sprite name="font_cygq" />
  </node>
);

/** A portrait, a word and a text on a band. */
export const portraitBanner = (seconds: number, clipName: string, size = 1) => (
  <node with={[playing({ 'New Node': sweep(seconds) }, clipName)]}>
    <node name="New Node" scale={size}>
      <sprite name="bg_jxj" src={picture('bg_jxj')} />
      <sprite name="img_tianxian1" x={-170} />
      <sprite name="img_tianxian_zi" x={-20} />
      <Text name="txjxFont" role="title" align="left" x={56} />
    </node>
  </node>
);

/** The name of a great skill across the whole screen, for one second. */
export const entryBanner = (name: string, ground: string, glow: string) => (
  <node
    with={[
      playing({
        band: unfold(1),
        name: sweep(1),
        rays: {
          angle: [
            [0, 0],
            [1, 40],
          ],
          opacity: [
            [0, 0],
            [0.2, 200],
            [0.8, 200],
            [1, 0],
          ],
        },
      }),
    ]}
  >
    <sprite name="rays" src={art('rays')} size={[620, 620]} color={glow} />
    <sprite name="band" src={picture(`sl_img_${ground}`)} size={[1100, 170]} />
    <Text name="name" role="title" text={name} fontSize={92} letterSpacing={8} />
  </node>
);
