import { Row, view } from '#kit';
import { EasyBt } from '#s/m/main/EasyBt';
import { Medallion } from './parts';

const NOTICES = [
  ['Bt_BJ', 'stage', '被截'],
  ['btn_pilTalk', 'chat', '蜜语'],
  ['Bt_BQ', 'sect', '被抢'],
  ['btnEmail', 'mail', '邮件'],
  ['btnHe', 'pet', '宠物卡'],
  ['Bt_BaoM', 'signIn', '报名'],
  ['Bt_Sai', 'arena', '开赛'],
  ['btnShen', 'skill', '战报'],
  ['btnHu', 'ally', '护送'],
  ['btnPao', 'shop', '跑商'],
  ['tuteng', 'boss', '图腾'],
  ['paiBtn', 'forge', '竞拍'],
  ['qiecuoBtn', 'treasure', '切磋'],
  ['btnGuard', 'friends', '守护'],
] as const;

export default view(EasyBt, (self) => (
  <Row name="EasyBt" gap={0} scale={0.8}>
    {NOTICES.map(([name, icon, text]) => (
      <Medallion name={name} node={self[name]} icon={icon} text={text} active={false} />
    ))}
  </Row>
));
