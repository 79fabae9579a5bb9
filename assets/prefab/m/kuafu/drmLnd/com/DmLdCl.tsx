/*
 * Builds the page of one chapter: a horizontal list of stages, a picture of the chosen stage with
 * its boss, the prizes, and the fight buttons. Tapping a cell runs choose on the cell's own
 * component, while the taps on the picture go to DmLdCl. The page measures 652 by 872, the same as
 * cntBox on the dream land page.
 */
import {
  art,
  Btn,
  Card,
  COLOR,
  Column,
  Picture,
  Plate,
  Row,
  Text,
  TitlePlate,
  tappable,
  VirtualList,
  view,
} from '#kit';
import type { MedalIcon } from '#look/icons/functions.list';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Head } from '#prefab/com/widgets';
import { DmLdCl } from '#s/m/kuaFu/drmLnd/v/DmLdCl';
import Cell from './DmLCIt';

/**
 * Gives the icon and caption of a round button as an array, which the caller puts straight into
 * its own tappable node. The icon must be one of MedalIcon, so a wrong picture name fails in type
 * checking.
 */
const medal = (icon: MedalIcon, text: string) => [
  <sprite src={`i/com/medal/${icon}`} y={12} />,
  <Text role="title" fontSize={23} text={text} y={-36} />,
];

/**
 * Heights are tight: 142 + 492 + 124 and three gaps of 10 make 788, which leaves 84 of 872 for the
 * buttons. On the picture, the two medals of 104 are pinned at 14 and 126, so 8 remains between
 * them. In the first-team plate, noHeadNd lies on the same spot as the head and stands in when
 * there is none; leaderSp comes later so that it is drawn over both.
 */
export default view(DmLdCl, (self) => (
  <Column name="DmLdCl" size={[652, 872]} gap={10}>
    <VirtualList horizontal ref={self.gKList} render={self.renderCell} item={Cell} size={[652, 142]} />
    <Picture node={self.stage} ref={self.bgSp} size={[652, 492]}>
      <sprite src={art('dais')} y={-146} />
      <node node={self.aniBox} y={-136} />
      <TitlePlate size={[240, 62]} scale={0.85} pin={{ top: 8 }} label={{ ref: self.bossLab }} />
      {tappable(
        <Plate name="firstTeam" size={[150, 160]} x={-238} pin={{ top: 14 }}>
          <Text role="title" fontSize={23} text="首通队伍" y={58} />
          <Head ref={self.headNd} side={76} />
          <sprite node={self.noHeadNd} src="i/m/kuafu/drmLnd/img_chengyuanjianying2" size={[66, 66]} />
          <sprite node={self.leaderSp} src="i/com/rank/1" size={[34, 34]} x={36} y={-22} />
          <Text ref={self.uNameLab} role="light" fontSize={19} size={[140, 26]} y={-58} />
        </Plate>,
        { onTap: self.showFirstTeam },
      )}
      {tappable(
        <node name="prizeBtn" node={self.prizeBtn} size={[104, 104]} x={260} pin={{ top: 14 }}>
          {medal('prize', '章节奖励')}
        </node>,
        { onTap: self.showPrizes },
      )}
      {tappable(
        <node name="teamBtn" node={self.teamBtn} size={[104, 104]} x={260} pin={{ top: 126 }}>
          {medal('ally', '布阵')}
        </node>,
        { onTap: self.lineUp },
      )}
      <Plate solid size={[560, 42]} pin={{ bottom: 14 }}>
        <Text role="light" text="战力要求" align="left" x={-250} />
        <Text ref={self.fvLab} role="count" color={COLOR.gold} fontSize={23} align="left" x={-154} />
        <Text role="light" text="协助次数" align="left" x={90} />
        <Text ref={self.helpLab} role="count" color={COLOR.gold} fontSize={23} align="left" x={186} />
      </Plate>
    </Picture>
    <Card size={[652, 124]}>
      <Text ref={self.titLab} role="heading" x={-240} />
      <ItemRow node={self.prizeBox} side={88} x={70} />
    </Card>
    <Row gap={24}>
      <Btn name="oneKeyBtn" node={self.oneKeyBtn} text="一键扫荡" tone="jade" onTap={self.sweep} />
      <Btn name="fgtBtn" node={self.fgtBtn} text="组队挑战" form="l" onTap={self.fight} />
    </Row>
  </Column>
));
