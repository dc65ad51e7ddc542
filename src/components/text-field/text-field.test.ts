import { expect, test } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import TextField from './text-field.vue'

test('a field that is given the focus late leaves it to the one that the user types in', async () => {
  const focus = ref(false)
  const form = document.body.appendChild(document.createElement('form'))
  createApp(() => [
    h(TextField, { placeholder: 'phone', focus: focus.value }),
    h(TextField, { placeholder: 'password' }),
  ]).mount(form)
  const [phone, password] = form.querySelectorAll('input')

  password!.focus()
  focus.value = true
  await nextTick()
  expect(document.activeElement).toBe(password)

  focus.value = false
  password!.blur()
  await nextTick()
  focus.value = true
  await nextTick()
  expect(document.activeElement).toBe(phone)
})
