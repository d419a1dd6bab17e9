#include "src/platform/FitToScreen.h"

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/Node.h"

void fitToScreen(Node& layer) {
  const float y = director::screenScaleY();
  if (y <= 0 || y >= 1) return;
  const float rest = (1 - y) * 0.01f;
  layer.setScale(layer.scaleX(), y + rest);
  logLine("ScaleY : %f + %f", y, rest);
}
