#include "src/launch/MenuSceneClause.h"

#include <algorithm>

#include "engine/Touches.h"
#include "src/platform/ZMPManagerAndroid.h"

MenuSceneClause::MenuSceneClause(const Callback<>& onAgreed) : onAgreed_(onAgreed) {
  if (load("UI_Resources/TermsUi.xml")) platform().showAgreeMent();
  setPositionCenter();
}

void MenuSceneClause::createControl(const SpriteResource& element) {
  if (element.id != "btn_right" && element.id != "btn_left") return;
  if (ticks_.contains(element.id)) return;  // a second box would cover the first one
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
  touches::protectUntilRead(
      *this);  // ignores further taps until there is a pause: a second one would remove the tick
  if (!std::ranges::all_of(ticks_, [](const auto& box) { return box.second->isVisible(); })) return;
  platform().HideAgreeMent();
  removeFromParent();
  onAgreed_();
}
