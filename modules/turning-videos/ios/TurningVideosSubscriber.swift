import ExpoModulesCore
import UIKit

/// Screens and alerts stay upright; a video in full screen turns with the phone.
public class TurningVideosSubscriber: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    supportedInterfaceOrientationsFor window: UIWindow?
  ) -> UIInterfaceOrientationMask {
    var controller = window?.rootViewController
    while let shown = controller {
      // The system's players, and those of web pages, have no public class. All are named after what they do.
      if String(describing: type(of: shown)).contains("FullScreen") && !shown.isBeingDismissed {
        return .allButUpsideDown
      }
      controller = shown.presentedViewController
    }
    return .portrait
  }
}
