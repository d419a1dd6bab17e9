#pragma once

#include <string>

#include "engine/Scene.h"
#include "src/launch/PicturePreloader.h"

class Sprite;
class UnzipApkScene;

/// The first scene of the game. It shows the logo of the partner company, then the logo of the game's maker, for 2.5
/// seconds each. Meanwhile the game is unpacked, and the next pictures are decoded.
class GameLogoScene : public Layer {
 public:
  /// The tag of the layer. resumeGame() uses it to find out whether this scene is running.
  static constexpr int layerTag = 111;

  static Scene* scene();

 private:
  void init();
  /// Creates a picture from a file. `folder` is one of the numbered folders in GameLogoScene.cpp.
  Sprite* initSpriteWithFileName(const std::string& name, Point position, int folder);

  // "IntroCI" is the maker's logo, "QuellanCI" the partner's.
  void GenerateSpriteIntroCI();
  void HideIntroCI();
  /// Removes the logos and opens the next scene. In spite of the name, play doesn't start yet.
  void onGameStart();
  void RemoveSpriteIntroCI();
  void RemoveSpriteQuellanCI();

  Ptr<UnzipApkScene> nextScene_;
  PicturePreloader picturePreloader_;
  Ptr<Sprite> makerLogo_;
  Ptr<Sprite> partnerLogo_;
};
