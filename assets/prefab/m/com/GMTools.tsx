import type { NodeProps } from '#engine/markup';
import {
  BIG,
  BigPage,
  Btn,
  Card,
  Check,
  Column,
  Field,
  Heading,
  Picture,
  Plate,
  place,
  Row,
  Scroll,
  Strip,
  Tabs,
  type Tappable,
  Text,
  VirtualList,
  view,
} from '#kit';
import { GMCommands } from '#s/m/com/v/gm/GMCommands';
import { GMLogPage } from '#s/m/com/v/gm/GMLogPage';
import { GMTesterPage } from '#s/m/com/v/gm/GMTesterPage';
import { GMTools } from '#s/m/com/v/gm/GMTools';

const ROW_WIDTH = 628;
/** Between a row's name and its button. */
const FIELDS_WIDTH = 380;
const GAP = 6;

/** The command's word, the row's name, and a hint for each argument. */
const COMMANDS: [word: string, text: string, ...hints: string[]][] = [
  ['level', '等级', '等级'],
  ['exp', '经验', '增加的经验'],
  ['makeitem', '制造物品', '物品编号', '数量'],
  ['recharge', '充值', '数额'],
  ['fv', '战力', '战力'],
  ['vip', 'VIP等级', 'VIP 等级'],
  ['vipexp', 'VIP经验', 'VIP 经验'],
  ['jjcrank', '竞技排名', '名次'],
  ['setgrade', '进阶', '类型', '阶数', '星级'],
  ['goMap', '跳转地图', '地图编号'],
  ['catch', '捕捉战斗', '1 成功，0 失败'],
];

type CommandProps = NodeProps & Tappable & { text: string; hints: string[] };

function Command({ name, text, hints, onTap, children }: CommandProps) {
  const room = children ? 104 : FIELDS_WIDTH;
  const width = (room + GAP) / hints.length - GAP;
  return (
    <Row name={name} size={[ROW_WIDTH, 54]} gap={GAP}>
      <Text role="heading" fontSize={25} text={text} size={[120, 40]} />
      {children}
      {hints.map((hint, index) => (
        <Field name={`txt${index}`} size={[width, 50]} placeholder={hint} box={{ numeric: true, maxLength: 15 }} />
      ))}
      <Btn name="btn" form="s" tone="jade" width={108} text="执行" onTap={onTap} />
    </Row>
  );
}

const commands = view(GMCommands, (self) => (
  <BigPage name="commands" grows="list">
    <Picture src="i/com/top/moon" size={[BIG.width, 120]}>
      <Plate size={[600, 84]}>
        <Text ref={self.txt_timer} role="title" fontSize={28} y={17} />
        <Text ref={self.txt_kf_timer} role="light" align="left" x={-270} y={-20} />
        <Text ref={self.tWolrdLevel} role="light" align="right" x={270} y={-20} />
      </Plate>
    </Picture>
    <Scroll size={[BIG.width, 792]} ground={<Card deep />} inset={8} gap={2}>
      {COMMANDS.map(([word, text, ...hints]) => (
        <Command name={word} text={text} hints={hints} onTap={self.sendRow} />
      ))}
      <Command name="makepartner" text="制造伙伴" hints={['编号']} onTap={self.makePartner}>
        <Tabs
          texts={['宠物', '天仙', '仙童']}
          tabWidth={88}
          gap={3}
          width={270}
          refs={[0, 1, 2].map((index) => self.toggle_makepartner[index])}
        />
      </Command>
      <Command name="link" text="功能跳转" hints={['编号', '一', '二', '三', '四']} onTap={self.link} />
      <Row name="cleanbag" gap={40} height={50}>
        <Btn name="btn" form="s" tone="red" width={180} text="清空背包" onTap={self.sendRow} />
        <Btn name="btn_cfgCustom" form="s" tone="paper" width={180} text="自定义战斗" onTap={self.openCustomFight} />
      </Row>
    </Scroll>
    <Row>
      <Field
        name="txt_msg"
        ref={self.txt_msg}
        size={[468, 58]}
        placeholder="任意命令，如 level@30"
        box={{ maxLength: 200 }}
      />
      <Btn name="btn_send" text="发送" onTap={self.send} />
    </Row>
  </BigPage>
));

const line = (
  <Strip size={[ROW_WIDTH, 58]}>
    <Text name="text" fontSize={18} lineHeight={24} width={600} align="left" x={-300} />
  </Strip>
);

const log = view(GMLogPage, (self) => (
  <BigPage name="log" grows="list" over={<Text node={self.nothing} role="caption" fontSize={22} text="暂无日志" />}>
    <Row>
      <Field name="editFilter" ref={self.editFilter} size={[292, 50]} placeholder="关键字" />
      <Btn name="btnFilter" form="s" width={112} text="筛选" onTap={self.filter} />
      <Btn name="btnCopy" form="s" width={112} tone="jade" text="复制" onTap={self.copy} />
      <Btn name="btnClear" form="s" width={112} tone="red" text="清空" onTap={self.clear} />
    </Row>
    <VirtualList
      ref={self.list}
      render={self.renderLine}
      item={line}
      size={[BIG.width, 870]}
      ground={<Card deep />}
      inset={8}
      gap={4}
    />
    <Row gap={14}>
      <Check ref={self.btnToastSwitch} text="飘字提示" onChange={self.switchToasts} />
      <Check ref={self.DeBugSwitch} text="调试日志" onChange={self.switchLog} />
      <Check ref={self.HFDeBugSwitch} text="回放调试" onChange={self.switchReplay} />
      <Check ref={self.btnAddItemSwitch} text="添加物品" onChange={self.switchAddItem} />
    </Row>
  </BigPage>
));

const RULES = [
  '[1~3] 或 [甲,乙]：依次取值',
  'r[1~9] 或 r[甲,乙]：随机取值',
  '+5 或 -1：逐次累加',
  '其他内容：原样填入',
];

const tester = view(GMTesterPage, (self) => (
  <BigPage name="tester" gap={14}>
    <Row>
      <Field
        name="protoName"
        ref={self.protoName}
        size={[468, 58]}
        placeholder="协议名或编号，如 C2SGM"
        box={{ maxLength: 60 }}
      />
      <Btn name="btnGetProto" tone="jade" text="获取协议" onTap={self.getProto} />
    </Row>
    <Text name="protoInfo" ref={self.protoInfo} role="name" text="尚未选择协议" size={[BIG.width, 32]} />
    <Field
      name="protoJson"
      ref={self.protoJson}
      size={[BIG.width, 330]}
      placeholder="消息内容（JSON）"
      box={{ multiline: true, maxLength: 4000 }}
    />
    <Heading text="变化的字段" />
    <Field
      name="FieldKey"
      ref={self.FieldKey}
      size={[BIG.width, 52]}
      placeholder="字段，用分号隔开：Id;List[0].N"
      box={{ maxLength: 300 }}
    />
    <Field
      name="FieldValue"
      ref={self.FieldValue}
      size={[BIG.width, 52]}
      placeholder="取值，用分号隔开：[1~3];+5"
      box={{ maxLength: 300 }}
    />
    <Card deep size={[BIG.width, 156]}>
      <Column size={[600, 132]} align="start" gap={6} justify="center">
        {RULES.map((text) => (
          <Text text={text} fontSize={20} />
        ))}
      </Column>
    </Card>
    <Field
      name="invt"
      ref={self.invt}
      size={[BIG.width, 52]}
      placeholder="重复间隔（毫秒），留空只发一次"
      box={{ numeric: true }}
    />
    <Btn name="btnRun" form="l" text="发送" label={{ ref: self.runText }} onTap={self.run} />
  </BigPage>
));

export default view(GMTools, (self) => (
  <node name="GMTools" size={[720, 1280]}>
    {[commands, log, tester].map((page, index) => place(page, { node: self.tabs[index], active: index === 0 }))}
  </node>
));
