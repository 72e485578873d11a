/** Caches a result for each place, because sorting, counting and rendering all need it. */
export function remember<Subject extends object, Answer>(find: (subject: Subject) => Answer): (subject: Subject) => Answer {
  const answers = new WeakMap<Subject, { answer: Answer }>()
  return (subject) => {
    const known = answers.get(subject)
    if (known) return known.answer
    const answer = find(subject)
    answers.set(subject, { answer })
    return answer
  }
}
