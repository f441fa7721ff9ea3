/*
 * Holds the typed name in local state until the keyboard's next key or the button calls goOn.
 * Nothing is stored: name and card type travel on as route parameters.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardPage } from '@/app/modules/form';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { ModalHeader } from '@/shared/ui/headers/ModalHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { useTextStyle } from '@/shared/ui/texts/Text';
import { TextField } from '@/shared/ui/texts/TextField';
import { THEME } from '@/shared/ui/theme/theme';

/** Route "GROUP_DETAIL": asks for the name of a new group. The group's form follows; leaving that form leads back to the start. */
export function GroupDetailNew() {
  const navigation = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'GROUP_DETAIL'>>();
  const [name, setName] = useState('');
  const style = useTextStyle(styles.name, 'semi');
  const goOn = () => {
    // Blanks around the name are cut, so ' TEAM ' becomes 'TEAM'. Any card type but 'CAM', a
    // missing one included, counts as 'FOREIGN'.
    const group = { isGroup: true, groupName: name.trim(), cardType: params?.cardType === 'CAM' ? 'CAM' : 'FOREIGN' };
    // REPLACE puts the form in this screen's place on the stack; with an ordinary navigate, going
    // back from the form would land on the name page again.
    navigation.dispatch({ type: 'REPLACE', payload: { name: 'APPLY_GROUP_ARRIVAL', params: group } });
  };
  return (
    <KeyboardPage>
      <ModalHeader bg_color={THEME.WHITE} title={strings('groupDetail')} goBack={() => navigation.goBack()} />
      <View style={STYLES.containerWhite}>
        <TextField
          autoFocus
          autoCapitalize="characters"
          accessibilityLabel={strings('groupName')}
          placeholder={strings('enterGroupName')}
          placeholderTextColor={THEME.SUB_TEXT}
          returnKeyType="next"
          value={name}
          onChangeText={setName}
          onSubmitEditing={goOn}
          style={style}
        />
      </View>
      <ActivityButton mainButtonLabel={strings('next')} onSave={goOn} />
    </KeyboardPage>
  );
}

/**
 * The zero outline width keeps browsers from drawing their focus ring round the field.
 */
const styles = StyleSheet.create({ name: { padding: 16, fontSize: THEME.FONT_H4, outlineStyle: 'solid', outlineWidth: 0 } });
