import { art, COLOR, Column, Heading, Picture, Rich, Row, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { FullMark, MainBtn } from '#prefab/com/skinParts';
import { STAR_ART } from '#s/m/xingtu/ids';
import { StarPosInfo } from '#s/m/xingtu/v/StarPosInfo';

export default view(StarPosInfo, (self) => (
  <Popup self={self} name="StarPosInfo" size={[600, 640]} title="星位" label={{ ref: self.posName }} gap={8}>
    <Picture size={[540, 150]}>
      <sprite src={`${STAR_ART}bg_strip`} size={[528, 138]} />
      <sprite src={art('rays')} size={[140, 140]} x={-186} color="#bfe4ff" />
      <sprite name="skillIcon" ref={self.skillIcon} size={[80, 80]} x={-186} />
      <Text name="skillName" ref={self.skillName} role="title" fontSize={32} align="left" x={-110} y={34} />
      <Text name="posLv" ref={self.posLv} role="count" fontSize={22} align="right" x={246} y={34} />
      <Rich
        name="skillDesc"
        ref={self.skillDesc}
        role="light"
        fontSize={20}
        align="left"
        width={356}
        x={-110}
        y={-24}
      />
    </Picture>
    <Heading text="星位属性" line={160} />
    <Attrs ref={self.attrNode} width={540} />
    <Column height={270} gap={8} justify="center">
      <Text name="lvUpConTxt" ref={self.lvUpConTxt} color={COLOR.red} size={[540, 30]} />
      <Row name="consumeNode" node={self.consumeNode} height={136} gap={24} />
      <MainBtn name="btn_activate" node={self.btn_activate} text="激活" onTap={self.activate} />
      <MainBtn name="btn_upgrade" node={self.btn_upgrade} text="升级" onTap={self.upgrade} />
      <FullMark node={self.fullNd} text="已满级" />
    </Column>
  </Popup>
));
