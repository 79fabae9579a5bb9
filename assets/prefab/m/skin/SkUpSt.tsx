import { Column, DialogPage, Heading, Picture, Rich, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs } from '#prefab/com/growth';
import { FullMark, MainBtn, SkinName, Stand, StarRow } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { SkUpSt } from '#s/m/skin/v/SkUpSt';

export default view(SkUpSt, (self) => (
  <DialogPage name="SkUpSt" size={[650, 933]} gap={10} justify="start">
    <Picture src="i/com/prev/bg_pifu1_banner" size={[590, 490]}>
      <Stand y={-100}>
        <node name="figure" node={self.AnimS} />
      </Stand>
      <SkinName ref={self.namePlate} y={202} />
      <StarRow node={self.StarCnt} y={-160} />
      <Power ref={self.power} y={-208} />
    </Picture>
    <Heading label={{ ref: self.XZTitle }} />
    <Attrs ref={self.attrs} width={590} />
    <node name="foot" size={[590, 220]}>
      <Rich name="Ric_tip" ref={self.Ric_tip} fontSize={21} y={94} />
      <Column name="SXing" node={self.SXing} gap={8} y={-16}>
        <Row height={80} gap={14}>
          <Text ref={self.XZJHLb} />
          <ItemCell ref={self.material} side={80} />
          <Text name="bgcount" ref={self.bgcount} role="number" fontSize={25} />
        </Row>
        <MainBtn name="Bt_SX" node={self.Bt_SX} width={260} label={{ ref: self.buttonText }} onTap={self.onMain} />
      </Column>
      <FullMark node={self.YMJ} text="已满星" />
      <sprite name="owned" ref={self.ownedMark} scale={1.4} />
    </node>
  </DialogPage>
));
