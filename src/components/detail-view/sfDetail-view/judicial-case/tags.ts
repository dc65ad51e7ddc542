/** What a tag of a judicial case stands for: the kind of the case, something announced, or a risk. */
type TagKind = 'kind' | 'notice' | 'risk'

const names: Record<TagKind, string[]> = {
  kind: ['执行案件', '保全案件', '刑事案件', '民事案件', '管辖案件', '行政案件', '其他'],
  notice: ['立案信息', '开庭公告', '裁判文书', '法院公告'],
  risk: ['被执行人', '失信被执行人', '限制高消费', '终本案件', '破产重整', '询价评估'],
}

const kinds = new Map(
  Object.entries(names).flatMap(([kind, group]) => group.map((name) => [name, kind as TagKind])),
)

export const tagKind = (name: string) => kinds.get(name)

/** The names of a text that joins them. */
export const namesIn = (text: unknown) => (typeof text === 'string' && text ? text.split('、') : [])
