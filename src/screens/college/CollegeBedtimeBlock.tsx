import { Image } from 'expo-image'
import { View } from 'react-native'
import type { CollegeChannel } from '@/api/answers/college'
import bedtimeBg from '@/assets/college/bedtimeBg.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { SectionTitle } from '@/components/lists/SectionTitle'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'

export function CollegeBedtimeBlock({ recommendBedtimeClass }: Pick<CollegeChannel, 'recommendBedtimeClass'>) {
  if (!recommendBedtimeClass) return null

  const { bedtimeClassId, title, categoryName } = recommendBedtimeClass
  return (
    <>
      <SectionTitle
        title="今日小课堂"
        titleStyle={styles.heading}
        onPress={() => NavigationService.navigate('BedTimeList')}
      />
      <Touchable
        activeOpacity={0.8}
        style={styles.card}
        onPress={() => NavigationService.navigate('BedtimeClass', { bedtimeClassId, title })}
      >
        <Image source={bedtimeBg} style={StyleSheet.absoluteFill} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.category}>
            {categoryName}
          </Text>
        </View>
        <BlockButton text="学习" btnCellStyle={styles.button} btnTextStyle={styles.buttonText} />
      </Touchable>
    </>
  )
}

const styles = StyleSheet.create({
  heading: { fontSize: '32px' },
  card: {
    height: '220px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '24px',
    marginHorizontal: '30px',
    paddingHorizontal: '30px',
    borderRadius: '8px',
    backgroundColor: '#2C3D71',
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: '12px' },
  title: { fontSize: '36px', fontWeight: 'bold', color: Color._fff },
  category: { fontSize: '26px', color: Color._fff_85 },
  button: { width: '167px', height: '72px' },
  buttonText: { fontSize: '28px' },
})
