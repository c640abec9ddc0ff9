/*
 * Generates share posters from sample requests and displays the results. Posters keeps the chosen
 * sample and renders one Poster for each of its requests; each Poster runs its own generation, so
 * one can fail while the others appear.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { generateShareImg } from '@/features/posters/generateShareImg'
import type { PosterRequest } from '@/features/posters/ShareCanvasConfig'
import { posterSamples } from './posterSamples'
import { Sample, Section, Sections } from './Section'

export function Posters() {
  // Undefined if there are no samples, hence the optional access below. The sample's name is part
  // of each section's key, so switching samples mounts new Posters, and no old image lingers when
  // two samples share a template.
  const [shown, show] = useState(posterSamples[0])
  return (
    <Sections>
      <Section title="generateShareImg">
        <Sample row>
          {posterSamples.map((sample) => (
            <Touchable key={sample.name} onPress={() => show(sample)}>
              <Text style={[styles.choice, sample === shown && styles.chosen]}>{sample.name}</Text>
            </Touchable>
          ))}
        </Sample>
      </Section>
      {shown?.requests.map((request) => (
        <Section key={shown.name + request.template} title={request.template}>
          <Poster request={request} />
        </Section>
      ))}
    </Sections>
  )
}

function Poster({ request }: { request: PosterRequest }) {
  // Three states in one value: undefined while generating, a string when done, null when
  // generation failed. The note tells them apart.
  const [uri, setUri] = useState<string | null>()
  // A square until the image has loaded, then its real shape: 600 by 900 gives 0.67, so at full
  // width the height follows.
  const [aspectRatio, setAspectRatio] = useState(1)

  // Runs again when the request object changes identity, so a request rebuilt on every render
  // would generate without end. The second argument of then turns a rejection into the null state.
  useEffect(() => {
    generateShareImg(request).then(setUri, () => setUri(null))
  }, [request])

  return (
    <Sample note={uri ? '' : uri === null ? '生成失败' : '生成中…'}>
      {uri && (
        <Image
          source={uri}
          accessibilityLabel={`${request.template} 海报`}
          style={[styles.poster, { aspectRatio }]}
          onLoad={({ source }) => setAspectRatio(source.width / source.height)}
        />
      )}
    </Sample>
  )
}

const styles = StyleSheet.create({
  choice: { padding: '10px', fontSize: '28px', color: Color._000_65 },
  chosen: { fontWeight: '600', color: Color.themeColor },
  poster: { width: '100%', borderWidth: '1px', borderColor: Color.divider },
})
