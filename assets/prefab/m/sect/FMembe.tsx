import { Layout } from '#engine';
import { BigPage, Btn, Gap, Picture, Plate, place, Row, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Dot } from '#prefab/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { FMembe } from '#s/m/sect/fam/v/FMembe';
import { SectLd } from '#s/m/sect/zongm/v/SectLd';
import { SectMb } from '#s/m/sect/zongm/v/SectMb';
import Member from './com/FamMIt';
import { WellList } from './com/famParts';
import Leader from './com/SectLd';
import Deputy from './com/SectMb';

const stacked = use(Layout, {
  type: 'vertical',
  resizeMode: 'container',
  spacingY: 8,
  paddingTop: 14,
  paddingBottom: 14,
});

export default view(FMembe, (self) => {
  const entries = [
    ['card', '查看信息', self.showCard],
    ['impeach', '弹劾族长', self.impeach],
    ['handOver', '转让族长', self.handOver],
    ['makeDeputy', '任副族长', self.makeDeputy],
    ['makeMember', '降为族员', self.makeMember],
    ['expel', '开除家族', self.expel],
    ['leave', '退出家族', self.leave],
  ] as const;
  const menu = (
    <Plate name="n_CZN" node={self.n_CZN} size={[176, 80]} x={110} active={false} with={[stacked]}>
      {entries.map(([name, text, onTap]) => (
        <Btn
          name={name}
          form="s"
          width={148}
          tone={name === 'expel' || name === 'leave' ? 'red' : 'paper'}
          text={text}
          onTap={onTap}
        />
      ))}
    </Plate>
  );
  return (
    <BigPage name="FMembe" grows="list" gap={10} over={menu} with={[use(Tap, { handler: self.closeMenu })]}>
      <Picture src="i/com/land/dusk-hall" size={[652, 176]}>
        {place(Leader, { with: [use(SectLd, { ref: self.leader })] })}
      </Picture>
      <Row height={136}>
        <node size={[190, 136]}>
          <Text role="heading" fontSize={34} text="副族长" y={18} />
          <Text ref={self.lbl_JYNum} role="number" y={-22} />
        </node>
        {[0, 1].map((at) => place(Deputy, { with: [use(SectMb, { ref: self.deputies[at] })] }))}
        <Gap size={14} />
      </Row>
      <Row height={34} gap={0}>
        <Text role="heading" text="家族成员" />
        <Text ref={self.lbl_DZNum} role="number" />
      </Row>
      <WellList ref={self.Scr_list} render={self.renderRow} item={Member} size={[652, 546]} />
      <Row gap={24}>
        <Btn name="btn_JS" node={self.btn_JS} active={false} tone="red" text="解散家族" onTap={self.dissolve} />
        <Btn name="btn_FamList" tone="jade" text="家族列表" onTap={self.openFamilies} />
        <Btn name="btn_Apply" text="申请列表" onTap={self.openApplications}>
          <Dot id={RId.Sect_FamAply} x={78} y={24} />
        </Btn>
      </Row>
    </BigPage>
  );
});
