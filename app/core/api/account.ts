// Logging in, registering, passwords and what a user tells the service.

/** What every way of logging in answers: display name, login token, avatar and account id. */
export interface LoginReply {
  nickname: string
  sign: string
  userface: string
  mid: number | string
}

/** With what an account can log in. A text is empty for none, `password_status` 0 without a password. */
export interface SignInData { phone: string, email: string, password_status: number }

/** A mailed code, with the token that the request for it was answered with. `scene` says what it is for. */
interface MailedCode { email: string, scene: number, code: string, code_token?: string }
interface Phone { type: number, mobile: string, areacode: number | string }

export interface Account {
  accountLogin: {
    sends: { scene: number, email?: string, area_code?: number | string, phone?: string, password: string, code: string, captcha_token: string }
    data: LoginReply
  }
  accountRegister: { sends: MailedCode & { password: string }, data: LoginReply }
  accountSignIn: { sends: { web_token: string }, data: LoginReply }
  zvkLogOut: { data: null }
  accountInfo: { data: SignInData }

  /** These two answer with the code token. */
  accountRequestCode: { sends: { email: string, scene: number | string, captcha_token: string }, data: string }
  accountUpdateEmailCode: { sends: { email: string, scene: number, captcha_token: string, password?: string }, data: string }
  accountVerifyCode: { sends: MailedCode, data: null }
  accountUpdateEmail: { sends: MailedCode & { password: string }, data: null }
  accountResetPassword: { sends: MailedCode & { password: string }, data: null }
  accountUpdatePassword: { sends: { password_old: string, password_new: string }, data: null }

  getPhoneCode: { sends: Phone & { hcaptcha_token: string, hcaptcha: 1, scence: string, appid: 1 }, data: null }
  /** Its token proves to `setPwd` that the code was right. */
  vertifyPhoneCode: { sends: Phone & { sms_code: string }, data: { token: string } }
  setPwd: { sends: { token: string, password: string, confirm_password: string }, data: null }

  feedback: { sends: { type: number, intro: string, email?: string }, data: null }
}
