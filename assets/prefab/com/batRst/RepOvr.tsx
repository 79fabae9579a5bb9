import type { Settings } from '#engine/markup';
import { Btn, Card, Picture, Plate, Rich, Row, Text, type TextProps, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import type { RHead } from '#s/com/RHead';
import { RepOvr } from '#s/m/result/v/ranked/RepOvr';
import { Banner, Hanging, Sheet, TapVeil, TITLE_Y } from './parts';

function Fighter({ won, head, name }: { won?: boolean; head: Settings<RHead>['ref']; name: TextProps['ref'] }) {
  return (
    <node x={won ? -176 : 176}>
      <sprite src={`i/m/com/settle/font_${won ? 'shengli' : 'shibai'}`} scale={0.62} y={92} />
      <Head ref={head} side={116} />
      <Plate size={[216, 40]} y={-92}>
        <Text ref={name} role="light" size={[200, 30]} />
      </Plate>
    </node>
  );
}

export default view(RepOvr, (self) => (
  <node name="RepOvr">
    <TapVeil onTap={self.colse} />
    <Hanging>
      <Sheet>
        <Picture src="i/com/top/storm" size={[590, 270]}>
          <Fighter won head={self.winHead} name={self.winNam} />
          <Text ref={self.batName} role="title" fontSize={30} y={96} />
          <sprite src="i/m/com/scene/vs" scale={0.8} />
          <Fighter head={self.falHead} name={self.falNam} />
        </Picture>
        <Row>
          <Text role="heading" text="战斗回合" />
          <Text ref={self.round} role="number" fontSize={26} />
        </Row>
        <Card deep size={[590, 100]}>
          <Rich ref={self.desc} width={550} lineHeight={32} />
        </Card>
        <Btn name="btnClose" form="l" text="确定" onTap={self.colse} />
      </Sheet>
    </Hanging>
    <Banner text="回放结束" y={TITLE_Y} />
  </node>
));
