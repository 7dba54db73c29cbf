import CoreBluetooth
import ExpoModulesCore

private let change = "onChange"

public class BluetoothStateModule: Module {
  // Making it has iOS ask the guest for the permission, so that waits for the first question.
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
    // The app says by itself that Bluetooth is off.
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
