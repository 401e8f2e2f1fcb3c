import type { Place } from '../../account/signUp';
import type { TypedAddress } from '../../account/useTypedAddress';
import { FormTextInput } from '../../widgets/FormTextInput';
import { SuggestedAddress } from '../../widgets/SuggestedAddress';

interface Props {
  place: Place;
  typed: TypedAddress;
  /** The return key's. */
  onSubmit?: () => void;
}

/** A street that is typed; its town stands beneath it once the address is known. */
export function AddressField({ place: { address, suburb, state, country }, typed, onSubmit }: Props) {
  return (
    <>
      <FormTextInput
        key={typed.version}
        inputType="address"
        inputtitle="Address"
        autocomplete="street-address"
        defaultvalue={[address, suburb, state, country].filter(Boolean).join(', ')}
        placeholder="e.g. 12 Harbour Street"
        onChangeText={typed.type}
        onSubmit={onSubmit}
      />
      <SuggestedAddress address={typed.suggested} onPress={typed.select} />
    </>
  );
}
