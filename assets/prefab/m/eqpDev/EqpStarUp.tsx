import { ToggleContainer } from '#engine';
import { art, BIG, BigPage, COLOR, Grid, Text, toggling, use, view } from '#kit';
import { gPName } from '#m/uts/gameTexts';
import { Tree } from '#prefab/com/foldTree';
import { ThreeIntoOne } from '#prefab/com/triad';
import { PARTS } from '#s/m/eqpDev/kinds';
import { EqpStarUp } from '#s/m/eqpDev/v/starUp/EqpStarUp';
import { AT_LEFT, Bench, TREE_WIDTH } from './parts';

const HEIGHT = 870;

function Face({ name, part }: { name: 'on' | 'off'; part: number }) {
  return (
    <sprite name={name} src={art(`button-${name === 'on' ? 'jade' : 'paper'}-s-up`)} size={[122, 46]}>
      <Text role="heading" fontSize={25} text={gPName(part)} color={name === 'on' ? '#ffffff' : COLOR.text} />
    </sprite>
  );
}

export default view(EqpStarUp, (self) => (
  <BigPage grows="bench">
    <Grid name="parts" size={[BIG.width, 108]} with={[use(ToggleContainer, { checkEvent: self.onPart })]}>
      {PARTS.map((part) =>
        toggling(
          <node name={String(part - 1)} size={[124, 50]}>
            <Face name="off" part={part} />
            <Face name="on" part={part} />
            <sprite
              name="recommended"
              node={self.recommendMarks[part - 1]}
              src="i/com/g/img_jian"
              size={[32, 32]}
              x={-58}
              y={20}
            />
          </node>,
          { checked: part === 1, ref: self.partButtons[part - 1] },
        ),
      )}
    </Grid>
    <Bench top="star" height={HEIGHT} tree={<Tree ref={self.tree} size={[TREE_WIDTH, HEIGHT]} pin={AT_LEFT} />}>
      <ThreeIntoOne ref={self.triad} y={10} />
    </Bench>
  </BigPage>
));
