#include "src/features/licence/learning/PopupLicenseUp.h"

#include "engine/Timers.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/learning/goToLicence.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/icons.h"
#include "src/ui/messages/popups.h"

void PopupLicenseUp::open(const LicenseData& licence) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  constexpr Point noticePosition{305, 70};
  auto* notice = new PopupLicenseUp(licence);
  ZupUtility::setGamePopupState(screenState);
  notice->MoveUiAnimation(Side::right, noticePosition);
  gameScene->addChild(notice, stageOrder::screens, screenState);
}

PopupLicenseUp::PopupLicenseUp(const LicenseData& licence) : licence_(licence) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/license-up.xml");
  addText("UPGRADE", 10, {255, 255, 255}, {80, 151.5f});
  addChild(icons::licence(licence, {54, 96}), 1);
  addText(licence.Name, 9, textColors::brown, {54, 54});
  for (size_t i = 0; i < licence.mtrl.size(); ++i)
    if (const LicenseMtrlData* material = LicenseMtrlManager::getInstance()->getItemByID(licence.mtrl[i]))
      addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Lmtrl",
                                     .file = material->mtrlImage,
                                     .position = {126, 124 - 27 * static_cast<float>(i)},
                                     .scale = 0.7f}),
               1);
}

void PopupLicenseUp::createControl(const SpriteResource& element) {
  if (element.id == "close") addButton(element.id, {this, &PopupLicenseUp::timeEnd});
  else if (element.id == "btn_action")
    addButton(element.id, {this, &PopupLicenseUp::onSelectLevelUp}, "레벨업 하러가기", 10);
  else createSprite(element.id);
}

void PopupLicenseUp::onEnter() {
  constexpr float visibleSeconds = 8;
  UIBase::onEnter();
  timers::callAfter(visibleSeconds, {this, &PopupLicenseUp::timeEnd});
  timers::callEvery(/*seconds=*/0, {this, &PopupLicenseUp::closeIfCovered});
}

/// Removes the notice if it is in the way of a screen or of furnishing the shop. Pop-ups don't matter:
/// stateBehindAllPopups() returns what is open behind all of them.
void PopupLicenseUp::closeIfCovered() {
  const PlayState& playState = PlayState::current();
  if (popups::stateBehindAllPopups() != screenState || playState.isFriendListOpen || playState.isFurnishingShop)
    timeEnd();
}

void PopupLicenseUp::timeEnd() {
  removeFromParent();
  if (popups::stateBehindAllPopups() == screenState) ZupUtility::setGamePopupState(inFront::shop);
}

void PopupLicenseUp::onSelectLevelUp() {
  timeEnd();
  callIfOpen(&GameSceneUI::closeMenu);
  goToLicence(licence_);
}
