#include "src/features/progress/UICollectIcon.h"

#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Screen.h"

namespace {

constexpr char folder[] = "/UI_Resources/Image_UI_Collection";

/// An animated light around the button.
CDownloadObjIcon* createLight(const char* file) {
  constexpr int frames = 14;
  return new CDownloadObjIcon({.folder = folder, .file = file, .frameCount = frames, .frameMilliseconds = 100});
}

}  // namespace

UICollectIcon::UICollectIcon(int collectionNumber, Point position) : collectionNumber_(collectionNumber) {
  setPosition(position);
  addChild(createLight("collection_ani_1-hd.png"));
  button_ = new cUIButtonAction("UI_Resources/Image_UI_Collection/collecting_ground-hd");
  button_->setCallback({this, &UICollectIcon::openCollection});
  button_->addChild(new CDownloadObjIcon({.folder = folder,
                                          .file = "collecting_icon_" + std::to_string(collectionNumber) + "-hd.png",
                                          .position = button_->anchorInPoints()}));
  addChild(button_);
  addChild(createLight("collection_ani_2-hd.png"));
}

void UICollectIcon::onEnter() { timers::callEvery(timers::eachFrame, {this, &UICollectIcon::pollButton}); }

void UICollectIcon::openCollection() {
  if (isVisitingFriend() || player().isSwitchingShop) return;
  playEffect(ZupSoundManager::click);
  Screen::open(inFront::collections, {collectionNumber_});
}
