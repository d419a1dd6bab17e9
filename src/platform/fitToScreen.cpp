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
  // The layer stays slightly taller than the screen: a hundredth of the removed height is added again.
  const float extraScale = (1 - heightScale) * 0.01f;
  layer.setScale(layer.scaleX(), heightScale + extraScale);
  logLine("the layout's height is scaled by %f + %f", heightScale, extraScale);
}

bool deviceSqueezesPicture() {
  const ZMPManagerAndroid& device = *ZMPManagerAndroid::getInstance();
  const std::string models[] = {"SHW-M250S", "SHW-M250K", "SHW-M250L"};
  return std::ranges::find(models, device.getModel()) != std::end(models) && device.getAndroidVersion() == "2.3.3";
}
