/*
 * Looks through the message rows for the first of type 'WhatsNew' and shows its version as a line
 * that can be pressed; without such a row it draws nothing.
 */
import { useDefaultUser } from '../../account/useDefaultUser';
import { brand } from '../../brand/brand';
import { useRows } from '../../data';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { openLink } from '../../platform/links';
import { message } from '../../protocol';

/** There for as long as nobody has read what this version of the app brings. */
export function NewsLine() {
  const { markWhatsNewSeen } = useDefaultUser();
  const { rows: messages = [], read: reload } = useRows(['Msgs']);
  const news = messages.map((row) => message.read(row)).find(({ Type }) => Type === 'WhatsNew');
  if (!news) return null;

  async function read() {
    void openLink(brand.brandWebsite);
    // The link is opened without waiting for this. Only a successful mark reloads the rows, and
    // the line goes once they no longer hold the news.
    if (await markWhatsNewSeen()) await reload();
  }
  const says = `App Ver. ${news.version}`;
  return (
    <LineFrame title="What's new" says={says} onPress={() => void read()}>
      <ValueText text={says} />
    </LineFrame>
  );
}
