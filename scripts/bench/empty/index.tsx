import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

/** As little as an app can be: one tab that answers touch. */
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
