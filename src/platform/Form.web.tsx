import type { ComponentProps } from 'react';

import type { Form as PhoneForm } from './Form';

/** As Form.tsx. Browsers fill passwords in, and offer to keep them, only within a form. */
export const Form = ({ onSubmit, children }: ComponentProps<typeof PhoneForm>) => (
  <form
    style={{ display: 'flex', flexDirection: 'column' }}
    onSubmit={(event) => {
      event.preventDefault();
      onSubmit();
    }}
  >
    {children}
  </form>
);
