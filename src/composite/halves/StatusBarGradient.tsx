import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { systemName } from '../../platform/device';

/** A browser has no status bar. */
const isNeeded = systemName !== 'web';

/** In points. */
const HEIGHT = 70;

/** In ms. */
const TIME = 250;

interface StatusBarGradientProps {
  show: boolean;
  /** In ms. */
  inAnimationDelay?: number;
}

/** Keeps the status bar readable over a picture, where the picture reaches below it. */
export function StatusBarGradient({ show, inAnimationDelay = 0 }: StatusBarGradientProps) {
  const [translateY] = useState(() => new Animated.Value(-HEIGHT));
  useEffect(() => {
    if (!isNeeded) return;
    const toValue = show ? 0 : -HEIGHT;
    const delay = show ? inAnimationDelay : 0;
    Animated.timing(translateY, { toValue, delay, duration: TIME, useNativeDriver }).start();
  }, [inAnimationDelay, show, translateY]);
  if (!isNeeded) return null;
  return (
    <Animated.View style={[styles.band, { transform: [{ translateY }] }]}>
      <LinearGradient colors={['rgba(0,0,0,0.7)', 'rgba(0,0,0,0.0)']} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: HEIGHT, pointerEvents: 'none' },
});
