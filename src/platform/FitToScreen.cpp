#include "src/platform/FitToScreen.h"

#include <algorithm>
#include <iterator>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "src/platform/ZMPManagerAndroid.h"

void fitToScreen(Node& layer) {
  const float y = director::screenScaleY();
  if (y <= 0 || y >= 1) return;
  const float rest = (1 - y) * 0.01f;
  layer.setScale(layer.scaleX(), y + rest);
  logLine("ScaleY : %f + %f", y, rest);
}

bool isSqueezedByDevice() {
  const ZMPManagerAndroid& device = *ZMPManagerAndroid::getInstance();
  const std::string models[] = {"SHW-M250S", "SHW-M250K", "SHW-M250L"};
  return std::ranges::find(models, device.getModel()) != std::end(models) && device.getAndroidVersion() == "2.3.3";
}
