/**
 * Lists four states as a readonly tuple, from which a union of their names can be derived.
 */
export const lifecycle = ['DRAFT', 'ACTIVE', 'INACTIVE', 'ARCHIVED'] as const
