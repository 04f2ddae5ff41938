import { defineAsyncComponent } from 'vue'

/** <van-picker>, which is heavier than most forms and seen only in an open sheet. */
export const LateWheels = defineAsyncComponent({
  loader: () => import('./WheelPicker.vue'),
  // A sheet that opened without a connection fills as soon as there is one.
  onError: (_, retry) => setTimeout(retry, 1000),
})
