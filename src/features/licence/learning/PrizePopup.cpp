#include "src/features/licence/learning/PrizePopup.h"

#include "engine/Actions.h"
#include "engine/Particles.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/messages/CPopupEffectSprite.h"
#include "src/ui/messages/popups.h"

void PrizePopup::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes" || element.id == "btn_ok")
    addButton(element.id, {this, &PrizePopup::onSelectYes}, "확인");
  else createSprite(element.id);
}

void PrizePopup::addTitle(const std::string& text) {
  constexpr float distanceFromTop = 15;
  addText(text, 13, {255, 255, 255}, {size().width / 2, size().height - distanceFromTop});
}

void PrizePopup::celebrate(const std::string& particleFile) {
  CPopupEffectSprite::addRaysBehind(*this);
  Particles* stars = ZupUtility::particleWithFile(particleFile);
  if (!stars) return;
  stars->setPosition({size().width / 2, size().height * 0.6f});
  addChild(stars, /*z=*/1000);
}

void PrizePopup::addWithStampEffect(Node* prize, Point prizePosition) {
  auto* holder = new Node;
  holder->setPosition(prizePosition);
  holder->addChild(prize);
  addChild(holder, zAboveScript);
  holder->setScale(0);
  constexpr float secondsUntilPopupIsOpen = 0.35f;
  holder->run(actions::sequence({actions::delay(secondsUntilPopupIsOpen), actions::scaleTo(0.01f, 2.4f),
                                 actions::scaleTo(0.16f, 0.9f), actions::scaleTo(0.1f, 1)}));
}

void PrizePopup::close() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}

void PrizePopup::onSelectYes() {
  close();
  if (onClosed_) onClosed_();
}
