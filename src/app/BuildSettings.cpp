#include "src/app/BuildSettings.h"

BuildSettings& buildSettings() {
  static auto& settings = *new BuildSettings;
  return settings;
}
