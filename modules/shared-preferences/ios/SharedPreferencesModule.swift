import ExpoModulesCore

/// Texts that the two apps leave for each other, in the group that both belong to.
public class SharedPreferencesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("SharedPreferences")

    AsyncFunction("get") { (store: String, key: String) -> String? in
      return try preferences(of: store).string(forKey: key)
    }

    AsyncFunction("set") { (store: String, key: String, value: String) in
      try preferences(of: store).set(value, forKey: key)
    }
  }
}

private func preferences(of store: String) throws -> UserDefaults {
  guard let preferences = UserDefaults(suiteName: store) else {
    throw Exception(name: "NoSuchGroup", description: "The app belongs to no group \(store).")
  }
  return preferences
}
