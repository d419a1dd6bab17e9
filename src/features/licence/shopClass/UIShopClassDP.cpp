#include "src/features/licence/shopClass/UIShopClassDP.h"

#include <algorithm>
#include <cmath>

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/ShopClasses.h"
#include "src/features/licence/shopClass/UIShopClassDPInside.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/shopClassPictures.h"
#include "src/ui/uiutil.h"

namespace {

using shopClassPictures::folder;

constexpr float columnWidth = 50, margin = 11.5f;
constexpr float roadY = 106, markY = roadY + 8;
constexpr int minLevels = 3, maxLevels = 5;  // there is a layout script for 3, 4 and 5 levels
constexpr int zAboveFriends = 20;
constexpr Point bottomCentreAnchor{0.5f, 0};

/// The player's photo on a pin.
Node* makePlayerMark() {
  auto* mark = new cZupSprite(ZupUtility::initTexture("shopclass_thum_empty-hd", folder));
  mark->setAnchor(bottomCentreAnchor);
  addMemberPhoto(*mark, {4, 11}, platform().getMemberNo(), UserPhotoSprite::width32, "", /*z=*/1);
  uiutil::addPicture(*mark, "shopclass_me-hd", folder, {20, 46}, 2);
  return mark;
}

}  // namespace

int UIShopClassDP::levelCount() const {
  return std::clamp(classData_.end - classData_.start + 1, minLevels, maxLevels);
}

float UIShopClassDP::getItemWidth() const {
  return kind_ == service ? serviceWidth : 2 * margin + columnWidth * static_cast<float>(levelCount());
}

float UIShopClassDP::columnMiddleX(int level) const {
  return margin + columnWidth * (static_cast<float>(level - classData_.start) + 0.5f);
}

void UIShopClassDP::addMark(int level, float serviceGap) {
  playerMark_ = makePlayerMark();
  playerMark_->setPosition({columnMiddleX(level) - (level < classData_.start ? 2 * margin + serviceGap : 0), markY});
}

void UIShopClassDP::walkMark(int level, const Callback<>& onFinished) {
  constexpr float secondsBeforeStart = 0.3f, secondsPerStep = 0.2f, stepLength = 25, hopHeight = 9;
  const Point endPosition{columnMiddleX(level), markY};
  const int stepCount = static_cast<int>(std::abs(endPosition.x - playerMark_->position().x) / stepLength);
  setZ(1);  // draws the mark over the class before, where it may start
  playerMark_->run(actions::sequence({actions::delay(secondsBeforeStart),
                                      actions::jumpTo(static_cast<float>(stepCount) * secondsPerStep, endPosition,
                                                      hopHeight, std::max(stepCount, 1)),
                                      actions::call([this](Node&) { sparkle(); }), actions::call(onFinished)}));
}

void UIShopClassDP::sparkle() {
  for (const char* sheet : {"shopclass_lvup_sprite_2-hd", "shopclass_lvup_sprite_1-hd"}) {
    Sprite* light = createAnimatedSprite(frames::split(ZupUtility::initTexture(sheet, folder), 7), 0.1f);
    light->setPosition({playerMark_->size().width / 2, playerMark_->size().height / 2});
    playerMark_->addChild(light, /*z=*/-1);
  }
}

void UIShopClassDP::letFriendsTalk() {
  areFriendsTalking_ = true;
  for (const auto& child : children())
    if (auto* column = dynamic_cast<UIShopClassDPInside*>(child.get())) column->showBubble();
}

void UIShopClassDP::loadSprite() {
  if (kind_ == service) return addService();
  addShop();
  addColumns();
  if (playerMark_) addChild(playerMark_, zAboveFriends);
}

/// Called when the section is scrolled out of view. The mark's movement only pauses, because loadSprite() adds the
/// same mark again.
void UIShopClassDP::removeSprites() { removeAllChildren(OnRemoval::pause); }

void UIShopClassDP::addService() {
  constexpr Color yellow{252, 218, 1};
  constexpr int lastNamedStep = 9;
  load("UI_Resources/shopclass_box1.xml");
  const bool isNamed = classData_.step <= lastNamedStep;  // later services stay a surprise
  addText(isNamed ? classData_.skill : "어떤 서비스가", 12, yellow, {52, 243});
  addText(isNamed ? "서비스 오픈!" : "오픈 될까요?", 10, yellow, {52, 227});
  addPicture(shopClassPictures::serviceOfNextClass(classData_.step), folder, {52, 172});
}

void UIShopClassDP::addShop() {
  load(MakeStr("UI_Resources/shopclass_box%d.xml", levelCount()));
  const float middleX = getItemWidth() / 2;
  addPicture(MakeStr("shop%02d", classData_.step), folder, {middleX, 178}, 1);
  addPicture("sign", folder, {middleX, 258}, 2);
  addPicture(shopClassPictures::badge(classData_.step), folder, {middleX - 64, 259}, 3)->setScale(0.75f);
  addText(classData_.stepname, 11, classData_.labelColor, {middleX + 10, 258}, {0.5f, 0.5f}, 3);
}

void UIShopClassDP::addColumns() {
  const int endLevel = classData_.start + levelCount();
  int friendsInClass = 0;
  for (int level = classData_.start; level < endLevel; ++level)
    friendsInClass += UIShopClassDPInside::friendCountAt(level);
  for (int level = classData_.start; level < endLevel; ++level) {
    const float x = columnMiddleX(level);
    addPicture(level <= player().getM_level() ? "step_reached" : "step", folder, {x, roadY}, 3);
    auto* number =
        new SpriteNumberFont(level, SpriteNumberFont::shopClass, /*spacing=*/-1, SpriteNumberFont::centred);
    number->setPosition({x, roadY - 6});
    addChild(number, 4);
    auto* column = new UIShopClassDPInside(level, friendsInClass);
    column->setPosition({x - columnWidth / 2, 0});
    addChild(column, UIShopClassDPInside::zSilent);
    if (areFriendsTalking_) column->showBubble();
  }
}
