import {
  art,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  Row,
  Tabs,
  Text,
  TitlePlate,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { Head, Help } from '#prefab/com/widgets';
import Applicant from '#prefab/m/sect/com/FamAIt';
import { CLAN_RULES } from '#s/m/claWar/ids';
import { ClMbIt } from '#s/m/claWar/v/ClMbIt';
import { ClWrDt } from '#s/m/claWar/v/ClWrDt';

const seat = view(ClMbIt, (self) => (
  <Card name="ClMbIt" size={[632, 102]}>
    <node node={self.filled}>
      {tappable(<Head ref={self.head} side={78} x={-258} />, { onTap: self.openCard })}
      <Text ref={self.who} role="name" color={COLOR.text} align="left" size={[250, 30]} x={-204} y={18} />
      <Text ref={self.power} role="number" align="left" x={-204} y={-18} />
      <TitlePlate node={self.leaderMark} tone="red" text="队长" size={[170, 62]} scale={0.6} x={110} />
      <Text ref={self.seen} size={[130, 30]} x={238} />
    </node>
    <node node={self.vacant}>
      <sprite src="i/m/claWar/zimg_zaixianrw02" size={[54, 54]} x={-258} />
      <sprite src={art('head-ring')} size={[78, 78]} x={-258} />
      <Text role="heading" color={COLOR.caption} text="虚位以待" align="left" x={-204} />
    </node>
  </Card>
));

const well = () => ({ size: [652, 548], gap: 4, inset: 8, ground: <Card deep />, pin: 'parent' }) as const;

export default view(ClWrDt, (self) => (
  <BigPage name="ClWrDt" grows="picture lists">
    <Picture src="i/m/claWar/top" height={284}>
      <sprite src="i/m/claWar/flag" x={-220} y={24} />
      <TitlePlate size={[330, 62]} x={60} y={70} label={{ ref: self.nameLab }} />
      <Plate size={[260, 40]} x={60} y={10}>
        <Text ref={self.power} role="count" color={COLOR.gold} fontSize={23} />
      </Plate>
      <Plate solid size={[620, 66]} pin={{ bottom: 16 }}>
        <Text ref={self.declaration} role="light" size={[590, 56]} />
      </Plate>
      <Help msgId={CLAN_RULES} x={290} pin={{ top: 4 }} />
    </Picture>
    <node size={[652, 54]}>
      <Tabs texts={['成员', '申请']} refs={[undefined, self.applicantsTab]} x={-188} onChange={self.onTab} />
      <Btn name="rename" text="改名" tone="paper" form="s" x={114} onTap={self.rename} />
      <Btn name="teams" text="战队列表" tone="paper" form="s" width={140} x={254} onTap={self.showTeams} />
    </node>
    <node name="lists" size={[652, 548]}>
      <VirtualList {...well()} name="members" ref={self.members} render={self.renderMember} item={seat} />
      <VirtualList
        {...well()}
        name="applicants"
        ref={self.applicants}
        render={self.renderApplicant}
        item={Applicant}
        active={false}
      >
        <Text ref={self.noApplicants} role="heading" color={COLOR.caption} />
      </VirtualList>
    </node>
    <Row gap={40}>
      <Btn name="leave" text="退出战队" tone="paper" form="l" onTap={self.leave} />
      <Btn name="buff" form="l" width={280} label={{ ref: self.buffLab }} onTap={self.showBuff} />
    </Row>
  </BigPage>
));
