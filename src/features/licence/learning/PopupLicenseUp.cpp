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
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  constexpr Point noticePosition{305, 70};
  auto* notice = new PopupLicenseUp(licence);
  ZupUtility::setGamePopupState(sceneTag);
  notice->MoveUiAnimation(Side::right, noticePosition);
  play->addChild(notice, stageOrder::screens, sceneTag);
}

PopupLicenseUp::PopupLicenseUp(const LicenseData& licence) : licence_(licence) {
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/license-up.xml");
  addText("UPGRADE", 10, {255, 255, 255}, {80, 151.5f});
  addChild(icons::licence(licence, {54, 96}), 1);
  addText(licence.Name, 9, ink::brown, {54, 54});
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
  timers::once(visibleSeconds, {this, &PopupLicenseUp::timeEnd});
  timers::every(/*seconds=*/0, {this, &PopupLicenseUp::closeIfCovered});
}

/// Called in every frame. Removes the notice when the player opens something else or starts to furnish the shop,
/// because it would be in the way.
void PopupLicenseUp::closeIfCovered() {
  const PlayState& now = PlayState::current();
  if (popups::stateBehindAll() != sceneTag || now.isFriendListOpen || now.isInteriorMode) timeEnd();
}

/// Removes the notice, also when the player has tapped one of its buttons.
void PopupLicenseUp::timeEnd() {
  removeFromParent();
  if (popups::stateBehindAll() == sceneTag) ZupUtility::setGamePopupState(inFront::shop);
}

void PopupLicenseUp::onSelectLevelUp() {
  timeEnd();
  callIfOpen(&GameSceneUI::closeMenu);
  goToLicence(licence_);
}
