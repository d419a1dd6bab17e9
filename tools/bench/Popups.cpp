#include <malloc.h>

#include <algorithm>
#include <chrono>
#include <limits>
#include <memory>
#include <span>
#include <thread>
#include <vector>

#include "engine/NodeLoading.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/offers/PopupMonthSale.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/licence/shopClass/UIShopClass.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/features/staff/dressing/dressMessages.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/popups.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"
#include "tools/bench/SdlCalls.h"

namespace {

using OpenFunction = void (*)();

constexpr OpenFunction messages[] = {
    [] { PopupManager::sharedManager()->pushPopupOneButton(PopupManager::orderSent); },
    [] { PopupTwoButton::open({.kind = 0, .title = "확인", .message = "확인하시겠습니까?"}); },
    [] { PopupXmlOneButton::open(dressMessages::clothesNotChanged); },
    [] { CPannelQuestNpcTalk::openAdvice(furnitureTabs::beauty, 3); },
};

constexpr OpenFunction screens[] = {
    [] { QDPopupGuestBook::open(10001); },
    [] { onStartMonthSale(PopupMonthSale::startOfPlay); },
    [] { callIfOpen(&HudFriends::showVisitPopup); },
    onStartDailyPopup,
    [] { onStartShopClass(false); },
    [] { Screen::open(inFront::licences, {1}); },
    [] { Screen::open(inFront::furnitureShop, {furnitureTabs::beauty}); },
    [] { Screen::open(inFront::wingsShop); },
    [] { Screen::open(inFront::clerkDress); },
    [] { Screen::open(inFront::firstPurchase); },
};

/// Makes sure that the process already has enough memory. Using memory for the first time takes a while, which
/// depends on the machine and not on the game. It would count too much here: textures use main memory, while on a
/// phone they use that of the graphics card.
void reserveMemory() {
  constexpr int pieceSize = 16 << 20;
  mallopt(M_MMAP_THRESHOLD, 2 * pieceSize);
  mallopt(M_TRIM_THRESHOLD, std::numeric_limits<int>::max());
  std::vector<std::unique_ptr<char[]>> pieces(20);
  for (auto& touched : pieces) touched = std::make_unique<char[]>(pieceSize);
}

void closeAll(FullShop& shop) {
  shop.gameScene->setNetworkLock(false);
  PopupManager::sharedManager()->removeAllPopupWindow();
  popups::closeAll();
  for (int frames = 0; frames < framesPerSecond && !PlayState::current().isShopInFront(); ++frames) {
    Screen::close(PlayState::current().screenInFront);
    shop.frame();
  }
}

/// Opens everything in `openFunctions` and returns the longest frame in milliseconds, without the time for the
/// pixels. Nothing has been opened or drawn before.
double longestFrame(std::span<const OpenFunction> openFunctions) {
  using namespace std::chrono;
  reserveMemory();
  FullShop shop;
  shop.open(0);
  shop.gameScene->addChild(new HudFriends, 6, HudFriends::screenState);
  player().setVisitFriendList({{2001, "", "민지헤어", 3}, {2002, "", "바버준", 4}});
  sdlCalls().isPassedToSdl = false;
  nodeLoading::setMaxDelay(0.3f);
  double longest = 0;
  for (const OpenFunction open : openFunctions) {
    for (int i = 0; i < framesPerSecond / 2; ++i) {
      shop.frame();
      director::draw();
    }
    auto next = steady_clock::now();
    for (int i = 0; i < framesPerSecond; ++i) {
      longest = std::max(longest, cpuSecondsFor([&] {
                           if (i == 0) open();
                           shop.frame();
                           director::draw();
                         }));
      std::this_thread::sleep_until(next += microseconds(1'000'000 / framesPerSecond));
    }
    if (PlayState::current().isShopInFront()) return failedMeasurement;
    closeAll(shop);
  }
  constexpr double milliseconds = 1000;
  return longest * milliseconds;
}

}  // namespace

double measure::message() { return longestFrame(messages); }

double measure::screen() { return longestFrame(screens); }
