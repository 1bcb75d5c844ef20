import { $logoUrl } from '@/core/images'

export const pictureAt = (file: string) => `${$logoUrl}images/exchange/web/${encodeURIComponent(file)}`

/** What the service offers, each under a heading of its own. */
interface Strength {
  /** The navigator leads there. */
  id?: string
  title: string
  lines?: string[]
  /** They name the two halves of its picture. */
  captions?: string[]
  /** `animation` lies over its picture. */
  pictures: { file: string, animation?: string }[]
}

export const strengths: Strength[] = [
  { title: '分布式测评生态', pictures: [{ file: 'ic_web_4.png' }] },
  { id: 'point1', title: '专业评测指标', captions: ['风险等级的符号及定义', '评测维度雷达图'], pictures: [{ file: 'ic_web_5.png' }] },
  { title: '定期追踪评测', lines: ['我们将会定期对交易所进行追踪评级报告，实时更新最新资讯！'], pictures: [{ file: 'ic_web_6.png' }] },
  {
    title: '专业的优化建议',
    lines: ['来自Marlitovex专业优化团队的建议，', '全面检测交易所存在问题及隐患，帮助其优化完善并提升品质！'],
    pictures: [{ file: 'ic_web_7.png' }],
  },
  {
    id: 'point2', title: '收录Marlitovex信用评级体系', lines: ['Marlitovex顶级流量资源，行业权威数据背书'],
    pictures: [{ file: 'ic_web_8.png', animation: '388x242数据变动.gif' }, { file: 'ic_web_9.png' }],
  },
]
