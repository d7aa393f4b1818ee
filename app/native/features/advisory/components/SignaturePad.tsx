import type {Ref} from 'react';
import {useImperativeHandle, useRef, useState} from 'react';
import {type GestureResponderEvent, StyleSheet, View, type ViewStyle} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {saveSignature} from '#/platform/signature';
import {INK, type SavedSignature} from '#/platform/signatureTypes';

export type SignatureHandle = {
  clear: () => void;
  /** Resolves with undefined if nothing was drawn. */
  save: () => Promise<SavedSignature | undefined>;
};

/** Fills the space it gets, and is turned by 90 degrees, so that people sign along the phone's long side. */
export function SignaturePad({ref}: {ref: Ref<SignatureHandle>}) {
  const [room, setRoom] = useState({width: 0, height: 0});
  const [strokes, setStrokes] = useState<string[]>([]);
  const view = useRef<View>(null);
  const corner = useRef({x: 0, y: 0});
  const paper = {width: room.height, height: room.width};

  useImperativeHandle(ref, () => ({
    clear: () => setStrokes([]),
    save: async () => (strokes.length ? saveSignature({view, strokes, ...paper}) : undefined),
  }));

  // Uses positions on the page: once the finger leaves the pad, the positions within a view refer to another view.
  const pointOf = ({nativeEvent: {pageX, pageY}}: GestureResponderEvent) =>
    `${(paper.width - (pageY - corner.current.y)).toFixed(1)} ${(pageX - corner.current.x).toFixed(1)}`;

  function begin(event: GestureResponderEvent) {
    const {pageX, pageY, locationX, locationY} = event.nativeEvent;
    corner.current = {x: pageX - locationX, y: pageY - locationY};
    const point = pointOf(event);
    setStrokes(drawn => [...drawn, `M${point}L${point}`]);
    // Keeps Android from scrolling the page instead of drawing.
    return true;
  }

  function follow(event: GestureResponderEvent) {
    const point = pointOf(event);
    setStrokes(drawn => (drawn.length ? [...drawn.slice(0, -1), `${drawn.at(-1)}L${point}`] : drawn));
  }

  const inset = (room.width - room.height) / 2;
  return (
    <View style={[a.flexOne, a.bgWhite, a.borderGray400, a.br14, a.overflowHidden, styles.frame]}>
      <View
        testID="signature-pad"
        aria-label="Signature pad"
        style={[a.flexOne, NO_PANNING]}
        onLayout={({nativeEvent: {layout}}) => setRoom({width: layout.width, height: layout.height})}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={begin}
        onResponderMove={follow}
      >
        <View style={[styles.turned, paper, {left: inset, top: -inset}]}>
          <View ref={view} collapsable={false} style={[paper, a.bgWhite]}>
            <Svg {...paper}>
              <Path
                d={strokes.join('') || 'M0 0'}
                fill="none"
                stroke={INK.color}
                strokeWidth={INK.width}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Svg>
          </View>
          <View style={styles.line}>
            <KvSize14Weight440 color={TypographyColors.low_contrast}>Sign here</KvSize14Weight440>
          </View>
        </View>
      </View>
    </View>
  );
}

/** Keeps a browser from scrolling, and from selecting the caption, while somebody signs. */
const NO_PANNING = {touchAction: 'none', userSelect: 'none'} as ViewStyle;

const styles = StyleSheet.create({
  frame: {minHeight: 220},
  turned: {position: 'absolute', transform: [{rotate: '-90deg'}], pointerEvents: 'none'},
  line: {
    position: 'absolute',
    left: 24,
    right: 24,
    bottom: 24,
    paddingTop: 12,
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: baseColors.gray_300,
  },
});
