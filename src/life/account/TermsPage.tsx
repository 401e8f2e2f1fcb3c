/*
 * Frames the terms as a page of their own; `useTerms` supplies the text, the loading state and the
 * retry, and `TermsText` draws whichever applies.
 */
import { View } from 'react-native';

import { useTerms } from '../../account/useTerms';
import { FormPage } from '../../frames/form/FormPage';
import { useLife } from '../../theme/LifeTheme';
import { TermsText } from './TermsText';

export function TermsPage() {
  const { constants } = useLife();
  return (
    <FormPage title="Terms and Privacy">
      <View style={{ padding: constants.space.l }}>
        <TermsText {...useTerms()} />
      </View>
    </FormPage>
  );
}
