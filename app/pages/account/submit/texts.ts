/*
 * Holds the wording of the coin form, of its refusals and of the guide for exchanges, and turns it
 * into one record per language. An entry is written once, as a pair with Chinese first and English
 * second; textTable then splits the pairs, so a page picks texts.zh or texts.en and reads by name.
 * The order within a pair matters: both halves are plain strings, so a swapped pair still compiles
 * and shows the wrong language. Some sentences are cut into several entries, and their parts have
 * to be changed together in both languages.
 */
import { pageSettings } from '@/core/settings'
import { textTable } from './language'

/**
 * Read once, when the module loads, and written into the strings of questions and contactLine at
 * that moment. A later change of the settings would not reach these texts. The entry sendTo
 * doesn't contain the address, although its sentence leads up to one.
 */
const { contactEmail } = pageSettings.presentation

/** What the submission pages say. The names of the coin form's fields stand with the fields. */
export const texts = textTable({
  questions: [`如有问题请联系邮箱：${contactEmail}`, `If you have any questions, please contact email: ${contactEmail}`],

  // the coin form
  coinTitle: ['虚拟币提交', 'Submit Cryptocurrency'],
  beforeStar: ['带', ''],
  afterStar: [
    '号为必填项，请务必认真填写每一项目，会对审核很大帮助',
    'Required. Please complete the form in its entirety, and with concrete and specific examples.',
  ],
  channel: ['免费的币种收录渠道', 'Free currency collection channels'],
  channelTerms: [
    ',完成下列两项任务并提交币种收录信息，我们将在收到信息表后',
    ', complete the following two tasks and submit the currency collection information. We will complete the collection within 10 working days after receiving the information form.',
  ],
  channelTime: ['10个工作日内完成收录', ''],
  logoTask: [
    '*任务一：请在项目的官方网站首页，添加有Marlitovex官方LOGO，并将LOGO的跳转链接设置为',
    '* Task 1: Please add a Marlitovex official LOGO on the homepage of the official website of the project, and set the LOGO jump link to',
  ],
  postTask: [
    '*任务二：请在项目的官方Twitter，发布一条对外宣称我们已经将币种信息提交Marlitovex官方收录的内容',
    '* Task 2: Please post a message on the project\'s official Twitter announcing that we have submitted the currency information for Marlitovex official inclusion',
  ],
  viewCase: ['查看案例', 'view case'],
  downloadLogo: ['下载LOGO', 'download LOGO'],
  copyPost: ['点击复制发布文本', 'Click to copy post text'],
  copied: ['复制成功', 'copy succeed'],
  example: ['案例：', ''],
  logoAdvice: [
    '请上传项目LOGO（仅限 PNG、JPG）。最好是透明背景，200px * 200px',
    'Please upload the project LOGO (PNG, JPG only). It is best to have a transparent background, 200px * 200px',
  ],
  chooseFile: ['选择文件', 'Select file'],
  noFile: ['未选择文件', 'No file selected'],
  unlimited: ['如果供应量是无限，请勾选前面的框框', 'Tick the box above if total supply is infinite'],
  submit: ['提交', 'SUBMIT'],
  submitted: ['提交成功', 'Submitted Successfully'],
  review: [
    '您的虚拟币项目已经提交成功。我们会对每一个提交的虚拟币项目进行严格审核，以确定它是活跃的、是否安全及值得依赖的。审核将在10个工作日内完成。审核结果会以邮件的方式通知。',
    'We check strictly each submitted project to make sure that it is active, secure and reliable. You will be notified of your reviewed results via your email account within 10 working days.',
  ],
  home: ['返回Marlitovex首页', 'BACK TO HOME'],

  // what it refuses
  empty: ['内容不能为空', 'This field must not be empty.'],
  noSymbol: ['简称不能为空', 'This symbol must not be empty.'],
  noAddress: ['请输入正确的URL地址', 'Please enter the correct URL'],
  noNumber: ['只能输入数字', 'Number only'],
  noMail: ['请输入正确的Email地址', 'Please enter the correct Email'],
  repeat: ['已有人提交相同内容，无需再次提交', 'Someone has already submitted the same content, no need to submit again'],
  noLogo: ['请选择一张图片', 'This field must not be empty.'],
  bytesFault: ['图片大小错误', 'Invalid image size.'],
  typeFault: ['图片格式错误', 'Invalid image format.'],
  widthFault: ['图片宽度过大', 'The width of the picture is too wide.'],
  heightFault: ['图片高度过大', 'The height of the picture is too high.'],

  // the guide for exchanges
  guideTitle: ['交易所提交指南', 'Guide to Exchange Submission'],
  guideTip: ['完成以下步骤后，Marlitovex的收录专员将与您联系', 'Once the steps below are done, a listing specialist of Marlitovex will contact you.'],
  process: ['提交流程', 'Submission Process'],
  fillIn: [
    '下载并填写基本信息表，填写越具体，通过审核的机会越大',
    'Download the basic information form and fill it in. The more concrete it is, the better the chance of passing the review.',
  ],
  form: ['申请收录表格.xls', 'Listing Request Form.xls'],
  sendTo: ['将表格及所需资料以附件形式发送至：', 'Send the form and the required documents as attachments to '],
  result: ['审核结果将在3个工作日内发送至表格中填写的邮箱', 'The result of the review goes to the email address given in the form within 3 working days.'],
  contact: ['联系方式', 'Contact information'],
  contactLine: [`联系邮箱：${contactEmail}`, `Please contact email: ${contactEmail}`],
  standards: ['收录标准', 'Listing Standards'],
  usable: ['网站及APP符合用户体验的基本原则', 'The website and app follow the basic principles of user experience.'],
  truthful: ['网站及APP不含虚假信息', 'The website and app hold no false information.'],
  active: ['交易所有一定的活跃度，并有积极运营的迹象', 'The exchange shows some activity and signs of active operation.'],
  reputable: ['口碑良好，公众媒体及自媒体上没有负面报道', 'Its reputation is good, with no negative reports in the public media or self-media.'],
})

/**
 * Taken from the Chinese half, but it fits the English one as well, because textTable gives both
 * the same names. An entry added to the table joins this type by itself. The rules of the coin
 * form name their faults by its keys, so renaming or removing a refusal that they use fails to
 * compile there instead of leaving a user without a message.
 */
export type Texts = typeof texts.zh
