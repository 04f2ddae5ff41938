/** What a condition can look at: the fields of a form and the record of its task. */
export interface Surroundings { values: object, workFlow: object }

/** True or false, or nothing when the condition decides nothing. */
export type Condition = (surroundings: Surroundings) => boolean | undefined

type Evaluate = (surroundings: Surroundings) => unknown

interface Token { kind: 'text' | 'number' | 'word' | 'reference' | 'sign', text: string }

const TOKEN = /\s*(?:(?<text>"[^"]*"|'[^']*')|(?<number>\d+(?:\.\d+)?)|\$\{(?<reference>[\p{L}\p{N}_$.]+)|(?<word>[a-z]+)|(?<sign>[=!]==?|[<>]=?|&&|\|\||[-+*/%!()]))\s*/uy

const WORDS = { true: true, false: false, null: null }

// The loose comparisons and sums of the language are those of JavaScript.
/* eslint-disable @typescript-eslint/no-explicit-any */
const OPERATORS: Record<string, (left: any, right: any) => unknown>[] = [
  { '==': (a, b) => a == b, '!=': (a, b) => a != b, '===': (a, b) => a === b, '!==': (a, b) => a !== b },
  { '<': (a, b) => a < b, '<=': (a, b) => a <= b, '>': (a, b) => a > b, '>=': (a, b) => a >= b },
  { '+': (a, b) => a + b, '-': (a, b) => a - b },
  { '*': (a, b) => a * b, '/': (a, b) => a / b, '%': (a, b) => a % b },
]
/* eslint-enable @typescript-eslint/no-explicit-any */

function tokensOf(text: string): Token[] {
  const tokens: Token[] = []
  TOKEN.lastIndex = 0
  while (TOKEN.lastIndex < text.length) {
    const groups = TOKEN.exec(text)?.groups
    if (!groups)
      throw new SyntaxError(text)
    const [kind, found] = Object.entries(groups).find(([, found]) => found !== undefined)!
    tokens.push({ kind: kind as Token['kind'], text: found })
  }
  return tokens
}

/** The member at the end of a dotted name. A way through nothing is an error. */
function memberAt(record: object, path: string[]): unknown {
  return path.reduce<unknown>((value, name) => {
    if (value === undefined || value === null)
      throw new TypeError(name)
    if (typeof value !== 'object' || Array.isArray(value))
      return undefined
    // Read first, so that a field which is set later is noticed too.
    const member = (value as Record<string, unknown>)[name]
    return Object.hasOwn(value, name) ? member : undefined
  }, record)
}

function reference(name: string): Evaluate {
  const path = name.split('.')
  if (path.includes(''))
    throw new SyntaxError(name)
  return path[0] === 'workflow' && path.length > 1
    ? ({ workFlow }) => memberAt(workFlow, path.slice(1))
    : ({ values }) => memberAt(values, path)
}

function parse(tokens: Token[]): Evaluate {
  let position = 0

  const nextSign = () => tokens[position]?.kind === 'sign' ? tokens[position].text : undefined

  function takes(sign: string): boolean {
    if (nextSign() !== sign)
      return false
    position += 1
    return true
  }

  function either(): Evaluate {
    let left = both()
    while (takes('||')) {
      const [first, second] = [left, both()]
      left = surroundings => first(surroundings) || second(surroundings)
    }
    return left
  }

  function both(): Evaluate {
    let left = binary(0)
    while (takes('&&')) {
      const [first, second] = [left, binary(0)]
      left = surroundings => first(surroundings) && second(surroundings)
    }
    return left
  }

  function binary(level: number): Evaluate {
    if (level === OPERATORS.length)
      return unary()
    let left = binary(level + 1)
    for (let sign = nextSign(); sign && Object.hasOwn(OPERATORS[level], sign); sign = nextSign()) {
      position += 1
      const [first, second, operate] = [left, binary(level + 1), OPERATORS[level][sign]]
      left = surroundings => operate(first(surroundings), second(surroundings))
    }
    return left
  }

  function unary(): Evaluate {
    if (takes('!')) {
      const operand = unary()
      return surroundings => !operand(surroundings)
    }
    if (takes('-')) {
      const operand = unary()
      return surroundings => -(operand(surroundings) as number)
    }
    return single()
  }

  function single(): Evaluate {
    if (takes('(')) {
      const inner = either()
      if (!takes(')'))
        throw new SyntaxError('(')
      return inner
    }
    const token = tokens[position++]
    switch (token?.kind) {
      case 'text':
        return () => token.text.slice(1, -1)
      case 'number':
        return () => Number(token.text)
      case 'reference':
        return reference(token.text)
      case 'word':
        if (Object.hasOwn(WORDS, token.text))
          return () => WORDS[token.text as keyof typeof WORDS]
    }
    throw new SyntaxError(token?.text)
  }

  const whole = either()
  if (position < tokens.length)
    throw new SyntaxError(tokens[position].text)
  return whole
}

/**
 * Reads a condition of a designed form, such as `${price} > 5000 && ${workflow.taskDefKey} != 'start'`,
 * to be asked as often as a value changes. What cannot be read or worked out decides nothing.
 */
export function readCondition(text: string): Condition {
  let evaluate: Evaluate
  try {
    // A closing brace has no meaning of its own, not even in a quoted text.
    evaluate = parse(tokensOf(text.replaceAll('}', '')))
  }
  catch {
    return () => undefined
  }
  return (surroundings) => {
    try {
      const result = evaluate(surroundings)
      return typeof result === 'boolean' ? result : undefined
    }
    catch {
      return undefined
    }
  }
}
