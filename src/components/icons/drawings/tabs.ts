/*
 * Draws the icons of the bottom tab bar and files them under the names that the registry spreads
 * into its table. `tabIcon` turns a body outline and a detail line into two pictures, `open` with
 * a yellow body and `idle` in plain grey. The bare names follow no single rule: `tab_client` is
 * the open picture, while `tab_course` is the idle one, so check the table before adding a name.
 */
import { tabIcon } from '@/components/icons/motifs'
import { dark, yellow } from '@/components/icons/palette'
import { circle, line, picture } from '@/components/icons/parts'

const home = tabIcon('M3 17L20 2.5 37 17v17q0 4-4 4H7q-4 0-4-4z', 'M13.5 26q6.5 6 13 0')
const college = tabIcon('M9 2h26v36H10q-5 0-5-4.5V6q0-4 4-4z', 'M5 33.5Q5 29 10 29h25M14 11h12M14 18h7')
const client = tabIcon(
  'M11.5 10.5a8.5 8.5 0 1 0 17 0 8.5 8.5 0 1 0-17 0zM3 35q0-11 12-11h10q12 0 12 11 0 3-3 3H6q-3 0-3-3z',
  'M16 31h8',
)
const product = tabIcon('M20 2l16.5 9v18L20 38 3.5 29V11z', 'M11 15.5l9 5 9-5M20 20.5V30')
const course = tabIcon('M7 5h26q5 0 5 5v20q0 5-5 5H7q-5 0-5-5V10q0-5 5-5z', 'M16 14l10 6-10 6z')
const questions = tabIcon('M8 4h24q6 0 6 6v15q0 6-6 6H20l-9 7v-7H8q-6 0-6-6V10q0-6 6-6z', 'M12 14h16M12 21h9')
const activity = tabIcon('M7 4h28l-6 10 6 10H7z', 'M7 2v36')
/**
 * Two half circles, because an arc that ends where it starts draws nothing. With its stroke of 3,
 * the radius of 18 reaches 19.5 from the centre and stays inside the box of 40.
 */
const disc = 'M2 20a18 18 0 1 0 36 0 18 18 0 1 0-36 0z'
const investing = tabIcon(disc, 'M12 20h16M20 12v16')
const mine = tabIcon(disc, 'M14 15v2M26 15v2M13 25q7 7 14 0')

/** The bottom tab bar. A final "A" marks the icon of an inactive tab. */
export const tabIcons = {
  tab_act: activity.idle,
  tab_actActive: activity.open,
  tab_aipPlus: investing.idle,
  tab_aipPlusActive: investing.open,
  tab_client: client.open,
  tab_clientA: client.idle,
  tab_college: college.open,
  tab_collegeA: college.idle,
  tab_course: course.idle,
  tab_courseActive: course.open,
  tab_home: home.open,
  tab_homeA: home.idle,
  tab_homeActive: home.open,
  tab_my: mine.open,
  tab_myA: mine.idle,
  tab_myActive: mine.open,
  tab_product: product.open,
  tab_productA: product.idle,
  tab_qa: questions.open,
  tab_qaA: questions.idle,
  tab_rocket: picture(
    40,
    40,
    line('M11 20l-6 7v5l8-2M29 20l6 7v5l-8-2M20 35v3.5', dark),
    line('M20 2q13 10 7 28H13Q7 12 20 2z', dark, 3, yellow),
    circle(20, 16, 3.2, dark),
  ),
}
