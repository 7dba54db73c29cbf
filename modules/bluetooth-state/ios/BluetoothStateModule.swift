import CoreBluetooth
import ExpoModulesCore

private let change = "onChange"

public class BluetoothStateModule: Module {
  // Lazy: creating the watcher triggers iOS's permission prompt, which should wait for the first `getState`.
  private lazy var watcher: StateWatcher = StateWatcher(onChange: { [weak self] in
    self?.sendEvent(change)
  })

  public func definition() -> ModuleDefinition {
    Name("BluetoothState")

    Events(change)

    Function("getState") { () -> String in
      return self.watcher.stateName
    }
  }
}

private final class StateWatcher: NSObject, CBCentralManagerDelegate {
  private let onChange: () -> Void
  private var manager: CBCentralManager?

  init(onChange: @escaping () -> Void) {
    self.onChange = onChange
    super.init()
    // No system alert when Bluetooth is off: the app shows its own message.
    manager = CBCentralManager(delegate: self, queue: nil, options: [CBCentralManagerOptionShowPowerAlertKey: false])
  }

  func centralManagerDidUpdateState(_ central: CBCentralManager) {
    onChange()
  }

  var stateName: String {
    switch manager?.state ?? .unknown {
    case .poweredOn: return "PoweredOn"
    case .poweredOff: return "PoweredOff"
    case .unauthorized: return "Unauthorized"
    case .unsupported: return "Unsupported"
    case .resetting: return "Resetting"
    default: return "Unknown"
    }
  }
}
