// A team's request to be listed in the DApp directory.

export interface DappTexts {
  Name: string
  Description: string
  Content: string
}

/** Its own texts are those of one of its languages. Pictures are bare Base64. */
export interface DappSubmission extends DappTexts {
  Code: string
  WebSite: string
  LogoBase64: string
  PlatformCode: string
  CategoryCode: string
  Tags: string[]
  /** 0 on the main network, 1 on a test network, 2 in development. */
  Status: number
  Contracts: string[]
  ScreenshotsBase64: string[]
  TeamName: string
  TeamEmail: string
  TeamOtherInfo: string
  Socials: { Name: string, Value: string }[]
  Language: { 'en-us'?: DappTexts, 'zh-cn'?: DappTexts }
}

export interface DappSubmissions {
  /** `Error` is -1 for a submission that was turned down. */
  dappsubmit: { sends: DappSubmission, data: null, body: { Error: number } }
}
