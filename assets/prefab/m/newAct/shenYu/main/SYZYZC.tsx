import { BIG, BigPage, Card, Grid, Picture, Plate, Rich, Strip, Text, tappable, VirtualList, view } from '#kit';
import { Head, Help } from '#prefab/com/widgets';
import { DOMAIN_RULES } from '#s/m/newAct/shenYu/ids';
import { SYZCIt } from '#s/m/newAct/shenYu/v/city/SYZCIt';
import { SYZYZC } from '#s/m/newAct/shenYu/v/city/SYZYZC';

const person = view(SYZCIt, (self) =>
  tappable(
    <Card name="SYZCIt" size={[632, 100]}>
      <Head ref={self.node_head} side={76} x={-262} />
      <node name="sp_vip" node={self.sp_vip} x={-262} y={-34} />
      <sprite name="zongzhu" node={self.zongzhu} src="i/m/sect/job_1" x={-290} y={30} scale={0.6} />
      <Text ref={self.PlayerName} role="name" align="left" size={[320, 32]} x={-206} y={22} />
      <Text ref={self.GuildName} role="caption" align="left" size={[300, 28]} x={-206} y={-20} />
      <Text role="caption" text="战力" align="left" x={130} y={22} />
      <Text ref={self.LabelBat} role="number" align="right" x={300} y={22} />
      <Text role="caption" text="战功" align="left" x={130} y={-20} />
      <Text ref={self.LabelGong} role="number" align="right" x={300} y={-20} />
    </Card>,
    { onTap: self.open },
  ),
);

export default view(
  SYZYZC,
  (self) => (
    <BigPage name="SYZYZC" grows="list" gap={10}>
      <Picture src="i/com/vista/spring" height={250}>
        <sprite name="famicon" ref={self.famicon} y={20} scale={1.2} />
        <Plate solid size={[250, 50]} y={-88}>
          <Text name="RichName" ref={self.RichName} role="title" fontSize={32} />
        </Plate>
        <Help name="btn_help" msgId={DOMAIN_RULES.city} x={290} y={92} />
      </Picture>
      <Card height={146}>
        <Grid width={622} gap={6}>
          {(
            [
              ['玩家数量', self.LabelNum],
              ['仙宗数量', self.LabelSect],
              ['占领地块', self.LabelLand],
            ] as const
          ).map(([text, ref]) => (
            <Strip size={[308, 38]}>
              <Text text={text} fontSize={20} align="left" x={-142} />
              <Text ref={ref} role="number" align="right" x={142} />
            </Strip>
          ))}
          <Strip size={[308, 38]}>
            <Text text="主城产出" fontSize={20} align="left" x={-142} />
            <Rich ref={self.LabelAdd} align="right" x={142} />
          </Strip>
          <Strip size={[622, 38]}>
            <Rich ref={self.LabelMore} fontSize={20} />
          </Strip>
        </Grid>
      </Card>
      <VirtualList
        ref={self.scrollview}
        render={self.renderPlayer}
        item={person}
        size={[BIG.width, 570]}
        inset={6}
        ground={<Card deep />}
      />
    </BigPage>
  ),
  { defultTitle: '阵营主城', dontChangeTitleByBtn: true },
);
