#include "engine/Scene.h"

#include "engine/Director.h"

Layer::Layer() {
  setSize(director::windowSize());
  setAnchor({0.5f, 0.5f});
  positionByCorner();
}
