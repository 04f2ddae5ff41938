import { defineAsyncComponent } from 'vue'

/** <van-picker>, which is heavier than most forms and seen only in an open sheet. */
export const LateWheels = defineAsyncComponent(() => import('./WheelPicker.vue'))
