Pod::Spec.new do |s|
  s.name           = 'TurningVideos'
  s.version        = '1.0.0'
  s.summary        = 'Lets videos in full screen turn with the phone'
  s.license        = 'Proprietary'
  s.author         = 'Talvimo'
  s.homepage       = 'https://talvimo.test'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
