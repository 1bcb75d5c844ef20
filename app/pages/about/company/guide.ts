/** A sketch on a sheet of 160 × 100, as paths: what is only hinted at, and what it is about. */
export interface Sketch {
  /**
   * Each M lifts the pen and starts a new stroke, so one string holds many separate shapes.
   * Capital letters take places on the sheet, small ones distances: M18 64h30v20H18z is a box 30
   * wide and 20 high.
   */
  quiet: string
  marked: string
}

interface GuideCard extends Sketch {
  title: string
  text: string
}

/**
 * Circles are made of two half arcs, because a single arc can't end where it starts. M18 34 with
 * two arcs of radius 16 goes round the point 34, 34.
 */
export const benefits: readonly GuideCard[] = [
  {
    title: '直达行业读者', text: '文章进入资讯频道，与每天查看行情的读者见面。',
    quiet: 'M18 64h30v20H18zM58 68h82M58 79h50', marked: 'M18 20h30v26H18zM22 42l8-10 6 6 4-4 5 8M58 24h82M58 34h82M58 44h44',
  },
  {
    title: '专属作者主页', text: '头像、简介和全部作品汇集一页，方便读者持续阅读。',
    quiet: 'M18 64h124M18 74h124M18 84h76', marked: 'M18 34a16 16 0 1 0 32 0a16 16 0 1 0-32 0M29 30a5 5 0 1 0 10 0a5 5 0 1 0-10 0M24 46q10-12 20 0M62 28h40M62 40h70',
  },
  {
    title: '内容关联行情', text: '文章与相关币种一同展示，观点和数据相互印证。',
    quiet: 'M18 22h46M18 36h46M18 50h46M18 64h46M18 78h28M80 20v60h62', marked: 'M86 68l12-16 10 8 14-24 8 8 11-18',
  },
  {
    title: '优质内容推荐', text: '有深度的原创作品，有机会登上头条和热门文章榜。',
    quiet: 'M22 56h8M46 56h94M22 70h8M46 70h78M22 84h8M46 84h60', marked: 'M27 18l3.5 7.5 8 1-6 5.5 1.5 8-7-4-7 4 1.5-8-6-5.5 8-1zM48 25h92M48 36h56',
  },
]

/**
 * The order is that of the procedure, and no entry carries a number. Repeated h1m6 0 draws a row
 * of dots: strokes of 1 with gaps of 6.
 */
export const steps: readonly GuideCard[] = [
  {
    title: '注册账号', text: '点击“我要入驻”，在媒体平台注册并登录。',
    quiet: 'M36 16h88v16H36zM36 40h88v16H36zM44 24h34M44 48h1m6 0h1m6 0h1m6 0h1m6 0h1', marked: 'M36 68h88v16H36zM70 76h20',
  },
  {
    title: '填写资料', text: '填写名称、简介和联系邮箱，上传证明材料。',
    quiet: 'M18 26h14M42 26h44M18 50h14M42 50h44M18 74h14M42 74h44', marked: 'M100 24h42v52h-42zM121 62V38M112 47l9-9 9 9',
  },
  {
    title: '等待审核', text: '审核结果在3个工作日内通过邮件通知。',
    quiet: 'M96 76H34V24h80v26M34 24l40 30 40-30', marked: 'M100 70a15 15 0 1 0 30 0a15 15 0 1 0-30 0M108 70l5 5 9-10',
  },
  {
    title: '发布文章', text: '审核通过后，即可撰写并发布第一篇文章。',
    quiet: 'M18 24h56M18 42h76M18 54h68M18 66h56M18 78h40', marked: 'M98 80l4-16 30-30 12 12-30 30zM126 40l12 12',
  },
]
