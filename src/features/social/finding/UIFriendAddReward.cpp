#include "src/features/social/finding/UIFriendAddReward.h"

#include <algorithm>
#include <span>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/finding/ZupSendDataFinding.h"
#include "src/features/social/socialMessages.h"
#include "src/ui/Ink.h"
#include "src/ui/PlayStage.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

struct Path {
  const char* title;
  const char* reached;  // the text before `count`
  const char* hint;
  int count;
  int missing;
  std::span<const bool> taken;
  int (*goal)(int step);
  int firstStep;
};

Path pathOf(UIFriendAddReward::Kind kind) {
  const cFriendManager& all = *cFriendManager::GetInstance();
  if (kind == UIFriendAddReward::friends)
    return {"친구 추가 선물",  "함께하는 친구",       "친구를 추가하면 캐시 선물을 드려요.",   all.m_nAddFriendCnt,
            all.RestAddFcnt(), all.m_bAddRewardTaken, cFriendManager::getRewardGoal_FriendAdd, 1};
  return {"친구 초대 선물",
          "초대한 친구",
          "친구를 초대하면 캐시 선물을 드려요.",
          all.m_nInviteCnt,
          all.RestInviteFcnt(),
          all.m_bInviteRewardTaken,
          cFriendManager::getRewardGoal_FriendInvite,
          4};
}

/// How much of the bar is filled, from 0 to 1. All presents are the same distance apart on the bar, although the
/// numbers between them differ.
float wayDone(const Path& path) {
  float steps = 0;
  int from = 0;
  for (int i = 0; i < std::ssize(path.taken); ++i) {
    const int goal = path.goal(i);
    steps += std::clamp(float(path.count - from) / float(goal - from), 0.f, 1.f);
    from = goal;
  }
  return steps / float(path.taken.size());
}

}  // namespace

void UIFriendAddReward::open(Kind kind) {
  auto* popup = new UIFriendAddReward(kind);
  popup->setPopupAnimation();
  popups::open(popup, sceneTag, stageOrder::screens, sceneTag);
}

UIFriendAddReward::UIFriendAddReward(Kind kind) : kind_(kind) {
  load("UI_social/pirko_friend_list_2.xml");
  addText(pathOf(kind).title, 14, {255, 255, 255}, {150, 169});
  showPresents();
}

void UIFriendAddReward::createControl(const SpriteResource& element) {
  if (element.id == "gauge") gauge_ = createSprite(element.id);
  else addControl<UIFriendAddReward>(element, {{"btn_close", &UIFriendAddReward::onBtnClose}});
}

void UIFriendAddReward::showPresents() {
  constexpr Color rose{201, 42, 114}, faint{160, 130, 150};
  constexpr float begin = 27, length = 246, y = 73.5f;
  const Path path = pathOf(kind_);
  removeChild(words_);
  addChild(words_ = new Node, overScript);
  const auto line = [&](const char* what, int people, float lineY) {
    uiutil::addText(*words_, what, 11, ink::brown, {56, lineY}, {0, 0.5f}, 1);
    uiutil::addText(*words_, IntToStr(people) + "명", 13, rose, {274, lineY}, {1, 0.5f}, 1);
  };
  line(path.reached, std::max(path.count, 0), 133);
  line("다음 선물까지", path.missing, 116);

  bool isAnyReady = false;
  for (const Present& present : presents_) removeChild(present.picture);
  presents_.clear();
  gauge_->setScale(wayDone(path), 1);
  for (int i = 0; i < std::ssize(path.taken); ++i) {
    const int goal = path.goal(i);
    const Point at{begin + length * float(i + 1) / float(path.taken.size()) - 12, y};
    const bool isReady = !path.taken[size_t(i)] && path.count >= goal;
    const char* look = path.taken[size_t(i)] ? "empty" : isReady ? "full" : "unable";
    auto* picture = new cUIButtonAction(MakeStr("UI_social/NewImages/pirko_friend_bonus-btn_%s-hd", look));
    picture->setPosition(at);
    if (isReady) {
      isAnyReady = true;
      picture->setCallback({this, &UIFriendAddReward::onBtnBonus});
      picture->run(uiutil::shine());
    }
    addButton(picture, 1);
    presents_.push_back({picture, path.firstStep + i});
    uiutil::addText(*words_, IntToStr(goal) + "명", 11, path.count >= goal ? rose : faint, at - Point{0, 30});
  }
  const char* hint = isAnyReady ? "선물이 도착했어요! 상자를 눌러 받으세요." : path.hint;
  uiutil::addText(*words_, hint, 10, isAnyReady ? rose : ink::brown, {150, 26});
}

void UIFriendAddReward::onBtnBonus(ZupSpriteTouch* button) {
  const auto chosen = std::ranges::find(presents_, button, [](const Present& one) { return one.picture.get(); });
  playEffect(ZupSoundManager::click);
  if (chosen != presents_.end()) ZupSendDataSocial::callSetFriendReward(chosen->step);
}

void UIFriendAddReward::setViewRewardPop(int cash) {
  showPresents();
  socialMessages::showInvitationCount(cash);
}

void UIFriendAddReward::onBtnClose() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}
