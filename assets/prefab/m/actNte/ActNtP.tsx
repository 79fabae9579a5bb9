import { art, Picture, Plate, Text, use, VirtualList, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { PageTab, SubPage, TabRow } from '#prefab/m/daily/parts';
import { ActNIt } from '#s/m/actNte/v/calendar/ActNIt';
import { ActNte } from '#s/m/actNte/v/calendar/ActNte';
import { ActNtP } from '#s/m/actNte/v/calendar/ActNtP';

const STATE = { x: 214 };

const entry = view(ActNIt, (self) => (
  <Picture ref={self.sp_bg} height={170} with={[use(Tap, { handler: self.onTap })]}>
    <sprite ref={self.sp_tle} x={-200} y={44} />
    <Plate solid size={[420, 72]} x={-104} y={-38}>
      <Text ref={self.lbl_times} role="light" color="#ffd877" align="left" size={[392, 30]} x={-196} y={15} />
      <Text ref={self.lbl_rwd} role="light" fontSize={19} align="left" size={[392, 28]} x={-196} y={-16} />
    </Plate>
    <Plate solid name="nde_time" node={self.nde_time} size={[196, 40]} {...STATE}>
      <Text ref={self.lbl_time} role="count" x={-36} />
      <Text role="light" fontSize={19} text="后开启" x={54} />
    </Plate>
    <sprite name="nde_on" node={self.nde_on} src="i/m/actNte/running" {...STATE} />
    <sprite name="nde_end" node={self.nde_end} src="i/m/actNte/over" {...STATE} />
    <Plate solid name="nde_limit" node={self.nde_limit} size={[196, 40]} {...STATE}>
      <sprite src={art('lock')} scale={0.6} x={-78} />
      <Text ref={self.lbl_limit} role="light" color="#ff8a70" size={[150, 30]} x={14} />
    </Plate>
  </Picture>
));

export default view(ActNtP, (self) => (
  <node name="ActNtP">
    <SubPage grows="ActNte">
      {view(
        ActNte,
        (list) => (
          <VirtualList name="ActNte" ref={list.ListV} render={list.onListVRender} item={entry} height={940} />
        ),
        { ref: self.list },
      )}
    </SubPage>
    <TabRow>
      <PageTab name="today" node={self.btn_tab[0]} text="今日活动" />
      <PageTab name="week" node={self.btn_tab[1]} text="每周活动" />
    </TabRow>
  </node>
));
