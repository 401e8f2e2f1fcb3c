/** The native half of React Native's renderer: keeps the views of one screen, and tells them what happens to them. */
/** The native side of something: what isn't told here is there too, and does nothing. */
export const module = <Known extends object>(known: Known) =>
  new Proxy(known, { get: (_, name) => (name in known || name === 'then' ? Reflect.get(known, name) : () => {}) });

export const WIDTH = 390;
export const HEIGHT = 844;

type Frame = (...frame: number[]) => void;

/** All views are as large as the screen. */
export const measures = {
  measure: (_: unknown, tell: Frame) => tell(0, 0, WIDTH, HEIGHT, 0, 0),
  measureInWindow: (_: unknown, tell: Frame) => tell(0, 0, WIDTH, HEIGHT),
  getBoundingClientRect: () => [0, 0, WIDTH, HEIGHT],
};

type Props = Readonly<Record<string, unknown>>;
type Tell = (target: unknown, event: string, payload: object) => void;

/** One version of a view: React Native never changes a view, but puts another in its place. */
class View {
  constructor(
    readonly tag: number,
    readonly kind: string,
    readonly props: Props,
    /** React's own handle: events go there. */
    readonly target: unknown,
    readonly children: View[] = [],
  ) {
    // Packages that hand views to other threads take for native what has every property.
    // biome-ignore lint/correctness/noConstructorReturn: there is no other way to be that
    return new Proxy(this, { has: () => true });
  }

  with(props?: Props, children: readonly View[] = []): View {
    return new View(this.tag, this.kind, { ...this.props, ...props }, this.target, [...children]);
  }
}

/** Pages behind the one in front, closed menus: nobody sees or hears what is in there. */
const isHidden = ({ props }: View) =>
  props.activityState === 0 ||
  props.display === 'none' ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  props.accessibilityElementsHidden === true;
const heardIn = (view: View): View[] => (isHidden(view) ? [] : [view, ...view.children.flatMap(heardIn)]);

export function createScreen() {
  let tell: Tell = () => {};
  let shown: readonly View[] = [];
  const laidOut = new Set<number>();
  const commands: string[] = [];
  let holdsPage = false;

  const layOut = (views: readonly View[]) => {
    for (const { tag, target, props, children } of views) {
      if (props.onLayout && !laidOut.has(tag)) {
        laidOut.add(tag);
        tell(target, 'topLayout', { layout: { x: 0, y: 0, width: WIDTH, height: HEIGHT }, target: tag });
      }
      layOut(children);
    }
  };

  /** `global.nativeFabricUIManager`. */
  const renderer = module({
    ...measures,
    registerEventHandler: (handler: Tell) => {
      tell = handler;
    },
    createNode: (tag: number, kind: string, _root: number, props: Props | null, target: unknown) =>
      new View(tag, kind, props ?? {}, target),
    cloneNodeWithNewChildren: (view: View) => view.with(),
    cloneNodeWithNewProps: (view: View, props: Props) => view.with(props, view.children),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => view.with(props),
    appendChild: (parent: View, child: View) => void parent.children.push(child),
    createChildSet: (): View[] => [],
    appendChildToSet: (views: View[], view: View) => void views.push(view),
    completeRoot: (_root: number, views: View[]) => {
      shown = views;
      setTimeout(() => layOut(shown));
    },
    unstable_DefaultEventPriority: 1,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 3,
    unstable_IdleEventPriority: 4,
    unstable_getCurrentEventPriority: () => 1,
    dispatchCommand: (_: View, name: string) => void commands.push(name),
    setIsJSResponder(_: View, follows: boolean, holds: boolean) {
      holdsPage = follows && holds;
    },
  });

  const touch = ({ tag, target }: View, event: 'Start' | 'Move' | 'End', x = 1, y = 1) => {
    const one = {
      identifier: 0,
      target: tag,
      pageX: x,
      pageY: y,
      locationX: x,
      locationY: y,
      timestamp: Date.now(),
    };
    tell(target, `topTouch${event}`, { ...one, touches: event === 'End' ? [] : [one], changedTouches: [one] });
  };

  return {
    renderer,
    /** What the app has told views to do, such as "blur". */
    commands,
    /** Somebody pulls the page down, as far as phones want it. */
    pull() {
      const page = shown.flatMap(heardIn).find(({ kind }) => /Refresh/.test(kind));
      if (!page) throw new Error('Nothing can be pulled');
      tell(page.target, 'topRefresh', { target: page.tag });
    },
    focus: ({ tag, target }: View) => tell(target, 'topFocus', { target: tag }),
    views: () => shown.flatMap(heardIn),
    texts: () =>
      shown.flatMap(heardIn).flatMap(({ kind, props }) => (kind === 'RCTRawText' ? [String(props.text)] : [])),
    tap(view: View) {
      touch(view, 'Start');
      touch(view, 'End');
    },
    touch,
    /** Whether the finger on it is followed by the app, and pages leave it alone. */
    holdsPage: () => holdsPage,
  };
}
