/**
 * Companies whose query ends in an unusual way, so that each such screen can be reached by a tap. A search for
 * 样例 lists them all.
 */
export const trials = {
  dailyLimit: '样例今日次数用完有限公司',
  totalLimit: '样例全部次数用完有限公司',
  /** The next two open for users and lead guests to the login. */
  loginNeeded: '样例需要登录有限公司',
  guestLimit: '样例游客次数用完有限公司',
  /** Leads a user to the face check, or tells that today's checks are used up. After a passed check it opens. */
  faceCheck: '样例需要核验身份有限公司',
  failure: '样例查询失败有限公司',
  noData: '样例没有数据有限公司',
  collectingFails: '样例收集失败有限公司',
  /** Its first report fails, and can be made again. */
  reportFails: '样例报告失败有限公司',
  /** Its records name the company without its id. */
  withoutId: '样例没有编号有限公司',
  /** Monitoring it is refused as if the account's list were full. */
  monitorsFull: '样例监控已满有限公司',
  /** Whoever monitors it finds the monitoring expired, ready to be renewed. */
  monitorEnded: '样例监控过期有限公司',
} as const
