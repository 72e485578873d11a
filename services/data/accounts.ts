/** Accounts that exist from the start. Their ids are fixed, so that access tokens stay valid when the local platform restarts. */
export const accounts = [
  {
    id: 'b27e5d0c-6a41-4c8e-9f53-1d7a2e80c461',
    email: 'mara@example.org',
    about: 'with plan, tickets and birthday',
    firstName: 'Mara',
    lastName: 'Field',
    phoneNumber: '+1 555 0134',
  },
  { id: '3c90f1a7-52de-4b06-8a17-e4b85c9d20f3', email: 'noor@example.org', about: 'without anything', firstName: 'Noor' },
]
