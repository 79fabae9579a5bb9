import type { Settings } from '#engine/markup';
import { BIG, BigPage, Btn, Picture, Plate, RoundBtn, Text, view } from '#kit';
import { EvtBlk } from '#s/m/newAct/xjzj/v/EvtBlk';
import { XJZJ } from '#s/m/newAct/xjzj/v/XJZJ';

function Block({ name, title, ref }: { name: string; title: string } & Pick<Settings<EvtBlk>, 'ref'>) {
  return view(
    EvtBlk,
    (self) => (
      <Picture name={name} src={`i/m/newAct/xjzj/${name}`} size={[BIG.width, 240]}>
        <sprite name="sign" src={`i/m/newAct/xjzj/${name}-sign`} x={-215} />
        <Text role="title" fontSize={46} text={title} x={100} y={80} />
        <Plate size={[420, 78]} x={100} y={6}>
          <Text name="status" ref={self.status} role="light" fontSize={22} size={[404, 34]} y={17} />
          <Text name="when" ref={self.when} role="light" fontSize={21} size={[404, 32]} y={-17} />
        </Plate>
        <Btn name="go" node={self.goBtn} text="前往" x={100} y={-74} onTap={self.onGo} />
        <RoundBtn kind="help" name="note" node={self.note} onTap={self.showRules} pin={{ right: 12, top: 12 }} />
      </Picture>
    ),
    { ref },
  );
}

export default view(
  XJZJ,
  (self) => (
    <node name="XJZJ">
      <BigPage name="blocks" gap={10} grows="domain">
        <Block name="domain" title="神域争霸" ref={self.domain} />
        <Block name="gate" title="异界妖门" ref={self.gate} />
        <Block name="race" title="御剑飞行" ref={self.race} />
        <Block name="tournament" title="诸神之战" ref={self.tournament} />
      </BigPage>
    </node>
  ),
  { BtnStrs: '跨服总览' },
);
