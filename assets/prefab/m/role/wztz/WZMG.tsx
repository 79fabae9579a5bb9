/*
 * Lays out a page where positions on a ring are lit one after another for WZMG. The ring is built
 * first and handed to SuitPage as its stage, while the card, cost and button follow as ordinary
 * children. LIFE_POSITIONS sets both how many nodes there are and how far apart they stand.
 */
import { art, Btn, Card, COLOR, Column, Heading, Text, turning, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { FullMark } from '#prefab/com/skinParts';
import { LIFE_POSITIONS } from '#s/m/role/WZTZ/ids';
import { WZMG } from '#s/m/role/WZTZ/v/WZMG';
import { SuitPage } from './stage';

/**
 * The y moves the whole ring, since the positions are counted from the centre of the grid node.
 */
const RING = { radius: 190, y: 34 };

export default view(WZMG, (self) => {
  const stage = (
    <node name="grid" y={RING.y}>
      <sprite src={art('glow')} size={[520, 520]} color="#fff3c8" opacity={120} />
      <sprite src="i/m/role/role/wheel" size={[400, 400]} with={[turning(90)]} />
      <sprite src={art('rays')} color={COLOR.gold} size={[260, 260]} with={[turning(24)]} />
      <sprite name="emblem" ref={self.emblem} size={[96, 96]} />
      {LIFE_POSITIONS.map((position, at) => {
        // Sine for x and cosine for y start the ring at the top and run clockwise. With six
        // positions, index 0 is at 0, 190 and index 1, at 60 degrees, is at about 165, 95. The
        // spacing adapts by itself when the list changes length.
        const angle = (2 * Math.PI * at) / LIFE_POSITIONS.length;
        return (
          <node
            name={`position${position}`}
            node={self.positions[at]}
            x={RING.radius * Math.sin(angle)}
            y={RING.radius * Math.cos(angle)}
          >
            <sprite name="next" src={art('head-ring')} size={[96, 96]} />
            <sprite name="orb" src={art('medal-amber')} />
            <Text name="Label" role="title" fontSize={36} />
          </node>
        );
      })}
    </node>
  );
  return (
    <SuitPage self={self} name="WZMG" onStage={stage}>
      <Card height={196}>
        <Column size={[620, 180]} justify="center" gap={10}>
          <Heading line={160} label={{ ref: self.tier }} />
          <Attrs ref={self.attrs} width={620} />
          <Text ref={self.hint} role="caption" fontSize={20} />
        </Column>
      </Card>
      <Cost ref={self.cost} />
      <Btn name="bLight" node={self.bLight} form="l" text="点亮" onTap={self.light} />
      <FullMark node={self.nMax} text="已满阶" />
    </SuitPage>
  );
});
