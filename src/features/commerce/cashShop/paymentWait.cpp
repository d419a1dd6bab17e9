#include "src/features/commerce/cashShop/paymentWait.h"

#include "engine/Actions.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

/// Shows a turning icon in the message, and hides the OK button. After 30 seconds, the OK button appears, and the
/// player can close the message. Otherwise the game would be locked if the store never answered.
void showWaiting(PopupXmlOneButton& popup) {
  constexpr float secondsUntilButton = 30;
  auto* loadingIcon = new cZupIcon;
  loadingIcon->initLoadingAni({popup.size().width / 2, popup.size().height / 2});
  popup.addChild(loadingIcon, PopupXmlOneButton::zAboveScript);
  popup.setOkVisible(false);
  popup.run(actions::sequence(
      {actions::delay(secondsUntilButton), actions::call([loadingIcon = Weak<Node>(loadingIcon)](Node& message) {
         if (loadingIcon) loadingIcon->removeFromParent();
         static_cast<PopupXmlOneButton&>(message).setOkVisible(true);
       })}));
}

/// The message that is open, or null.
Weak<PopupXmlOneButton>& currentMessage() {
  static auto& message = *new Weak<PopupXmlOneButton>;  // never deleted, so that it still exists when the game ends
  return message;
}

}  // namespace

void paymentWait::show(const char* title, const char* message) {
  constexpr int waitingForPayment = 47;
  close();
  currentMessage() = PopupXmlOneButton::open({.kind = waitingForPayment,
                                              .script = smallMessage::scriptWithHeart,
                                              .title = {{.position = {138, 134}}, title},
                                              .message = {{.position = {138, 119}}, message},
                                              .addContent = showWaiting});
}

void paymentWait::close() {
  if (!currentMessage()) return;
  currentMessage()->close();
  currentMessage() = nullptr;
}
