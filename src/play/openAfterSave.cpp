#include "src/play/openAfterSave.h"

#include <iterator>

#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Licences.h"
#include "src/features/social/UIFriendAdd.h"
#include "src/play/GameScene.h"

namespace {

struct Arguments {
  int a, b, c, d;
};

void openLicenses(GameScene& game, Arguments to) {
  const bool isKnown = LicenseManager::getInstance()->getItemByID(to.b, false);
  game.onStartLicenses(to.a, isKnown, isKnown ? to.b : 0);
}

void openFriendAdd(GameScene& game, Arguments) {
  game.openScreen(new UIFriendAdd, UIFriendAdd::sceneTag);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
}

/// By tActivityNextMenuType.
constexpr void (*openers[])(GameScene& game, Arguments to) = {
    [](GameScene&, Arguments) {},
    [](GameScene&, Arguments to) { QuestBook::getInstance()->OpenQuestIconMenu(to.a); },
    [](GameScene& game, Arguments to) { game.onStartAddCashGold(to.a); },
    [](GameScene& game, Arguments to) { game.onStartTrainingScene(to.a, to.b); },
    [](GameScene& game, Arguments to) { game.onStartStyleBook(to.a, to.b, to.c); },
    [](GameScene& game, Arguments to) { game.onStartDecoShop(to.a); },
    [](GameScene& game, Arguments) { game.onStartEmployee(); },
    openLicenses,
    [](GameScene& game, Arguments to) { game.onStartBeautyMagazine(to.a); },
    [](GameScene& game, Arguments) { game.onStartOption(); },
    [](GameScene& game, Arguments) { game.onStartMysteryShop(); },
    [](GameScene& game, Arguments to) { game.onStartCollect(to.a); },
    [](GameScene& game, Arguments to) { game.onStartShopClass(to.a != 0); },
    [](GameScene& game, Arguments) { game.processForVisitingFriend(); },
    [](GameScene& game, Arguments to) { game.onStartBeautyProducts(to.a, to.b, to.c, to.d); },
    openFriendAdd,
};

}  // namespace

void openAfterSave(tActivityNextMenuType menu, int a, int b, int c, int d) {
  GameScene* game = ZupUtility::getGameScene();
  const auto index = static_cast<size_t>(menu);
  if (game && index < std::size(openers)) openers[index](*game, {a, b, c, d});
}
