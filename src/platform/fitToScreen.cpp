#include "src/platform/fitToScreen.h"

#include <algorithm>
#include <iterator>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "src/platform/ZMPManagerAndroid.h"

void fitToScreen(Node& layer) {
  const float heightScale = director::screenScaleY();
  if (heightScale <= 0 || heightScale >= 1) return;
  const float smallAddition = (1 - heightScale) * 0.01f;
  layer.setScale(layer.scaleX(), heightScale + smallAddition);
  logLine("ScaleY : %f + %f", heightScale, smallAddition);
}

bool isSqueezedByDevice() {
  const ZMPManagerAndroid& device = *ZMPManagerAndroid::getInstance();
  const std::string models[] = {"SHW-M250S", "SHW-M250K", "SHW-M250L"};
  return std::ranges::find(models, device.getModel()) != std::end(models) && device.getAndroidVersion() == "2.3.3";
}
