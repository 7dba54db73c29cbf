import ExpoModulesCore
import PassKit

public class PassSuppressionModule: Module {
  private var token: PKSuppressionRequestToken?

  public func definition() -> ModuleDefinition {
    Name("PassSuppression")

    AsyncFunction("setSuppressed") { (isSuppressed: Bool) in
      if isSuppressed, self.token == nil {
        // Without the entitlement iOS refuses; the door opens all the same.
        self.token = PKPassLibrary.requestAutomaticPassPresentationSuppression(responseHandler: { _ in })
      } else if !isSuppressed, let token = self.token {
        PKPassLibrary.endAutomaticPassPresentationSuppression(withRequestToken: token)
        self.token = nil
      }
    }
    .runOnQueue(.main)
  }
}
