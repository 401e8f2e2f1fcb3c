import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useId, useRef } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

import { brand } from '../brand/brand';
import { goTo, offer, placeNow } from '../platform/focus';
import { useLife } from '../theme/LifeTheme';

interface PageHeadingProps {
  title: string;
  /** Stands under it. */
  subtitle?: string;
  /** The browser goes on calling the page by the name of its route: the title changes with what it shows. */
  keepsPageName?: boolean;
  style: StyleProp<TextStyle>;
  /** How many it may have. */
  lines?: number;
}

/**
 * The name of a page. When the page opens, the focus goes there, so that screen readers say where one is; when it
 * closes, the focus goes back to what had it before.
 */
export function PageHeading({ title, subtitle, keepsPageName, style, lines = 2 }: PageHeadingProps) {
  const { styles } = useLife();
  const navigation = use(NavigationContext);
  const heading = useRef<Text>(null);
  const note = useId();

  useEffect(() => {
    const before = placeNow();
    if (navigation?.isFocused()) goTo(heading.current);
    return () => goTo(before);
  }, [navigation]);

  // What had led on may be gone when the page comes back, as a recipe that was deleted.
  useEffect(() => navigation?.addListener('focus', () => offer(heading.current)), [navigation]);

  // Names the browser's window and its history. Each time the whole stack of pages is drawn anew.
  const pageName = keepsPageName ? undefined : [subtitle, title].filter(Boolean).join(', ');
  useEffect(() => {
    if (pageName !== undefined) navigation?.setOptions({ title: `${pageName} – ${brand.brandName}` });
  }, [navigation, pageName]);

  return (
    <>
      <Text
        ref={heading}
        role="heading"
        aria-level={1}
        numberOfLines={lines}
        allowFontScaling={false}
        accessibilityHint={subtitle}
        {...(subtitle && { 'aria-describedby': note })}
        {...{ tabIndex: -1 }}
        style={[style, { outlineWidth: 0 }]}
      >
        {title}
      </Text>
      {!!subtitle && (
        <Text id={note} numberOfLines={1} allowFontScaling={false} style={[styles.note, { textAlign: 'center' }]}>
          {subtitle}
        </Text>
      )}
    </>
  );
}
