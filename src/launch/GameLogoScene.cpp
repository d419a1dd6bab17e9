#include "src/launch/GameLogoScene.h"

#include "engine/Director.h"
#include "engine/Sprite.h"
#include "engine/Timers.h"
#include "src/launch/UnzipApkScene.h"
#include "src/platform/fitToScreen.h"

namespace {

constexpr float secondsPerLogo = 2.5f;
constexpr int logoZ = 415;
constexpr const char* picturesToPreload[] = {"Intro/phone/intro_ci-hd.png", "Intro/phone/intro_back-hd.png",
                                             "UI_Resources/Image_Terms/page-hd.png"};

// The folders from which initSpriteWithFileName() can load pictures. At present, only `introFolder` is used.
enum Folder { introFolder = 0, imageFolder = 3, platformFolder = 8 };

const char* folderPath(int folder) {
  switch (folder) {
    case introFolder: return "Intro/phone/";
    case imageFolder: return "Image_UI/phone/";
    case platformFolder: return "DRX/";
    default: return "";
  }
}

/// Removes a logo from the layer, and its texture from the cache, because it isn't shown again.
void removeLogo(Ptr<Sprite>& logo) {
  if (!logo) return;
  textures::remove(logo->texture());
  logo->removeFromParent();
  logo = nullptr;
}

}  // namespace

Scene* GameLogoScene::scene() {
  auto* scene = new Scene;
  auto* layer = new GameLogoScene;
  layer->init();
  fitToScreen(*layer);
  scene->addChild(layer, 0, layerTag);
  director::resume();  // a paused engine runs no timers
  return scene;
}

void GameLogoScene::init() {
  const Point centre = anchorInPoints();
  partnerLogo_ = initSpriteWithFileName("quellan-hd", centre, introFolder);
  addChild(partnerLogo_, logoZ);
  timers::callAfter(secondsPerLogo, {this, &GameLogoScene::GenerateSpriteIntroCI});
  nextScene_ = new UnzipApkScene;
  for (const char* picture : picturesToPreload) picturePreloader_.add(picture);
}

Sprite* GameLogoScene::initSpriteWithFileName(const std::string& name, Point position, int folder) {
  Sprite* sprite = Sprite::fromFile(folderPath(folder) + name + ".png");
  sprite->setPosition(position);
  return sprite;
}

void GameLogoScene::GenerateSpriteIntroCI() {
  if (!makerLogo_) {
    makerLogo_ = initSpriteWithFileName("intro_ci-hd", anchorInPoints(), introFolder);
    addChild(makerLogo_, logoZ);
  }
  timers::callAfter(secondsPerLogo, {this, &GameLogoScene::HideIntroCI});
}

void GameLogoScene::HideIntroCI() { onGameStart(); }

void GameLogoScene::onGameStart() {
  RemoveSpriteIntroCI();
  RemoveSpriteQuellanCI();
  director::changeSceneTo(nextScene_->scene());
}

void GameLogoScene::RemoveSpriteIntroCI() { removeLogo(makerLogo_); }

void GameLogoScene::RemoveSpriteQuellanCI() { removeLogo(partnerLogo_); }
