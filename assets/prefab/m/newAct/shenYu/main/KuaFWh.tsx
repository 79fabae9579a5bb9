import { BIG, BigPage, Btn, Card, Picture, Plate, RoundBtn, Row, Tabs, Text, tappable, VirtualList, view } from '#kit';
import row from '#prefab/m/newAct/shenYu/com/KuaFWI';
import { KuaFWh } from '#s/m/newAct/shenYu/activity/v/KuaFWh';

const OWN = ['我的排名', '阵营排名'];

export default view(KuaFWh, (self) => (
  <BigPage name="KuaFWh" gap={8} grows="ranks">
    <Picture src="i/m/newAct/shenYu/wishes" height={230}>
      <Plate solid name="time" size={[440, 40]} pin={{ left: 14, top: 10 }}>
        <Row name="line" height={36} gap={8}>
          <Text name="LabelTimeTitle" ref={self.LabelTimeTitle} role="light" fontSize={20} />
          {tappable(
            <node name="layouttime" node={self.layouttime_node} size={[190, 56]}>
              <Text name="LabelTime" ref={self.LabelTime} role="count" color="#ffd877" x={-24} />
              <sprite name="tips" src="i/com/g/img_gth" size={[28, 28]} x={72} />
            </node>,
            { onTap: self.showTimes },
          )}
        </Row>
      </Plate>
      <RoundBtn kind="help" name="btn_help" onTap={self.showRules} pin={{ right: 12, top: 12 }} />
    </Picture>
    <Tabs
      name="ToggleContainer"
      texts={['个人榜', '阵营榜']}
      tabWidth={200}
      refs={[0, 1].map((at) => self.toggles[at])}
      onChange={self.choose}
    />
    <VirtualList
      name="ranks"
      ref={self.scrollview_list}
      render={self.renderRank}
      item={row}
      size={[BIG.width, 530]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
    <node name="owner" size={[BIG.width, 60]}>
      {OWN.map((caption, at) => (
        <Card name={`Node${at + 1}`} node={self.own[at]} size={[BIG.width, 60]} active={at === 0}>
          <Text text={caption} align="left" x={-300} />
          <Text name="Label1" role="number" fontSize={25} align="left" x={-190} />
          <node name="layout" x={170}>
            <Text text="积分" x={-60} />
            <Text name="Label2" role="number" fontSize={25} align="left" x={-26} />
          </node>
        </Card>
      ))}
    </node>
    <Btn name="Btn" form="l" text="前往许愿" onTap={self.go} />
  </BigPage>
));
