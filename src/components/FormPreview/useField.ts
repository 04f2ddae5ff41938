import { computed, inject, type InjectionKey, provide, type Ref } from 'vue'
import { t } from '@/session/messages'
import { readCondition } from './conditions'
import type { DesignedForm } from './form'
import type { FormElement, Values } from './schema'

/** Where fields read and report: the form itself, or a row of one of its tables. */
interface FieldScope {
  form: DesignedForm
  values: Values
  /** Nothing can be changed here at the moment. */
  isClosed: Ref<boolean>
}

const scopeKey: InjectionKey<FieldScope> = Symbol('fields')

export const provideFields = (scope: FieldScope) => provide(scopeKey, scope)

/** The form and the values around a field. */
export const useFields = () => inject(scopeKey)!

/** Whether an option holds, which may depend on a condition. */
function useFlag(option: boolean | undefined, condition: string | undefined, values: Values, { workFlow }: DesignedForm) {
  if (!option || !condition)
    return computed(() => Boolean(option))
  const decide = readCondition(condition)
  return computed(() => decide({ values, workFlow }) ?? false)
}

/** A field is hidden by the values of its form, also in a row. */
export function useIsHidden({ options }: FormElement) {
  const { form } = useFields()
  const isHidden = useFlag(options.hidden, options.hiddenCondition, form.values, form)
  return computed(() => options.outAttr === 'hidden' || isHidden.value)
}

/**
 * What every widget of a designed form needs: the value of its field, how it may be used, and a way to report.
 *
 *     const { value, isReadonly, change } = useField(props.element)
 */
export function useField<Value = string>(element: FormElement) {
  const { options, model } = element
  const { form, values, isClosed } = useFields()

  const isFixed = options.outAttr === 'readonly'
  const isReadonly = useFlag(options.readonly, options.readonlyCondition, values, form)
  const isDisabled = useFlag(options.disabled, options.disabledCondition, values, form)

  /** Stores the field's value, and those of other fields that a pick sets with it. */
  function report(value: unknown, others: Values = {}): void {
    Object.assign(values, { [model]: value, ...others })
  }

  const followUp = () => form.followUp(element)

  return {
    form,
    values,
    title: computed(() => t(`${form.info.key}_${model}`)),
    value: computed(() => values[model] as Value | undefined),
    /** Shows the value and nothing to change it with. */
    isReadonly: computed(() => isClosed.value || form.info.appresult === 'C' || isFixed || isReadonly.value),
    isDisabled: computed(() => isFixed || isDisabled.value),
    /** The text of an empty field, as a message key behind that of the form. */
    placeholder: computed(() => options.placeholder?.trim() ? t(`${form.info.key}_${options.placeholder}`) : ''),

    report,
    followUp,
    /** Reports what was picked, with what follows from it. */
    change(value: unknown, others?: Values): void {
      report(value, others)
      followUp()
    },
  }
}
