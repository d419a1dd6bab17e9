#include "src/features/social/finding/UIFriendAddReward.h"

#include <algorithm>
#include <span>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/finding/ZupSendDataFinding.h"
#include "src/features/social/socialMessages.h"
#include "src/ui/PlayStage.h"
#include "src/ui/messages/popups.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

namespace {

/// The presents for having many friends, or for inviting many people.
struct PresentSeries {
  const char* title;
  const char* countCaption;  // the text before `peopleCount`
  const char* hint;
  int peopleCount;                 // friends that the player has, or people whom the player has invited
  int peopleMissing;               // how many more the player needs for the next present
  std::span<const bool> taken;     // for each present, whether the player has taken it
  int (*peopleNeeded)(int index);  // for the present with this index
  int firstServerNumber;
};

PresentSeries presentSeriesOf(UIFriendAddReward::Kind kind) {
  const cFriendManager& friendManager = *cFriendManager::GetInstance();
  if (kind == UIFriendAddReward::friends)
    return {"친구 추가 선물",
            "함께하는 친구",
            "친구를 추가하면 캐시 선물을 드려요.",
            friendManager.m_nAddFriendCnt,
            friendManager.RestAddFcnt(),
            friendManager.m_bAddRewardTaken,
            cFriendManager::getRewardGoal_FriendAdd,
            /*firstServerNumber=*/1};
  return {"친구 초대 선물",
          "초대한 친구",
          "친구를 초대하면 캐시 선물을 드려요.",
          friendManager.m_nInviteCnt,
          friendManager.RestInviteFcnt(),
          friendManager.m_bInviteRewardTaken,
          cFriendManager::getRewardGoal_FriendInvite,
          /*firstServerNumber=*/4};
}

/// How much of the progress bar is filled, from 0 to 1. The presents stand at equal distances on the bar, although
/// the steps between them need different numbers of people.
float filledShare(const PresentSeries& series) {
  float stepsReached = 0;
  int lastGoal = 0;
  for (int i = 0; i < std::ssize(series.taken); ++i) {
    const int goal = series.peopleNeeded(i);
    stepsReached += std::clamp(float(series.peopleCount - lastGoal) / float(goal - lastGoal), 0.f, 1.f);
    lastGoal = goal;
  }
  return stepsReached / float(series.taken.size());
}

}  // namespace

void UIFriendAddReward::open(Kind kind) {
  auto* popup = new UIFriendAddReward(kind);
  popup->setPopupAnimation();
  popups::open(popup, screenState, stageOrder::screens, screenState);
}

UIFriendAddReward::UIFriendAddReward(Kind kind) : kind_(kind) {
  load("UI_social/pirko_friend_list_2.xml");
  addText(presentSeriesOf(kind).title, 14, {255, 255, 255}, {150, 169});
  showPresents();
}

void UIFriendAddReward::createControl(const SpriteResource& element) {
  if (element.id == "gauge") progressBar_ = createSprite(element.id);
  else addControl<UIFriendAddReward>(element, {{"btn_close", &UIFriendAddReward::onBtnClose}});
}

void UIFriendAddReward::showPresents() {
  constexpr Color rose{201, 42, 114}, faint{160, 130, 150};
  constexpr float gaugeLeft = 27, gaugeLength = 246, y = 73.5f;
  const PresentSeries series = presentSeriesOf(kind_);
  removeChild(texts_);
  addChild(texts_ = new Node, zAboveScript);
  const auto addLine = [&](const char* caption, int people, float lineY) {
    uiutil::addText(*texts_, caption, 11, textColors::brown, {56, lineY}, {0, 0.5f}, 1);
    uiutil::addText(*texts_, IntToStr(people) + "명", 13, rose, {274, lineY}, {1, 0.5f}, 1);
  };
  addLine(series.countCaption, std::max(series.peopleCount, 0), 133);  // a wrong reply can contain a negative number
  addLine("다음 선물까지", series.peopleMissing, 116);

  bool isAnyReady = false;
  for (const Present& present : presents_) removeChild(present.button);
  presents_.clear();
  progressBar_->setScale(filledShare(series), 1);
  for (int i = 0; i < std::ssize(series.taken); ++i) {
    const int goal = series.peopleNeeded(i);
    const Point presentPosition{gaugeLeft + gaugeLength * float(i + 1) / float(series.taken.size()) - 12, y};
    const bool isReady = !series.taken[size_t(i)] && series.peopleCount >= goal;
    const char* state = series.taken[size_t(i)] ? "empty" : isReady ? "full" : "unable";
    auto* button = new cUIButtonAction(MakeStr("UI_social/NewImages/pirko_friend_bonus-btn_%s-hd", state));
    button->setPosition(presentPosition);
    if (isReady) {
      isAnyReady = true;
      button->setCallback({this, &UIFriendAddReward::onBtnBonus});
      button->run(uiutil::createSwingAnimation());
    }
    addButton(button, 1);
    presents_.push_back({button, series.firstServerNumber + i});
    uiutil::addText(*texts_, IntToStr(goal) + "명", 11, series.peopleCount >= goal ? rose : faint,
                    presentPosition - Point{0, 30});
  }
  const char* hint = isAnyReady ? "선물이 도착했어요! 상자를 눌러 받으세요." : series.hint;
  uiutil::addText(*texts_, hint, 10, isAnyReady ? rose : textColors::brown, {150, 26});
}

void UIFriendAddReward::onBtnBonus(ZupSpriteTouch* button) {
  const auto chosen =
      std::ranges::find(presents_, button, [](const Present& present) { return present.button.get(); });
  playEffect(ZupSoundManager::click);
  if (chosen != presents_.end()) ZupSendDataSocial::callSetFriendReward(chosen->serverNumber);
}

void UIFriendAddReward::setViewRewardPop(int cash) {
  showPresents();
  socialMessages::showPresentCash(cash);
}

void UIFriendAddReward::onBtnClose() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}
