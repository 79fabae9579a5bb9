/*
 * Builds the team dialog from three views: the list of teams, a single seat, and the dialog that
 * holds both. The dialog places the list page and three seats and keeps their components in
 * listPage and roles, so DrLdDt can reach them. Tab changes go to onTab. The own-team page starts
 * hidden, which leaves the list as the first thing seen.
 */
import {
  art,
  Btn,
  COLOR,
  Column,
  DialogPage,
  Picture,
  Plate,
  place,
  Row,
  Tabs,
  Text,
  use,
  VirtualList,
  view,
} from '#kit';
import { ROW_WIDTH, startsWhenFull, teamTerms } from '#prefab/m/com/createTeam/pieces';
import { DLDtLt } from '#s/m/kuaFu/drmLnd/v/team/DLDtLt';
import { DLRole } from '#s/m/kuaFu/drmLnd/v/team/DLRole';
import { DrLdDt } from '#s/m/kuaFu/drmLnd/v/team/DrLdDt';
import Team from './com/DLDLIt';

/**
 * The note for an empty list starts hidden, so it does not flash before the teams are known.
 */
const teams = view(DLDtLt, (self) => (
  <Column name="DLDtLt" size={[ROW_WIDTH, 750]} gap={14}>
    <VirtualList ref={self.sv} render={self.renderRow} item={Team} size={[ROW_WIDTH, 674]}>
      <Text node={self.noDataTip} role="heading" text="暂无队伍，快来创建一支吧" active={false} />
    </VirtualList>
    <Row gap={60}>
      <Btn name="refBtn" text="刷新" tone="jade" onTap={self.refreshByHand} />
      <Btn name="createBtn" node={self.createBtn} text="创建队伍" onTap={self.create} />
      <Btn name="exitBtn" node={self.exitBtn} text="退出队伍" tone="red" onTap={self.exit} />
    </Row>
  </Column>
));

/**
 * Invite, remove and leave share the place at y -174, so DLRole must keep at most one of them
 * visible. The invite button starts hidden; the other two do not. The dark figure stands where the
 * animation box is and serves as the picture of an empty seat.
 */
const seat = view(DLRole, (self) => (
  <node name="DLRole" size={[180, 400]}>
    <sprite src={art('dais')} size={[180, 50]} y={-56} />
    <node node={self.aniBox} scale={0.9} y={-50} />
    <sprite node={self.blackRole} src="i/m/kuafu/drmLnd/img_chengyuanjianying2" y={4} />
    <Plate solid size={[180, 60]} y={-114}>
      <Text ref={self.nickLab} role="light" fontSize={20} size={[170, 26]} y={13} />
      <Text ref={self.fvLab} role="count" color={COLOR.gold} fontSize={19} size={[170, 24]} y={-13} />
    </Plate>
    <Btn
      name="addBtn"
      node={self.addBtn}
      text="邀请"
      tone="jade"
      form="s"
      y={-174}
      active={false}
      onTap={self.invite}
    />
    <Btn name="tiBtn" node={self.tiBtn} text="请离" tone="red" form="s" y={-174} onTap={self.kick} />
    <Btn name="exitBtn" node={self.exitBtn} text="退出" tone="paper" form="s" y={-174} onTap={self.exit} />
  </node>
));

/**
 * Seat 0 stands in the middle, seat 1 at x -190 and seat 2 at x 190, so roles is not in order from
 * left to right. leaderOnly is bound by index as well: 2 is the row for starting when full and 3
 * is the start button, so these positions must match what DrLdDt expects.
 */
export default view(DrLdDt, (self) => (
  <DialogPage name="DrLdDt" size={[650, 900]}>
    <Tabs texts={['队伍列表', '我的队伍']} tabWidth={170} refs={[self.tabs[0], self.tabs[1]]} onChange={self.onTab} />
    {place(teams, { with: [use(DLDtLt, { ref: self.listPage })] })}
    <Column name="own" node={self.ownPage} size={[ROW_WIDTH, 750]} gap={10} active={false}>
      <Picture src="i/m/kuafu/drmLnd/bg_txhj_zhangjie" size={[ROW_WIDTH, 430]}>
        {[0, -190, 190].map((x, at) => place(seat, { x, with: [use(DLRole, { ref: self.roles[at] })] }))}
      </Picture>
      {teamTerms(self)}
      <node node={self.leaderOnly[2]} size={[ROW_WIDTH, 50]}>
        {startsWhenFull(self)}
      </node>
      <Btn name="start" node={self.leaderOnly[3]} form="l" text="开始挑战" onTap={self.fight} />
      <Text node={self.waitNote} role="heading" size={[ROW_WIDTH, 120]} text="等待队长开始挑战" />
    </Column>
  </DialogPage>
));
