/** An empty app of the client's stack: two screens, tabs, one list. What the client is measured against. */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { FlashList } from '@shopify/flash-list'
import { registerRootComponent } from 'expo'
import { Pressable, StyleSheet, Text, View } from 'react-native'

const Stack = createNativeStackNavigator()
const Tab = createBottomTabNavigator()
const rows = Array.from({ length: 40 }, (_, i) => `Row ${i + 1}`)

function List({ navigation }: { navigation: any }) {
  return (
    <FlashList
      data={rows}
      renderItem={({ item }) => (
        <Pressable style={styles.row} onPress={() => navigation.navigate('Detail', { item })}>
          <Text>{item}</Text>
        </Pressable>
      )}
    />
  )
}

function Detail({ route }: { route: any }) {
  return (
    <View style={styles.row}>
      <Text>{`Detail of ${route.params.item}`}</Text>
    </View>
  )
}

function Tabs() {
  return (
    <Tab.Navigator screenOptions={{ headerShown: false }}>
      <Tab.Screen name="Home" component={List} />
      <Tab.Screen name="Mine" component={List} />
    </Tab.Navigator>
  )
}

function App() {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Main" component={Tabs} />
        <Stack.Screen name="Detail" component={Detail} />
      </Stack.Navigator>
    </NavigationContainer>
  )
}

const styles = StyleSheet.create({ row: { padding: 16 } })

registerRootComponent(App)
