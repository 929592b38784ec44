import { execFileSync, spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, test } from 'vitest';

const source =
  'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';

/** Android's side, in an app that may use everything that it asks for. */
const around = (method: string) => `
import java.util.*;
public class Page {
  interface PermissionRequest {
    String RESOURCE_AUDIO_CAPTURE = "microphone", RESOURCE_VIDEO_CAPTURE = "camera", RESOURCE_PROTECTED_MEDIA_ID = "films";
    String[] getResources();
    void grant(String[] resources);
    void deny();
  }
  static class Manifest { static class permission { static final String RECORD_AUDIO = "", CAMERA = ""; } }
  static class PackageManager { static final int PERMISSION_GRANTED = 0; }
  static class ContextCompat { static int checkSelfPermission(Object context, String name) { return 0; } }
  static class View { Object getThemedReactContext() { return null; } }
  View mWebView = new View();
  boolean mAllowsProtectedMedia;
  List<String> grantedPermissions;
  PermissionRequest permissionRequest;
  void requestPermissions(List<String> names) { System.out.print("asks the member"); }
  ${method}
  public static void main(String[] wanted) {
    new Page().onPermissionRequest(new PermissionRequest() {
      public String[] getResources() { return wanted; }
      public void grant(String[] resources) { System.out.print("gives " + String.join(" and ", resources)); }
      public void deny() { System.out.print("refuses"); }
    });
  }
}`;

// Whoever builds the app for Android has Java; others can't run what a phone would.
test.skipIf(spawnSync('java', ['-version']).status !== 0).each([
  ['camera', 'refuses'],
  ['microphone', 'refuses'],
  ['films and camera', 'refuses'],
  ['films', 'gives films'],
])('Android’s web view is asked for the %s: it %s', (wanted, answer) => {
  const [method] = /public void onPermissionRequest[^]*?\n {4}\}\n/.exec(readFileSync(source, 'utf8'))!;
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  try {
    const file = join(folder, 'Page.java');
    writeFileSync(file, around(method));
    const options = [file, ...wanted.split(' and ')];
    expect(execFileSync('java', options, { encoding: 'utf8' })).toBe(answer);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
