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
#include "tools/screens/Gallery.h"

namespace {

const char longName[] = "세상에서 제일 예쁜 미용실을 꿈꾸는 별빛 원장님";

const GallerySection options("options", [](Gallery& gallery) {
  Screen::open(inFront::options);
  gallery.savePicture("all");
});

const GallerySection notices("news", [](Gallery& gallery) {
  gallery.prepareShop(12);
  Screen::open(inFront::notices);
  gallery.savePicture("last");
});

const GallerySection manual("manual", [](Gallery& gallery) {
  gallery.prepareShop(5);
  Screen::open(inFront::help);
  gallery.savePicture("first");
  for (const float y : {100.f, 20.f}) {
    gallery.stage.tap({60, y});
    gallery.savePicture("topic-" + std::to_string(int(y)));
  }
});

const GallerySection news("events", [](Gallery& gallery) {
  gallery.prepareShop(6);
  player().eventNoticeKind = 2;
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::eventNotice);
  gallery.savePicture("event");
  constexpr Point checkbox{69, 40};
  gallery.stage.tap(checkbox);
  gallery.savePicture("not-today", 0.3);
  gallery.closeScreens();
  onStartReviewPromotion();
  gallery.savePicture("review");
  popups::closeAll();
  Screen::open(inFront::screenshot);
  gallery.savePicture("camera");
});

const GallerySection recommending("recommending", [](Gallery& gallery) {
  gallery.prepareShop(4);
  Screen::open(inFront::recommender);
  gallery.savePicture("empty");
  ZMPManagerAndroid::getInstance()->setRecommendName("하늘별");
  gallery.savePicture("typed", 0.2);
  callIfOpen(&PopupRecommendInput::onNotFindFriend);
  gallery.savePicture("unknown", 0.2);
  gallery.closeScreens();
  recommendMessages::showBonus(longName);
  gallery.savePicture("bonus");
  gallery.closeScreens();
  player().setRcommendFriend({{1, 2001, "하늘별", "1"}, {2, 2002, longName, "1"}});
  recommendMessages::showRecommendedPlayers();
  gallery.savePicture("newcomer");
});

const GallerySection presents("presents", [](Gallery& gallery) {
  gallery.prepareShop(6);
  PopupOnePlusReceive::open({{"하늘별", "캐시 30개"}}, nullptr);
  gallery.savePicture("received");
  gallery.closeScreens();
  PopupOnePlusThank::open({{"2001", "하늘별", ""}, {"101", longName, ""}}, nullptr);
  gallery.savePicture("thanks");
  gallery.closeScreens();
});

}  // namespace
