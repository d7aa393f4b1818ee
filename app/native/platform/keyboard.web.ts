import {device} from './recorder';

// A page isn't told about the phone's keyboard: it counts as open while a field has the focus.

const isTyping = () => document.activeElement?.matches('input:read-write, textarea:read-write') ?? false;

export function onKeyboardShow(listener: (height: number) => void) {
  const tell = () => isTyping() && listener(device.keyboardHeight);
  // A field may have taken the focus as it appeared.
  tell();
  document.addEventListener('focusin', tell);
  return () => document.removeEventListener('focusin', tell);
}

export function onKeyboardHide(listener: () => void) {
  let isPressing = false;
  let hasLeft = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Told only once the press that took the focus is over: it may be on a button above the keyboard, which moves when that closes.
  function settle() {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (isPressing || !hasLeft) return;
      hasLeft = false;
      if (!isTyping()) listener();
    });
  }
  function follow({type}: Event) {
    if (type === 'focusout') hasLeft = true;
    else isPressing = type === 'mousedown';
    settle();
  }
  const types = ['focusout', 'mousedown', 'mouseup'];
  for (const type of types) document.addEventListener(type, follow, true);
  return () => {
    clearTimeout(timer);
    for (const type of types) document.removeEventListener(type, follow, true);
  };
}

/** Only a field lets go of the focus: a button keeps it, and gets it back from a sheet that it opens. */
export function dismissKeyboard() {
  if (isTyping()) (document.activeElement as HTMLElement).blur();
}
