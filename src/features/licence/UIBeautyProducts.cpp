#include "src/features/licence/UIBeautyProducts.h"

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/licence/PopupBeautyProductsCbc.h"
#include "src/features/licence/PopupBeautyProductsQuickBuy.h"
#include "src/features/licence/ZupSendDataBeautyProducts.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/GameScene.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/PopupXmlOneButton.h"
#include "src/ui/Screen.h"

namespace {

const Screen products({.state = inFront::beautyProducts,
                       .coversShop = true,
                       .holdsMenu = true,
                       .afterSave = tActivityNextMenuType::beautyProducts,
                       .open = [](const Screen::Arguments& to) {
                         onStartBeautyProducts(to[0], to[1], to[2], to[3]);
                       }});

/// Takes in what the selected shelf holds.
void gatherBeautyProducts(int amount) {
  constexpr int takeDelivery = 2;
  if (player().beautyProducts >= player().getM_BMPlimit()) {
    PopupXmlOneButton::open(licenceMessages::shelfFull);
    return;
  }
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  GameSceneTouch& shelf = *play->touch();
  ZupSendDataBeautyProducts::callDataBeautyProductsgather(shelf.getBpKey(), takeDelivery, 0, amount);
  shelf.setOrder(ZupUtility::getCurrentTimeSecond(), 0, 0);
  EffectManager::addEffectAction(Reward::beautyProducts, amount, shelf.selectedPlace() + Point{-5, 22});
}

}  // namespace

void onStartBeautyProducts(int shelf, int secondsLeft, int what, int material) {
  if (!QuestBook::getInstance()->IsQuestActive(1, 1)) return;
  QuestGuide::getInstance()->HideArrowPositon();
  if (what == orderProducts || (what == productsComing && secondsLeft <= 0)) Screen::show<UIBeautyProducts>(shelf);
  else if (what == productsComing)
    Screen::popUp(PopupBeautyProductsQuickBuy::create(secondsLeft, material), inFront::question);
  else if (what == gatherProducts) gatherBeautyProducts(material);
  else if (what == productsReturned)
    Screen::popUp(PopupBeautyProductsCbc::create(PopupBeautyProductsCbc::restore, material), inFront::question);
}
