#pragma once

#include <string>

#include "engine/Scene.h"

class Sprite;

/// The first thing the player sees: the partner's logo, then the maker's, 2.5 s each.
class GameLogoScene : public Layer {
 public:
  /// The layer's tag: coming back from the background asks whether it still shows.
  static constexpr int layerTag = 111;

  static Scene* scene();

 private:
  void init();
  Sprite* initSpriteWithFileName(const std::string& name, Point position, int folder);

  void GenerateSpriteIntroCI();
  void HideIntroCI();
  void onGameStart();
  void RemoveSpriteIntroCI();
  void RemoveSpriteQuellanCI();

  Ptr<Sprite> maker_;
  Ptr<Sprite> partner_;
};
