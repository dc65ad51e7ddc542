import { askOver } from '../overlay'
import Question from './question.vue'

/** The phone asks before it installs a package. */
export const askInstall = () =>
  askOver<boolean>(Question, {
    from: '安装程序',
    text: '要更新“澜汐”吗？您的数据不会丢失。',
    choices: [
      { text: '更新', answer: true },
      { text: '取消', answer: false },
    ],
  })
