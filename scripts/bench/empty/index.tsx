import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

/** The smallest possible app: a tab that reacts to a touch. */
function Empty() {
  const [isSelected, setSelected] = useState(false);
  return (
    <View>
      <Pressable accessibilityRole="tab" aria-selected={isSelected} onPress={() => setSelected(true)}>
        <Text>Menu</Text>
      </Pressable>
    </View>
  );
}

registerRootComponent(Empty);
