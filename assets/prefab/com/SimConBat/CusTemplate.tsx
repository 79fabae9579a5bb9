import { BIG, BigPage, Card, Heading, Row, Text, view } from '#kit';
import { CusTemplate } from '#m/battle/dev/CusTemplate';

const STEPPING = [
  '一、在控制台打开FightTest，下一场战斗会停在第一步之前。',
  '二、“下一步”播放一步；“上一步”回到前一步之前，生命随之还原。',
  '三、“连播”让战斗自行播放，随时可以暂停。',
  '四、关闭FightTest后，战斗照常播放到结束。',
];

function Seats({ name, first }: { name: string; first: number }) {
  return (
    <Row>
      <Text text={name} />
      {[0, 1, 2, 3, 4].map((place) => (
        <Card size={[92, 92]}>
          <Text role="number" fontSize={32} text={String(first + place)} />
        </Card>
      ))}
    </Row>
  );
}

export default view(
  CusTemplate,
  (self) => (
    <node name="CusTemplate">
      <BigPage name="seats" node={self.tabs[0]}>
        <Heading text="敌方" />
        <Seats name="后排" first={16} />
        <Seats name="前排" first={11} />
        <Heading text="我方" />
        <Seats name="前排" first={6} />
        <Seats name="后排" first={1} />
        <Text role="caption" text="阵外另有我方23号位、敌方28号位" />
      </BigPage>
      <BigPage name="stepping" node={self.tabs[1]} gap={20}>
        <Heading text="单步调试" />
        {STEPPING.map((line) => (
          <Text text={line} width={BIG.width - 40} horizontalAlign="left" />
        ))}
      </BigPage>
    </node>
  ),
  { BtnStrs: '站位,说明' },
);
