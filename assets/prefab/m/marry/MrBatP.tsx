/*
 * Lays out a page of stages: a banner with the record, a strip of text, a virtual list of stage
 * cards, and a footer with partner, remaining facts and two buttons. The row view is declared here
 * beside the page because the list takes it as its item, and the list calls on self.render of the
 * page component while each row has its own MrBatIt.
 */
import { art, BIG, BigPage, Btn, Card, Gap, Picture, Plate, Row, Strip, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { MARRY_RULES } from '#s/m/marry/ids';
import { MrBatIt } from '#s/m/marry/v/instance/MrBatIt';
import { MrBatP } from '#s/m/marry/v/instance/MrBatP';

/**
 * The height of 108 belongs to the list's row; the prizes start out as an empty holder as far as
 * this layout goes, and the passed seal is bound as a node so that it can be toggled per stage.
 */
const stage = view(MrBatIt, (self) => (
  <Card name="stage" size={[BIG.width, 108]}>
    <sprite src={art('cell-5')} size={[84, 84]} x={-268}>
      <sprite name="face" ref={self.face} size={[74, 74]} />
    </sprite>
    <Text name="stage" ref={self.stage} role="heading" align="left" x={-210} y={18} />
    <Text name="foe" ref={self.foe} role="caption" fontSize={20} align="left" x={-210} y={-20} />
    <ItemRow node={self.prizes} side={76} gap={8} x={64} />
    <sprite name="passed" node={self.passed} src={art('seal-passed')} scale={0.7} x={256} />
  </Card>
));

/**
 * The sweep and invite buttons share one bound row, so they can be hidden together without
 * touching the facts above.
 */
export default view(
  MrBatP,
  (self) => (
    <BigPage name="MrBatP" grows="list">
      <Picture src="i/com/vista/abyss" size={[BIG.width, 240]}>
        <sprite src="i/m/marry/heart" size={[110, 110]} x={-230} y={20} />
        <Text role="title" fontSize={76} text="情劫试炼" y={26} />
        <Plate solid size={[250, 40]} y={-60}>
          <Text name="record" ref={self.record} role="light" />
        </Plate>
        <Help msgId={MARRY_RULES.instance} x={286} y={82} />
      </Picture>
      <Strip size={[BIG.width, 40]}>
        <Text name="jumps" ref={self.jumps} />
      </Strip>
      <VirtualList ref={self.list} render={self.render} item={stage} size={[BIG.width, 560]} />
      <Row name="facts" gap={4}>
        <Text text="伴侣：" />
        <Text name="partner" ref={self.partner} role="name" fontSize={22} />
        <Gap size={30} />
        <Text text="今日次数：" />
        <Text name="times" ref={self.times} role="number" />
      </Row>
      <Row name="buttons" node={self.buttons} gap={48}>
        <Btn name="sweep" form="l" tone="jade" text="一键扫荡" onTap={self.sweep} />
        <Btn name="invite" form="l" text="邀请伴侣" onTap={self.invite} />
      </Row>
    </BigPage>
  ),
  { defultTitle: '仙缘副本' },
);
