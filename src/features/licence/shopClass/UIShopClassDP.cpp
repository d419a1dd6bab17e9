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
constexpr int minLevels = 3, maxLevels = 5;
constexpr int overFriends = 20;
constexpr Point lowerMiddle{0.5f, 0};

/// The player's photo on a pin.
Node* makeMark() {
  constexpr int photoSize = 1;
  auto* mark = new cZupSprite(ZupUtility::initTexture("shopclass_thum_empty-hd", folder));
  mark->setAnchor(lowerMiddle);
  addMemberPhoto(*mark, {4, 11}, platform().getMemberNo(), photoSize, "", 1);
  uiutil::addPicture(*mark, "shopclass_me-hd", folder, {20, 46}, 2);
  return mark;
}

}  // namespace

int UIShopClassDP::levels() const { return std::clamp(row_.end - row_.start + 1, minLevels, maxLevels); }

float UIShopClassDP::getItemWidth() const {
  return kind_ == service ? serviceWidth : 2 * margin + columnWidth * static_cast<float>(levels());
}

float UIShopClassDP::columnOf(int level) const {
  return margin + columnWidth * (static_cast<float>(level - row_.start) + 0.5f);
}

void UIShopClassDP::addMark(int level, float serviceGap) {
  mark_ = makeMark();
  mark_->setPosition({columnOf(level) - (level < row_.start ? 2 * margin + serviceGap : 0), markY});
}

void UIShopClassDP::walkMark(int level, const Callback<>& onFinished) {
  constexpr float pause = 0.3f, secondsPerStep = 0.2f, stepLength = 25, hopHeight = 9;
  const Point end{columnOf(level), markY};
  const int steps = static_cast<int>(std::abs(end.x - mark_->position().x) / stepLength);
  setZ(1);  // draws the mark over the class before, where it may start
  mark_->run(actions::sequence(
      {actions::delay(pause),
       actions::jumpTo(static_cast<float>(steps) * secondsPerStep, end, hopHeight, std::max(steps, 1)),
       actions::call([this](Node&) { sparkle(); }), actions::call(onFinished)}));
}

void UIShopClassDP::sparkle() {
  for (const char* sheet : {"shopclass_lvup_sprite_2-hd", "shopclass_lvup_sprite_1-hd"}) {
    Sprite* light = playFrames(frames::split(ZupUtility::initTexture(sheet, folder), 7), 0.1f);
    light->setPosition({mark_->size().width / 2, mark_->size().height / 2});
    mark_->addChild(light, -1);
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
  if (mark_) addChild(mark_, overFriends);
}

void UIShopClassDP::removeSprites() { removeAllChildren(OnRemoval::pause); }

void UIShopClassDP::addService() {
  constexpr Color yellow{252, 218, 1};
  constexpr int lastNamedStep = 9;
  load("UI_Resources/shopclass_box1.xml");
  const bool isNamed = row_.step <= lastNamedStep;
  addText(isNamed ? row_.skill : "어떤 서비스가", 12, yellow, {52, 243});
  addText(isNamed ? "서비스 오픈!" : "오픈 될까요?", 10, yellow, {52, 227});
  addPicture(shopClassPictures::service(row_.step), folder, {52, 172});
}

void UIShopClassDP::addShop() {
  load(MakeStr("UI_Resources/shopclass_box%d.xml", levels()));
  const float middle = getItemWidth() / 2;
  addPicture(MakeStr("shop%02d", row_.step), folder, {middle, 178}, 1);
  addPicture("sign", folder, {middle, 258}, 2);
  addPicture(shopClassPictures::badge(row_.step), folder, {middle - 64, 259}, 3)->setScale(0.75f);
  addText(row_.stepname, 11, row_.labelColor, {middle + 10, 258}, {0.5f, 0.5f}, 3);
}

void UIShopClassDP::addColumns() {
  const int end = row_.start + levels();
  int friendsInClass = 0;
  for (int level = row_.start; level < end; ++level) friendsInClass += UIShopClassDPInside::friendCountAt(level);
  for (int level = row_.start; level < end; ++level) {
    const float x = columnOf(level);
    addPicture(level <= player().getM_level() ? "step_reached" : "step", folder, {x, roadY}, 3);
    auto* number = new SpriteNumberFont(level, SpriteNumberFont::shopClass, -1, SpriteNumberFont::centred);
    number->setPosition({x, roadY - 6});
    addChild(number, 4);
    auto* column = new UIShopClassDPInside(level, friendsInClass);
    column->setPosition({x - columnWidth / 2, 0});
    addChild(column, UIShopClassDPInside::silent);
    if (areFriendsTalking_) column->showBubble();
  }
}
