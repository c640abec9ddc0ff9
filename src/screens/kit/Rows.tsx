/*
 * Shows the row-like widgets, from section titles and list items to swipeable rows and settings
 * bars, each with a few typical settings. Most handlers just report the press in a toast. The real
 * state is the reminder switch and the name of the swiped-open row, both kept in Rows and passed
 * down, so the widgets display what the screen decides.
 */
import { useState } from 'react'
import { Arrow } from '@/components/Arrow'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { formatNum } from '@/components/format/numberLabels'
import { LineHeng, LineShu } from '@/components/Line'
import { IconStatRow } from '@/components/lists/IconStatRow'
import { ListItem } from '@/components/lists/ListItem'
import { QuickBar } from '@/components/lists/QuickBar'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { SwipeRow } from '@/components/lists/SwipeRow'
import { TipsPhoneCall } from '@/components/lists/TipsPhoneCall'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Sample, say, Section, Sections } from './Section'

/**
 * Passed as a title, as a row's text and as rightTxt, to show how each widget lays out a text too
 * long for its place.
 */
const LONG = '上海某某财富管理有限公司浦东新区陆家嘴第一分公司私人银行部'

export function Rows() {
  // Feeds the reminder entry, which both QuickBars use, so flipping the switch in the first also
  // moves it in the disabled one.
  const [isOn, setOn] = useState(true)
  // Holds the name of the open row, or undefined when all are closed. Because it is a single name,
  // two rows can't both get isOpen: opening '基金定投草稿' while '养老规划草稿' is open makes the comparison
  // false for the latter. The names double as React keys, so they must differ.
  const [openRow, setOpenRow] = useState<string>()
  // Built inside the component so that switchValue carries the current isOn on each render; a
  // module constant would freeze it. The state setter itself is the switch handler and so receives
  // the value the widget passes.
  const reminder = {
    title: '访客提醒',
    subTitle: '有客户查看时通知我',
    switch: setOn,
    switchValue: isOn,
    style: styles.tall,
  }

  return (
    <Sections>
      <Section title="SectionTitle">
        <Sample wide>
          <SectionTitle title="精选课程" subtitle="每周更新" hiddenLine={false} onPress={() => say('更多')} />
          <SectionTitle title={LONG} subtitle="每周更新" moreTxt="查看全部产品 (12)" />
        </Sample>
      </Section>
      <Section title="ListItem">
        <Sample wide>
          <ListItem
            label="实名认证"
            text="未认证"
            iconName="master"
            iconStyle={styles.icon}
            onPress={() => say('认证')}
          />
          <ListItem label="所在公司" text={LONG} />
          <ListItem label="版本" text="3.0.35" noArrow noBorder />
        </Sample>
      </Section>
      <Section title="SwipeRow">
        <Sample wide note="向左滑动">
          {['养老规划草稿', '基金定投草稿'].map((name) => (
            <SwipeRow
              key={name}
              isOpen={name === openRow}
              actionsWidth={px(148)}
              actions={<BlockButton text="删除" btnCellStyle={styles.action} onPress={() => say(`删除${name}`)} />}
              onOpenChange={(opens) => setOpenRow(opens ? name : undefined)}
            >
              <ListItem noArrow label={name} onPress={() => say(`打开${name}`)} />
            </SwipeRow>
          ))}
        </Sample>
      </Section>
      <Section title="QuickBar">
        <Sample wide style={styles.background}>
          <QuickBar
            config={[
              { title: '头像', showDefaultAvatar: true, onPress: () => say('头像') },
              { title: '公司', rightTxt: LONG, margin: true, onPress: () => say('公司') },
              reminder,
              { title: '分享给朋友', leftIcon: 'share', onPress: () => say('分享') },
            ]}
          />
        </Sample>
        <Sample wide note="disabled">
          <QuickBar disabled config={[reminder]} />
        </Sample>
      </Section>
      <Section title="IconStatRow · LineShu · Arrow · LineHeng">
        <Sample row>
          <IconStatRow
            firstTxt="3小时前"
            secondIcon="home_share"
            secondTxt={formatNum(328)}
            thirdIcon="home_views"
            thirdTxt={formatNum(12345)}
          />
          <LineShu length="30px" />
          <Arrow />
          <LineHeng length="100%" />
        </Sample>
      </Section>
      <Section title="TipsPhoneCall">
        <TipsPhoneCall />
      </Section>
    </Sections>
  )
}

/**
 * The delete button fills its area through flex and full height, so its width comes from
 * actionsWidth at the SwipeRow and not from here. Its square corners let it meet the row's edges.
 * The tall style belongs to the reminder entry, which has a subtitle under its title.
 */
const styles = StyleSheet.create({
  icon: { marginRight: '20px' },
  action: { flex: 1, height: '100%', borderRadius: 0 },
  tall: { height: '130px' },
  background: { backgroundColor: Color.page },
})
