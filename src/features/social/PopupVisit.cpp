#include "src/features/social/PopupVisit.h"

#include <cstdlib>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/visitFriend.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255};
constexpr int zVisitorButtons = 50;  // the z-order of the visitors' buttons; the photos on them are one higher

}  // namespace

void VisitorButton::onEnter() { timers::callEvery(timers::eachFrame, {this, &VisitorButton::update}); }

void VisitorButton::update() {
  setVisible(isPlaceFree());
  if (isVisible() && PlayState::current().isShopInFront()) pollButtons();
}

void VisitorButton::createControl(const SpriteResource& element) {
  addButton(element.id, {this, &VisitorButton::onButtonProfile});
}

void VisitorButton::onButtonProfile() {
  playEffect(ZupSoundManager::openedOrClosed);
  callIfOpen(&HudFriends::showVisitPopup);
}

PopupVisitAlarm::PopupVisitAlarm() {
  using namespace actions;
  constexpr float slideSeconds = 0.5f, visibleSeconds = 15;
  load("UI_Resources/visitor_alarm.xml");
  addText("친구가 다녀갔어요!", 11, white, {118, 43});
  const Size scaledSize = size() * scaleX();
  setPosition({(director::windowSize().width - scaledSize.width) / 2, -scaledSize.height});
  const Point rise{0, scaledSize.height + 2};
  run(sequence({moveBy(slideSeconds, rise), delay(visibleSeconds), moveBy(slideSeconds, rise * -1),
                call({this, &PopupVisitAlarm::changeToIcon})}));
}

void PopupVisitAlarm::createControl(const SpriteResource& element) {
  const auto visitors = player().getVisitFriendList();
  if (element.id == "btn_profile")
    addButton(element.id, {this, &PopupVisitAlarm::onButtonProfile}, "방문 친구 보기", 10);
  else if (!visitors.empty())
    addMemberPhoto(*this, element.position, visitors.front().memberNo, UserPhotoSprite::width35,
                   visitors.front().picture, /*z=*/1);
}

/// Returns false while another pop-up in the same place shows a friend who asks for a part-time job.
bool PopupVisitAlarm::isPlaceFree() const { return !PlayState::current().isJobRequestShown; }

void PopupVisitAlarm::changeToIcon() {
  playEffect(ZupSoundManager::openedOrClosed);
  callIfOpen(&HudFriends::hideVisitAlarm);
  callIfOpen(&HudFriends::showVisitIcon);
}

void PopupVisitAlarm::onButtonProfile() {
  const Ptr<PopupVisitAlarm> keepAlive(this);  // because changeToIcon() removes the alarm
  changeToIcon();
  callIfOpen(&HudFriends::showVisitPopup);
}

/// Places this icon to the left of the one for friends who ask for part-time jobs.
PopupVisitIcon::PopupVisitIcon() {
  load("UI_Resources/visitor_icon.xml");
  constexpr float jobRequestIconX = 230, gap = 4;
  setPosition({jobRequestIconX - gap - size().width * scaleX(), 2});
}

PopupVisitPopup::PopupVisitPopup() {
  load("UI_Resources/visitor_popup.xml");
  addText("최근 방문한 친구", 14, white, {size().width / 2, size().height - 17});
}

void PopupVisitPopup::createControl(const SpriteResource& element) {
  // The ids end with the visitor's index, such as "btn_profile0" and "profile0".
  constexpr std::string_view buttonPrefix = "btn_profile", photoPrefix = "profile";
  const auto visitors = player().getVisitFriendList();
  const auto visitorIndexAfter = [&](std::string_view prefix) {
    return static_cast<size_t>(std::atoi(element.id.c_str() + prefix.size()));
  };
  if (element.id == "btn_close") addButton(element.id, {this, &PopupVisitPopup::onButtonClose});
  else if (element.id.starts_with(buttonPrefix)) addVisitor(element, visitorIndexAfter(buttonPrefix));
  else if (const size_t index = visitorIndexAfter(photoPrefix); index < visitors.size())
    addMemberPhoto(*this, element.position, visitors[index].memberNo, UserPhotoSprite::width50,
                   visitors[index].picture, zVisitorButtons + 1);
}

void PopupVisitPopup::addVisitor(const SpriteResource& element, size_t index) {
  constexpr int emptyPlaceOpacity = 110;
  const auto visitors = player().getVisitFriendList();
  if (index >= visitors.size()) {
    if (Sprite* frame = createSprite(element.id)) frame->setOpacity(emptyPlaceOpacity);
    return;
  }
  cUIButton* button = createSpriteButton(element.id, "", 10, {}, zVisitorButtons);
  if (!button) return;
  button->setTag(static_cast<int>(index));
  button->setCallback({this, &PopupVisitPopup::onButtonProfile});
  const visitFriendinfo& visitor = visitors[index];
  const float middleX = button->size().width / 2;
  uiutil::fitText(uiutil::addText(*button, visitor.name, 10, textColors::brown, {middleX, 15}),
                  button->size().width - 14);

  constexpr Point heartOffset{61, 80};
  Sprite* heart = addPicture("visitor_heart-hd", "UI_Resources/Visitors/", element.position + heartOffset);
  uiutil::addText(*heart, IntToStr(visitor.heartCount), 9, white,
                  {heart->size().width / 2, heart->size().height / 2 + 1});
}

void PopupVisitPopup::onButtonProfile(ZupSpriteTouch* button) {
  const auto visitors = player().getVisitFriendList();
  const auto index = static_cast<size_t>(button->tag());
  if (index >= visitors.size()) return;
  playEffect(ZupSoundManager::click);
  showProfile(visitors[index].memberNo);
}

void PopupVisitPopup::onButtonClose() {
  playEffect(ZupSoundManager::openedOrClosed);
  BackToGamePlay();
}

void PopupVisitPopup::BackToGamePlay() {
  UIBase::BackToGamePlay();
  popups::close(this);
  // Visitors may have asked for part-time jobs, so the game requests the list of jobs. It does that later if a
  // friend has saved a delivery for the player, because a message about this delivery comes first.
  if (!player().deliverySaverMemberNo) ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
