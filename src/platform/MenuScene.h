#pragma once

#include "engine/Scene.h"

/// The title: signs the player in, brings the resources up to date and starts play. The running scene's child with
/// tag 109.
class MenuScene : public Layer {
 public:
  static constexpr int sceneTag = 109;

  static Scene* scene();

 private:
  void init();
};
