import {
  ArrowBtn,
  art,
  Bar,
  BigPage,
  Card,
  Grid,
  Heading,
  Picture,
  Plate,
  Strip,
  Text,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { Help } from '#prefab/com/widgets';
import { DOMAIN_RULES } from '#s/m/newAct/shenYu/ids';
import { SYSW } from '#s/m/newAct/shenYu/v/position/SYSW';
import task from '../newAct/shenYu/com/SWTkIt';

export default view(
  SYSW,
  (self) => (
    <BigPage name="SYSW" grows="tasks" gap={8}>
      <Picture src="i/com/vista/heaven" height={390}>
        <sprite src={art('dais')} y={-96} />
        {tappable(<sprite name="spr_bigCurIcon" ref={self.spr_bigCurIcon} size={[230, 230]} y={36} />, {
          onTap: self.openList,
        })}
        <Plate solid size={[250, 52]} y={-148}>
          <Text ref={self.godName} role="title" fontSize={34} />
        </Plate>
        <ArrowBtn to="left" name="leftBtn" node={self.leftNode} x={-250} y={30} onTap={self.leftclick} />
        <ArrowBtn to="right" name="rightBtn" node={self.rightNode} x={250} y={30} onTap={self.rightclick} />
        <Help name="btnHelp" msgId={DOMAIN_RULES.godPosition} x={290} y={160} />
      </Picture>
      <Card height={100}>
        <Grid width={622} gap={6}>
          {(
            [
              ['可祈祷神坛等级', self.lab_shenwLv],
              ['行动值上限', self.lab_xingdMax],
              ['可占领神坛数量', self.lab_STanNum],
              ['行动值恢复时间', self.lab_xdTime],
            ] as const
          ).map(([text, ref]) => (
            <Strip size={[308, 38]}>
              <Text text={text} fontSize={20} align="left" x={-142} />
              <Text ref={ref} role="number" align="right" x={142} />
            </Strip>
          ))}
        </Grid>
      </Card>
      <Card height={96}>
        <Text node={self.lab_barTiShi} role="caption" text="完成全部任务即可晋升，点击进度查看下一神位" y={28} />
        {tappable(
          <Bar
            name="progressBar"
            ref={self.progressBar}
            size={[430, 28]}
            x={-60}
            y={-10}
            label={{ ref: self.tProgBar }}
          />,
          {
            onTap: self.openTip,
          },
        )}
        <node node={self.shine} x={-60} y={-10} />
        {tappable(<sprite name="boxBtn" src="i/com/g/img_ditubaoxiang" size={[76, 76]} x={232} />, {
          onTap: self.openPrize,
        })}
      </Card>
      <Heading text="晋升任务" />
      <VirtualList
        name="tasks"
        ref={self.Scr_list}
        render={self.renderTask}
        item={task}
        stretch={0.6}
        height={340}
        inset={6}
        ground={
          <Card deep>
            <node node={self.topNode}>
              <sprite ref={self.spr_stopIcon} size={[100, 100]} y={36} />
              <Text role="heading" text="已达最高神位" y={-44} />
            </node>
          </Card>
        }
      />
    </BigPage>
  ),
  { defultTitle: '神位', dontChangeTitleByBtn: true },
);
