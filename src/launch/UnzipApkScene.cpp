#include "src/launch/UnzipApkScene.h"

#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/paths.h"
#include "src/launch/MenuScene.h"
#include "src/platform/UnzipUtil.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/fitToScreen.h"

namespace {

constexpr char packedResources[] = "assets/Resources/";

/// The path of an empty file, which is created when the resources of this version have been unpacked.
std::string markerFile() { return files::writablePath() + platform().getClientVersion() + ".dat"; }

bool isUnpacked() { return files::exists(markerFile()); }

Sprite* addImage(Node& parent, const std::string& file, Point anchor, Point position) {
  Sprite* sprite = Sprite::fromFile(file);
  sprite->setAnchor(anchor);
  sprite->setPosition(position);
  parent.addChild(sprite);
  return sprite;
}

}  // namespace

UnzipApkScene::UnzipApkScene() {
  if (isUnpacked()) return;
  initUI();
  unzipApk();
}

Scene* UnzipApkScene::scene() {
  if (isUnpacked()) return MenuScene::scene();
  auto* scene = new Scene;
  fitToScreen(*this);
  scene->addChild(this);
  director::resume();  // a paused engine runs no timers
  return scene;
}

void UnzipApkScene::onEnter() { timers::callEvery(timers::eachFrame, {this, &UnzipApkScene::updateProgress}); }

void UnzipApkScene::initUI() {
  const float middleX = size().width / 2;
  const Point centre{0.5f, 0.5f};
  addImage(*this, "Intro/phone/intro_back-hd.png", {0, 0}, {0, 0});
  statusPicture_ = addImage(*this, "Intro/phone/login_mg_02-hd.png", centre, {middleX, 47});
  Sprite* bubble = addImage(*this, "Intro/phone/login_mg_bubble-hd.png", centre, {middleX, 67});
  // If the pictures can't be read, the background is black. The text has to be white then.
  percentLabel_ = new Label("0%", fontFile, 12, bubble->texture() ? Color{110, 46, 132} : Color{});
  percentLabel_->setPosition(bubble->anchorInPoints() + Point{0, 3});
  bubble->addChild(percentLabel_);
}

void UnzipApkScene::unzipApk() {
  unpacker_ = new UnzipUtil;
  unpacker_->setSelecter({this, &UnzipApkScene::unzipApkComplete}, {this, &UnzipApkScene::unzipApkError});
  unpacker_->setRemoveString(packedResources);  // the new paths don't contain this folder
  if (!unpacker_->unzip(files::packagePath(), "data/", {packedResources})) unzipApkError();
}

void UnzipApkScene::updateProgress() {
  if (isUnpacked()) return director::changeSceneTo(MenuScene::scene());
  if (unpacker_) setProgressInfo(unpacker_->getCount());
}

void UnzipApkScene::setProgressInfo(int count) {
  const int total = unpacker_->getMaxCount();
  percentLabel_->setText(MakeStr("%d%%", total > 0 ? count * 100 / total : 0));
}

/// Creates the marker file. updateProgress() then opens the title screen.
void UnzipApkScene::unzipApkComplete() {
  if (!files::write(markerFile(), "")) unzipApkError();
}

void UnzipApkScene::unzipApkError() {
  unpacker_ = nullptr;
  percentLabel_->setText("설치 실패");  // "installation failed"
  statusPicture_->setVisible(false);    // it says that the game is being installed
  auto* advice = new Label("저장 공간을 확인하고 게임을 다시 시작해 주세요.", fontFile, 12, percentLabel_->color());
  advice->setPosition(statusPicture_->position());
  addChild(advice);
}
