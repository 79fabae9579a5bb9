/*
 * Lays out the page for combining items: a folding tree on the left, a picture on the right with
 * the product above its materials, and below them the count with its step buttons and the combine
 * button. The StickP component fills the texts and cells through refs and receives each step as a
 * separate handler, so the count itself is not kept here.
 */
import { art, BIG, BigPage, Btn, Card, COLOR, Picture, Plate, Row, StepBtn, Text, turning, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Tree } from '#prefab/com/foldTree';
import { NeedCell } from '#prefab/com/growth';
import { Help } from '#prefab/com/widgets';
import { StickP } from '#s/m/bag/v/combine/StickP';

/**
 * Shared by the bench, the tree and the picture, so the two columns fill the same height; change
 * it here, not in one of them.
 */
const HEIGHT = 836;
/**
 * The rays, the product cell and the effect node share this centre, so the effect plays on the
 * product. The name plate is derived from it: 170 + 120 puts it at y 290.
 */
const TARGET_Y = 170;
/**
 * Used by the two steps of ten; the steps of one are StepBtn and take no part in it.
 */
const step = { form: 's', tone: 'paper', width: 84 } as const;

export default view(StickP, (self) => (
  <BigPage name="StickP" grows="bench">
    <node name="bench" size={[BIG.width, HEIGHT]}>
      <Tree ref={self.tree} size={[212, HEIGHT]} pin={{ left: 0, top: 0, bottom: 0 }} />
      <Picture src="i/m/bag/top-combine" size={[432, HEIGHT]} pin={{ right: 0, top: 0, bottom: 0 }}>
        <sprite src={art('rays')} color={COLOR.gold} size={[320, 320]} y={TARGET_Y} with={[turning(24)]} />
        <ItemCell name="product" ref={self.nxtIcn} side={128} y={TARGET_Y} />
        <Plate solid size={[260, 50]} y={TARGET_Y + 120}>
          <Text ref={self.tName} role="name" fontSize={27} size={[236, 40]} />
        </Plate>
        <Plate solid name="attributes" size={[380, 66]} y={48}>
          <Text ref={self.tAttr} role="light" fontSize={20} size={[356, 58]} />
        </Plate>
        <sprite src={art('arrow')} angle={90} scale={1.5} y={-40} />
        <Card size={[190, 196]} y={-190}>
          <Text role="heading" fontSize={25} text="所需材料" y={68} />
          <NeedCell ref={self.curIcn} y={-18} />
        </Card>
        <Plate solid name="rate" size={[200, 42]} y={-330}>
          <Text ref={self.sucPer} role="light" />
        </Plate>
        <Help name="btnHelp" msgId={20164} pin={{ top: 6, right: 6 }} />
        <node name="effect" node={self.animNd} y={TARGET_Y} />
      </Picture>
    </node>
    <Row name="steps" gap={8}>
      <Btn {...step} name="dec10" text="-10" onTap={self.dec10} />
      <StepBtn kind="minus" name="dec1" onTap={self.dec1} />
      <sprite name="well" src={art('field')} size={[120, 46]}>
        <Text name="tNum" ref={self.tNum} role="number" fontSize={26} size={[104, 36]} text="1" />
      </sprite>
      <StepBtn kind="plus" name="add1" onTap={self.add1} />
      <Btn {...step} name="add10" text="+10" onTap={self.add10} />
    </Row>
    <Btn name="bDo" node={self.bDo} form="l" text="合成" onTap={self.combine} />
  </BigPage>
));
