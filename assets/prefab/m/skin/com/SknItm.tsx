import { art, Badge, Plate, Row, Text, tappable, view } from '#kit';
import { STRIP } from '#s/com/v/SkinStrip';
import { SknItm } from '#s/com/v/SknItm';

const SIDE = 100;

export default view(SknItm, (self) =>
  tappable(
    <node name="SknItm" size={[STRIP.cell, 130]}>
      <node name="face" y={13}>
        <sprite name="frame" ref={self.SkWK} src={art('cell-0')} size={[SIDE, SIDE]} />
        <sprite name="icon" ref={self.Skion} size={[82, 82]} />
        <sprite name="Select" node={self.Select} src={art('cell-chosen')} size={[SIDE, SIDE]} active={false} />
        <sprite name="quality" ref={self.SkXY} x={-34} y={36} scale={0.7} />
        <Row name="star" node={self.star} height={22} gap={0} anchor={[1, 0.5]} x={46} y={34}>
          <Text ref={self.starc} role="count" fontSize={19} />
          <sprite src={art('star-on')} size={[20, 20]} />
        </Row>
        <Plate solid name="note" node={self.note} size={[92, 28]} y={-33}>
          <Text ref={self.Des} role="light" fontSize={17} size={[84, 24]} />
        </Plate>
        <Badge name="img_hongdian" node={self.img_hongdian} x={48} y={47} active={false} />
      </node>
      <Text name="name" ref={self.skinName} fontSize={19} size={[STRIP.cell - 14, 26]} y={-53} />
    </node>,
    { onTap: self.pick },
  ),
);
