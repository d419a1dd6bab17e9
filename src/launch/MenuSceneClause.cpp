#include "src/launch/MenuSceneClause.h"

#include <algorithm>

#include "engine/Touches.h"
#include "src/platform/ZMPManagerAndroid.h"

MenuSceneClause::MenuSceneClause(const Callback<>& onAgreed) : onAgreed_(onAgreed) {
  if (load("UI_Resources/TermsUi.xml")) platform().showAgreeMent();  // tells Java that the terms are shown
  setPositionCenter();
}

void MenuSceneClause::createControl(const SpriteResource& element) {
  if (element.id != "btn_right" && element.id != "btn_left") return;
  if (ticks_.contains(element.id)) return;  // a downloaded script may repeat an id
  cUIButton* tick = createSpriteButtonAction(element.id);
  tick->setCenterAnchorPoint();
  tick->setForceTouch();  // takes taps even while it is hidden
  tick->setVisible(false);
  tick->setCallback({this, &MenuSceneClause::moveItem});
  ticks_[element.id] = tick;
}

/// Sets or removes a tick. When both boxes are ticked, the player has agreed to the terms.
void MenuSceneClause::moveItem(ZupSpriteTouch* tick) {
  tick->setVisible(!tick->isVisible());
  // Ignores taps that follow quickly. Otherwise a double tap would set the tick and remove it again.
  touches::ignoreHastyTaps(*this);
  if (!std::ranges::all_of(ticks_, [](const auto& idAndTick) { return idAndTick.second->isVisible(); })) return;
  platform().HideAgreeMent();  // tells Java that the terms are closed
  removeFromParent();
  onAgreed_();
}
