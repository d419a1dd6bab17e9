#include "src/features/staff/partTime/PopupTrainingQustion.h"

#include <algorithm>

#include "engine/Touches.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/help.h"
#include "src/ui/messages/popups.h"

struct PopupTrainingQustion::Page {
  int screen;  // an inFront::State
  const char* title;
  const char* picture;
  const char* friendsShopPicture = nullptr;

  const char* currentPicture() const {
    return friendsShopPicture && isVisitingFriend() ? friendsShopPicture : picture;
  }
};

const PopupTrainingQustion::Page* PopupTrainingQustion::helpPageFor(int screen) {
  static constexpr Page pages[] = {{inFront::licences, "라 이 선 스", "sp_license"},
                                   {inFront::beautyMagazine, "뷰 티  매 거 진", "sp_magazine"},
                                   {inFront::staff, "점 원 관 리", "sp_employees"},
                                   {inFront::furnitureShop, "가 구 상 점", "sp_shop"},
                                   {inFront::styleBook, "일  시 키 기", "sp_work"},
                                   {inFront::partTimeJobs, "알 바 모 집", "sp_alba", "sp_friend"},
                                   {inFront::friendShop, "친 밀 도 란", "sp_friend_info"}};
  const auto* page = std::ranges::find(pages, screen, &Page::screen);
  return page == std::end(pages) ? nullptr : page;
}

PopupTrainingQustion* PopupTrainingQustion::create(int screen) {
  const Page* page = helpPageFor(screen);
  return page ? new PopupTrainingQustion(*page) : nullptr;
}

PopupTrainingQustion::PopupTrainingQustion(const Page& page) : page_(page) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/alba-page.xml");
  addHeading(page.title);
}

void PopupTrainingQustion::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") addButton(element.id, {this, &PopupTrainingQustion::onCrossTapped});
  else if (element.id == "btn_ok") addButton(element.id, {this, &PopupTrainingQustion::BackToGamePlay}, "확인");
  else if (element.id == page_.currentPicture()) createSprite(element.id);
}

void PopupTrainingQustion::onEnter() {
  UIBase::onEnter();
  QuestGuide::getInstance()->HideArrowPositon();
}

void PopupTrainingQustion::onCrossTapped() {
  BackToGamePlay();
  // Most screens behind this page have their closing button in the same place. Quick taps are usually ignored when
  // the screen changes. stopIgnoringHastyTaps() ends that, so that a second tap can close the screen, too.
  touches::stopIgnoringHastyTaps();
}

void PopupTrainingQustion::BackToGamePlay() {
  popups::close(this);
  QuestGuide::getInstance()->SetArrowPosition();
}

namespace {

const Screen helpPageScreen({.state = help::aboutScreen, .open = [](const Screen::Arguments& arguments) {
                               Screen::showPopup(PopupTrainingQustion::create(arguments[0]), inFront::question);
                             }});

}  // namespace
