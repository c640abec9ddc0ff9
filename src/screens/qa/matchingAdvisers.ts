// The faces of the matching animation. They are made up, and have nothing to do with who is matched.
import picture1 from '@/assets/avatar/adviser1.png'
import picture10 from '@/assets/avatar/adviser10.png'
import picture11 from '@/assets/avatar/adviser11.png'
import picture12 from '@/assets/avatar/adviser12.png'
import picture13 from '@/assets/avatar/adviser13.png'
import picture14 from '@/assets/avatar/adviser14.png'
import picture15 from '@/assets/avatar/adviser15.png'
import picture16 from '@/assets/avatar/adviser16.png'
import picture17 from '@/assets/avatar/adviser17.png'
import picture18 from '@/assets/avatar/adviser18.png'
import picture19 from '@/assets/avatar/adviser19.png'
import picture2 from '@/assets/avatar/adviser2.png'
import picture20 from '@/assets/avatar/adviser20.png'
import picture21 from '@/assets/avatar/adviser21.png'
import picture22 from '@/assets/avatar/adviser22.png'
import picture23 from '@/assets/avatar/adviser23.png'
import picture24 from '@/assets/avatar/adviser24.png'
import picture3 from '@/assets/avatar/adviser3.png'
import picture4 from '@/assets/avatar/adviser4.png'
import picture5 from '@/assets/avatar/adviser5.png'
import picture6 from '@/assets/avatar/adviser6.png'
import picture7 from '@/assets/avatar/adviser7.png'
import picture8 from '@/assets/avatar/adviser8.png'
import picture9 from '@/assets/avatar/adviser9.png'

const advisers = [
  { name: '陈思远', picture: picture1 },
  { name: '林若曦', picture: picture2 },
  { name: '王浩宇', picture: picture3 },
  { name: '赵婉宁', picture: picture4 },
  { name: '刘景行', picture: picture5 },
  { name: '黄诗涵', picture: picture6 },
  { name: '周启明', picture: picture7 },
  { name: '吴佳怡', picture: picture8 },
  { name: '徐立诚', picture: picture9 },
  { name: '孙雅雯', picture: picture10 },
  { name: '朱文杰', picture: picture11 },
  { name: '胡静姝', picture: picture12 },
  { name: '郭子谦', picture: picture13 },
  { name: '何语晴', picture: picture14 },
  { name: '高志鹏', picture: picture15 },
  { name: '梁书瑶', picture: picture16 },
  { name: '郑博文', picture: picture17 },
  { name: '罗欣然', picture: picture18 },
  { name: '宋嘉铭', picture: picture19 },
  { name: '谢安琪', picture: picture20 },
  { name: '韩绍峰', picture: picture21 },
  { name: '唐悦心', picture: picture22 },
  { name: '冯振华', picture: picture23 },
  { name: '许清妍', picture: picture24 },
]

/** That many different ones, at random. */
export function pickAdvisers(count: number) {
  const rest = [...advisers]
  return Array.from({ length: count }).flatMap(() => rest.splice(Math.floor(Math.random() * rest.length), 1))
}
