Pod::Spec.new do |s|
  s.name             = 'PassSuppression'
  s.version          = '1.0.0'
  s.summary          = 'Keeps the wallet from coming up at a door.'
  s.author           = 'Solmere'
  s.homepage         = 'https://docs.expo.dev/modules/'
  s.platforms        = { :ios => '16.4' }
  s.swift_version    = '5.9'
  s.source           = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'
  s.frameworks = 'PassKit'

  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
