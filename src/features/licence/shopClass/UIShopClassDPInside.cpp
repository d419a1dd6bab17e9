#include "src/features/licence/shopClass/UIShopClassDPInside.h"

#include <algorithm>

#include "engine/Actions.h"
#include "src/app/ZupMath.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/ShopClasses.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

namespace {

constexpr int maxFriendsShown = 3;

const cFriendManager::List& friends() { return cFriendManager::GetInstance()->m_vFaFriendList; }

int randomBelow(int limit) { return ZupMath::sharedMath()->randomWithMinMax(0, limit); }

SHOPCLASS_MENT_TYPE speechKindFor(int friendLevel) {
  const int playerLevel = player().getM_level();
  return friendLevel < playerLevel    ? friendAtLowerLevel
         : friendLevel == playerLevel ? friendAtSameLevel
                                      : friendAtHigherLevel;
}

}  // namespace

int UIShopClassDPInside::friendCountAt(int level) {
  return std::min(static_cast<int>(std::ranges::count(friends(), level,
                                                      [](const Friend& friendInfo) { return friendInfo->nLevel; })),
                  maxFriendsShown);
}

UIShopClassDPInside::UIShopClassDPInside(int level, int friendsInClass)
    : level_(level), friendsInClass_(friendsInClass) {
  setScale(1);  // the whole screen is already scaled
  for (const Friend& friendInfo : friends()) {
    if (friendInfo->nLevel != level || photos_.size() == maxFriendsShown) continue;
    if (Sprite* photo = createMemberPhoto(friendInfo->memberNo, UserPhotoSprite::width24))
      photos_.emplace_back(photo);
  }
  load("UI_Resources/shopclass_box_deco.xml");
}

void UIShopClassDPInside::createControl(const SpriteResource& element) {
  const size_t friendIndex = static_cast<size_t>(element.id.back() - '1');  // the ids end with 1, 2 and 3
  if (friendIndex >= photos_.size()) return;
  if (element.id.starts_with("btn_friend_")) {
    constexpr Point photoMargin{2, 2};
    if (Sprite* frame = createSprite(element.id)) frame->addChild(photos_[friendIndex]);
    photos_[friendIndex]->setPosition(photoMargin);
  } else if (Sprite* bubble = createSprite(element.id, zAboveScript)) {
    auto* label = new Label("", fontFile, 8, textColors::caption);
    label->setPosition({bubble->size().width / 2, bubble->size().height / 2 + 2});
    bubble->addChild(label);
    bubble->setVisible(false);
    bubbles_.emplace_back(bubble);
  }
}

void UIShopClassDPInside::showBubble() {
  constexpr float visibleSeconds = 2, hiddenSeconds = 1;
  for (const auto& bubble : bubbles_) {
    if (bubble->hasActions()) continue;
    // The window may begin or end with this class, which is the parent. A bubble that leaves it would be cut off.
    const float x = position().x + bubble->position().x, maxX = parent()->size().width - bubble->size().width;
    bubble->setPosition({std::clamp(x, 0.f, maxX) - position().x, bubble->position().y});
    const float randomDelay = static_cast<float>(randomBelow(60)) * 0.1f;
    bubble->run(actions::repeatForever(
        actions::sequence({actions::delay(randomDelay), actions::call([this](Node& node) { showBubbleAni(node); }),
                           actions::delay(visibleSeconds), actions::call([this](Node& node) { hideBubble(node); }),
                           actions::delay(hiddenSeconds)})));
  }
}

void UIShopClassDPInside::showBubbleAni(Node& bubble) {
  // getM_waiting_level() is the chance in percent that the friend stays silent.
  if (randomBelow(100) < ZupRuleData::sharedData()->getM_waiting_level(friendsInClass_)) return;
  const std::string text =
      ShopClassMentManager::getInstance()->getRandomMentByLevel(player().getM_level(), speechKindFor(level_));
  auto* label = static_cast<Label*>(bubble.children().front().get());
  label->setText(text);
  constexpr float margin = 10;
  uiutil::fitText(label, bubble.size().width - margin);
  bubble.setVisible(!text.empty());
  setZ(zSpeaking);
}

void UIShopClassDPInside::hideBubble(Node& bubble) {
  bubble.setVisible(false);
  if (std::ranges::none_of(bubbles_, [](const auto& other) { return other->isVisible(); })) setZ(zSilent);
}
