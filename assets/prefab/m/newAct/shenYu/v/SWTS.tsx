import { art, CloseHint, COLOR, Plate, Row, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Celebration } from '#prefab/m/grade/celebration';
import { SWTS } from '#s/m/newAct/shenYu/v/position/SWTS';

export default view(SWTS, (self) => (
  <Celebration name="SWTS" onTap={self.colse}>
    <Text role="title" fontSize={56} text="神位晋升" y={340} />
    <sprite src={art('dais')} y={20} />
    <sprite ref={self.SpriteIcon} y={130} scale={1.9} />
    <Text ref={self.lab_shenwlv} role="title" fontSize={46} y={-66} />
    <Plate solid size={[440, 52]} y={-120}>
      <Row height={52} gap={14}>
        <Text role="light" text="行动值上限" />
        <Text ref={self.lab_curXingd} role="count" fontSize={26} />
        <sprite src={art('arrow')} scale={0.6} />
        <Text ref={self.lab_netXingd} role="count" fontSize={28} color={COLOR.gold} />
      </Row>
    </Plate>
    <ItemRow node={self.reward} side={92} onDark y={-220} />
    <CloseHint y={-420} />
  </Celebration>
));
