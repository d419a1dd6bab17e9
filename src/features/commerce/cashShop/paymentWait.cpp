#include "src/features/commerce/cashShop/paymentWait.h"

#include "engine/Actions.h"
#include "src/ui/PopupXmlOneButton.h"
#include "src/ui/cZupIcon.h"

namespace {

/// On a phone the store covers the game, so a player who still sees this after a while has come back without an
/// answer.
void showWaiting(PopupXmlOneButton& popup) {
  constexpr float patience = 30;
  auto* mark = new cZupIcon;
  mark->initLoadingAni({138, 28});
  popup.addChild(mark, PopupXmlOneButton::overScript);
  popup.setOkVisible(false);
  popup.run(actions::sequence({actions::delay(patience), actions::call([mark = Weak<Node>(mark)](Node& wait) {
                                 if (mark) mark->removeFromParent();
                                 static_cast<PopupXmlOneButton&>(wait).setOkVisible(true);
                               })}));
}

Weak<PopupXmlOneButton>& current() {
  static auto& wait = *new Weak<PopupXmlOneButton>;
  return wait;
}

}  // namespace

void paymentWait::show(const char* title, const char* message) {
  end();
  current() = PopupXmlOneButton::open({.kind = 47,
                                       .script = smallMessage::withHeart,
                                       .title = {smallMessage::first, title},
                                       .message = {smallMessage::second, message},
                                       .show = showWaiting});
}

void paymentWait::end() {
  if (!current()) return;
  current()->close();
  current() = nullptr;
}
