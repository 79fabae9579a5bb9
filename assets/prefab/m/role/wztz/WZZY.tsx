import { art, Btn, Card, Column, Heading, Rich, Row, Text, tappable, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { Edge, FullMark, StageBtn, Stand } from '#prefab/com/skinParts';
import { JADE_SOCKETS } from '#s/m/role/WZTZ/ids';
import { WZZY } from '#s/m/role/WZTZ/v/WZZY';
import { STAGE, SuitPage } from './stage';

export default view(WZZY, (self) => {
  const stage = [
    <Stand y={-130}>
      <node name="figure" node={self.nAvatar} scale={1.4} />
    </Stand>,
    <Edge side="top" height={STAGE}>
      <sprite name="iName" ref={self.iName} y={234} />
      <StageBtn
        name="bWear"
        node={self.bWear}
        src="i/com/g/btn_zhanshen_pifu_huanhua"
        text="幻化"
        onTap={self.wear}
        x={266}
        y={220}
      />
    </Edge>,
    ...JADE_SOCKETS.map((socket, at) =>
      tappable(
        <sprite
          name={`socket${socket}`}
          node={self.iStones[at]}
          src={art('medal-teal')}
          size={[88, 88]}
          x={at % 2 ? 266 : -266}
          y={at < 2 ? 0 : -120}
        >
          <sprite name="icon" size={[62, 62]} />
          <node name="flash" />
        </sprite>,
      ),
    ),
  ];
  return (
    <SuitPage self={self} name="WZZY" onStage={stage}>
      <Column name="nNode1" node={self.nNode1} size={[652, 340]} gap={14}>
        <Card height={232}>
          <Heading line={110} label={{ ref: self.tTips }} y={82} />
          <Row gap={26} y={-24}>
            {JADE_SOCKETS.map((socket, at) =>
              tappable(
                <node name={`jade${socket}`} node={self.iSItems[at]} size={[124, 134]}>
                  <sprite src={art('cell-5')} size={[98, 98]} y={16} />
                  <sprite name="icon" size={[76, 76]} y={16} />
                  <Text name="Label" size={[124, 28]} y={-52} />
                </node>,
              ),
            )}
          </Row>
        </Card>
        <Row height={84} gap={24}>
          <Btn name="bSrc1" tone="paper" width={170} text="获取途径" onTap={self.showJadeSource} />
          <Btn name="bIn" node={self.bIn} form="l" onTap={self.inlay} />
        </Row>
      </Column>
      <Column name="nNode2" node={self.nNode2} size={[652, 340]} gap={4}>
        <Card height={206}>
          <Row name="nStar" node={self.nStar} gap={6} y={78}>
            <sprite src={art('star-off')} size={[32, 32]} />
          </Row>
          <Row height={110} gap={0} y={-2}>
            <node size={[290, 110]}>
              <sprite ref={self.iAttrName1} x={-92} />
              <Rich ref={self.tAttr1} align="left" width={180} x={-38} />
            </node>
            <node name="next" node={self.nNext} size={[330, 110]}>
              <sprite src={art('arrow')} x={-150} scale={0.7} />
              <sprite ref={self.iAttrName2} x={-72} />
              <Rich ref={self.tAttr2} align="left" width={180} x={-18} />
            </node>
          </Row>
          <Text name="tLimit" ref={self.tLimit} y={-78} />
        </Card>
        <Cost ref={self.cost} onlySources />
        <Btn name="bZhuLing" node={self.bZhuLing} form="l" text="注灵" onTap={self.raise} />
        <FullMark node={self.nMax} text="已满星" />
      </Column>
    </SuitPage>
  );
});
