#include "src/app/BuildSettings.h"

BuildSettings& buildSettings() {
  static auto& settings = *new BuildSettings;  // never destroyed, so it can be used until the program ends
  return settings;
}
