#include "src/data/ZupGameData.h"
#include "src/features/commerce/offers/PopupOnePlus.h"
#include "src/features/progress/CPannelReview.h"
#include "src/features/social/recommending/PopupRecommendInput.h"
#include "src/features/social/recommending/recommendMessages.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Show.h"

namespace {

const char longName[] = "세상에서 제일 예쁜 미용실을 꿈꾸는 별빛 원장님";

const Show options("options", [](ShowRoom& room) {
  Screen::open(inFront::options);
  room.picture("all");
});

const Show notices("news", [](ShowRoom& room) {
  room.be(12);
  Screen::open(inFront::notices);
  room.picture("last");
});

const Show manual("manual", [](ShowRoom& room) {
  room.be(5);
  Screen::open(inFront::help);
  room.picture("first");
  for (const float y : {100.f, 20.f}) {
    room.stage.tap({60, y});
    room.picture("topic-" + std::to_string(int(y)));
  }
});

const Show news("events", [](ShowRoom& room) {
  room.be(6);
  player().eventPromotionKind = 2;
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
  room.picture("event");
  constexpr Point check{69, 40};
  room.stage.tap(check);
  room.picture("not-today", 0.3);
  room.clear();
  onStartReviewPromotion();
  room.picture("review");
  popups::closeAll();
  Screen::open(inFront::screenshot);
  room.picture("camera");
});

const Show recommending("recommending", [](ShowRoom& room) {
  room.be(4);
  Screen::open(inFront::recommender);
  room.picture("empty");
  ZMPManagerAndroid::getInstance()->setRecommendName("하늘별");
  room.picture("typed", 0.2);
  callIfOpen(&PopupRecommendInput::onNotFindFriend);
  room.picture("unknown", 0.2);
  room.clear();
  recommendMessages::showBonus(longName);
  room.picture("bonus");
  room.clear();
  player().setRcommendFriend({{1, 2001, "하늘별", "1"}, {2, 2002, longName, "1"}});
  recommendMessages::showNewcomers();
  room.picture("newcomer");
});

const Show presents("presents", [](ShowRoom& room) {
  room.be(6);
  PopupOnePlusReceive::open({{"하늘별", "캐시 30개"}}, nullptr);
  room.picture("received");
  room.clear();
  PopupOnePlusThank::open({{"2001", "하늘별", ""}, {"101", longName, ""}}, nullptr);
  room.picture("thanks");
  room.clear();
});

}  // namespace
