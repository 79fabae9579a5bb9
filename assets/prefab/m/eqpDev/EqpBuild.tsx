/*
 * Builds the forging page: a folding tree of pieces on the left of a bench, the chosen product on
 * the bench, and the materials with the build button below. The tree gets its row template from
 * here, and EqpBuild fills the rest through refs. The product and the line saying that nothing can
 * be built yet are separate nodes for the controller to switch.
 */
import { BIG, BigPage, Btn, Card, Check, COLOR, Column, Plate, RoundBtn, Row, Strip, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Tree } from '#prefab/com/foldTree';
import { NeedCell } from '#prefab/com/growth';
import { EqpBuild } from '#s/m/eqpDev/v/build/EqpBuild';
import { AT_LEFT, Bench, Dais, TREE_WIDTH } from './parts';

/**
 * Shared by the bench and the tree, so that the tree spans the bench's full height.
 */
const HEIGHT = 740;
const LEAF = [168, 48] as const;

/**
 * The off and on looks lie on top of each other at the same size, so switching between them does
 * not shift the row. Neither starts hidden here.
 */
const leaf = (
  <node size={LEAF}>
    <Strip name="off" size={LEAF}>
      <Text size={[110, 34]} />
    </Strip>
    <Card name="on" size={LEAF}>
      <Text role="name" size={[110, 34]} />
    </Card>
    <sprite name="__sell" src="i/com/g/img_jian" size={[40, 40]} x={-60} />
  </node>
);

/**
 * needs holds five cells, filled from left to right.
 */
export default view(EqpBuild, (self) => (
  <BigPage grows="bench">
    <Bench
      top="build"
      height={HEIGHT}
      tree={<Tree ref={self.tree} leaf={leaf} size={[TREE_WIDTH, HEIGHT]} pin={AT_LEFT} />}
    >
      <Dais light="#ffb060" />
      <node node={self.product}>
        <ItemCell name="product" ref={self.nTgt} side={136} />
        <Plate solid size={[240, 48]} y={190}>
          <Text ref={self.tName} role="name" fontSize={28} />
        </Plate>
        <RoundBtn name="btnTips" kind="help" x={156} y={190} onTap={self.showTips} />
        <Plate solid node={self.titTip} size={[340, 76]} y={-230}>
          <Text role="light" color={COLOR.gold} text="保底获得2星装备" y={15} />
          <Text role="light" text="有机会获得3至5星装备" y={-16} />
        </Plate>
      </node>
      <Plate solid node={self.emptyLine} size={[380, 48]}>
        <Text role="light" text="转生或提升坐骑阶数后可打造装备" />
      </Plate>
      <node name="effect" node={self.animNd} />
    </Bench>
    <Column node={self.foot} gap={12}>
      <Card deep size={[BIG.width, 148]}>
        <Row gap={14}>
          {[0, 1, 2, 3, 4].map((at) => (
            <NeedCell ref={self.needs[at]} />
          ))}
        </Row>
      </Card>
      <node size={[BIG.width, 76]}>
        <Btn name="build" node={self.bDo} form="l" text="打造" onTap={self.build} />
        <Check name="useExcellent" ref={self.tgUseExc} text="卓越属性石" x={228} />
      </node>
    </Column>
  </BigPage>
));
