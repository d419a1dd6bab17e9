#include "src/features/commerce/offers/PopupOnePlus.h"

#include <cstdlib>

#include "src/ui/Screen.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/popups.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

using Popup = PopupXmlOneButton;

const Screen screens[] = {Screen({.state = inFront::giftsReceived, .hud = Screen::asBefore}),
                          Screen({.state = inFront::thanks, .hud = Screen::asBefore})};

/// Adds a line that begins with a friend's name. It gets smaller if the name is long.
void addSentence(Popup& popup, const std::string& name, const char* sentenceEnd) {
  constexpr float width = 236;
  uiutil::fitText(popup.addText(shortenNameBeforeTitle(name) + sentenceEnd, 12, textColors::caption, {138, 70}),
                  width);
}

XmlMessage giftMessage(const std::array<std::string, 2>& gift) {
  const auto& [sender, present] = gift;
  return {.kind = inFront::giftsReceived,
          .script = "UI_Resources/1plus1_popup_1.xml",
          .addContent =
              [sender, present](Popup& popup) {
                constexpr float width = 110;
                addSentence(popup, sender, "님께서 선물을 보내셨어요!!");
                uiutil::fitText(popup.addText(present, 16, {190, 30, 100}, {190, 110}), width);
              },
          .state = inFront::giftsReceived};
}

XmlMessage thankMessage(const std::array<std::string, 3>& thanks) {
  const auto& [memberNo, name, picture] = thanks;
  return {.kind = inFront::thanks,
          .script = "UI_Resources/1plus1_popup_2.xml",
          .addContent =
              [memberNumber = std::strtoll(memberNo.c_str(), nullptr, 10), name, picture](Popup& popup) {
                addSentence(popup, name, "님께서 감사 표시를 하셨어요!");
                popup.addText("고마워!", 16, {118, 65, 50}, {176, 111});
                addMemberPhoto(popup, popup.getPositionControl("sp_photo"), memberNumber, UserPhotoSprite::width45,
                               picture, Popup::zAboveScript);
              },
          .state = inFront::thanks};
}

/// Shows a message about each present, or about each friend who says thank you. The messages appear one after the
/// other, as soon as no screen covers the shop.
template <class Notices>
void showInTurn(const Notices& notices, XmlMessage (*makeMessage)(const typename Notices::value_type&),
                const std::function<void()>& onAllClosed) {
  std::vector<XmlMessage> messages;
  for (const auto& notice : notices) messages.push_back(makeMessage(notice));
  if (messages.empty()) return onAllClosed();
  popups::callWhenShopIsInFront([=] { Popup::openInTurn(messages, onAllClosed); });
}

}  // namespace

void PopupOnePlusReceive::open(const Gifts& gifts, const std::function<void()>& onAllClosed) {
  showInTurn(gifts, giftMessage, onAllClosed);
}

void PopupOnePlusThank::open(const Thanks& thanks, const std::function<void()>& onAllClosed) {
  showInTurn(thanks, thankMessage, onAllClosed);
}
