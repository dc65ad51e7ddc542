import { tellFailure } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { $api } from '@/common/request'
import { promptUi } from '@/platform/prompt-ui'
import { confirmRemoval } from './monitors'

/** Runs a request under the indicator. Answers nothing when it failed; the user has been told then. */
export async function tellingFailure<Reply>(request: () => Promise<Reply>, failure: string) {
  try {
    return await underIndicator(request, '请稍候')
  } catch (error) {
    tellFailure(error, failure)
    return undefined
  }
}

const longestGroupName = 16

/** Makes a group of favourites, with a company in it if one is named. Answers nothing when there is no new group. */
export async function createGroup(groupName: string, name?: string) {
  if (groupName && groupName.length <= longestGroupName)
    return tellingFailure(() => $api.newGroupName({ groupName, name }), '新建失败，请稍后再试')
  promptUi.toast('请输入合法的分组名称')
  return undefined
}

/** Takes a company out of the favourites once the user has agreed. True when it is done. */
export async function removeFavourite(favourite: { id: string; groupId: string; name: string }) {
  if (!(await confirmRemoval(`是否取消对[${favourite.name}]的收藏`))) return false
  const { id, groupId, name } = favourite
  const reply = await tellingFailure(() => $api.cancelCollect({ id, groupId, name }), '取消失败，请重试')
  if (reply) promptUi.toast('取消成功')
  return Boolean(reply)
}
