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
  constexpr float toMiddle = 15;
  addText(text, 13, {255, 255, 255}, {size().width / 2, size().height - toMiddle});
}

void PrizePopup::celebrate(const std::string& sparks) {
  CPopupEffectSprite::shineBehind(*this);
  Particles* stars = ZupUtility::particleWithFile(sparks);
  if (!stars) return;
  stars->setPosition({size().width / 2, size().height * 0.6f});
  addChild(stars, 1000);
}

void PrizePopup::stamp(Node* prize, Point at) {
  auto* place = new Node;
  place->setPosition(at);
  place->addChild(prize);
  addChild(place, overScript);
  place->setScale(0);
  constexpr float untilOpen = 0.35f;
  place->run(actions::sequence({actions::delay(untilOpen), actions::scaleTo(0.01f, 2.4f),
                                actions::scaleTo(0.16f, 0.9f), actions::scaleTo(0.1f, 1)}));
}

void PrizePopup::close() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}

void PrizePopup::onSelectYes() {
  close();
  if (then_) then_();
}
