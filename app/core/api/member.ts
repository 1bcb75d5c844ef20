// What a user keeps about themselves, and who speaks for the service.
import type { List } from './envelope'

export interface Member {
  /** `userface` is "//" for an account without an avatar. */
  getUserInfo: { data: { userface: string, nickname: string, mobile?: string, createdate: string } }
  /** `file` is the name of the file that goes along. Answers with the picture's address. */
  uploadPic: { sends: { file: string, access_token: string }, data: string }
  userSetting: { sends: { field: 'avatar' | 'name', value: string }, data: null }

  /** These two take the login as a parameter, not as a header. */
  getCandyAddress: { sends: { token: string }, data: List<{ coinaddr: string }> }
  editCandy: { sends: { token: string, tokenaddr: string, code: 'ethereum' }, data: null }

  /** The code is the answer: 200 for an official channel, 404 for any other. */
  checkContact: { sends: { q: string }, data: null }
}
