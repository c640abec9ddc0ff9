/*
 * Shows three instruction pictures below each other in a scrolling page, with each step told again
 * in the picture's alt text.
 */
import { Image } from 'expo-image'
import importStep1 from '@/assets/article/importStep1.png'
import importStep2 from '@/assets/article/importStep2.png'
import importStep3 from '@/assets/article/importStep3.png'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'

/** How to import an article from a WeChat official account. */
export default function ImportHelp() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Image source={importStep1} alt="第一步：在微信中打开公众号文章，点击右上角的更多按钮" style={styles.first} />
      <Image source={importStep2} alt="第二步：在菜单中选择复制链接" style={styles.second} />
      <Image source={importStep3} alt="第三步：回到Varnolo，按提示导入文章" style={styles.third} />
    </ScrollView>
  )
}

/**
 * The pictures need these heights, because expo-image does not take its layout size from the
 * source. With no width set, they stretch across the page.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: BOTTOM_INSET },
  first: { height: '770px' },
  second: { height: '950px' },
  third: { height: '850px' },
})
