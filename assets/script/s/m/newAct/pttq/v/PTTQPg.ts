import type { Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { clearSprite, setSprite } from '#m/uts/sprites';
import type { PTTQItData } from '../kinds';
import { CelebrationPage } from './CelebrationPage';
import { PTTQIt } from './PTTQIt';

/** The celebration whose days are a scrolling list. */
export class PTTQPg extends CelebrationPage {
  ScrollView1!: List;
  NodeAni!: Sprite;

  protected readonly namesRewards = false;
  private days: PTTQItData[] = [];

  renderDay(item: Node, index: number): void {
    const data = this.days[index];
    const cell = item.need('', PTTQIt);
    cell.setData(data, data.day === this.m_SelDay);
    cell.onPress = () => this.doSelItem(data.day);
  }

  doSelItem(day: number): void {
    this.select(day);
  }

  protected showItems(days: PTTQItData[]): void {
    this.days = days;
    this.ScrollView1.numItems = days.length;
    // The days before the chosen one stay in reach.
    this.ScrollView1.scrollTo(Math.max(days.findIndex(({ day }) => day === this.m_SelDay) - 2, 0));
  }

  protected showGift({ BrPath }: Row<'Cfg_PuTianTongQing'>): void {
    if (BrPath) setSprite(this.NodeAni, BrPath);
    else clearSprite(this.NodeAni);
  }
}
