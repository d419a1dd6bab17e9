#include "src/features/commerce/cashShop/paymentWait.h"

#include "engine/Actions.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

/// On a phone, the store covers the game. So if the player still sees this message after some time, the store hasn't
/// answered, and the button appears.
void showWaiting(PopupXmlOneButton& popup) {
  constexpr float patience = 30;
  // The icon turns at the same place as the one for a running request.
  auto* mark = new cZupIcon;
  mark->initLoadingAni({popup.size().width / 2, popup.size().height / 2});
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
                                       .title = {{.at = {138, 134}}, title},
                                       .message = {{.at = {138, 119}}, message},
                                       .show = showWaiting});
}

void paymentWait::end() {
  if (!current()) return;
  current()->close();
  current() = nullptr;
}
