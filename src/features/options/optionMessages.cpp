#include "src/features/options/optionMessages.h"

#include "src/app/BuildSettings.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

/// Adds the player's number, the contact for support, and buttons that sign out or delete the account.
void showAccount(PopupXmlOneButton& popup) {
  popup.setLabelMainText(std::to_string(platform().getMemberNo()) + "\n\n" + buildSettings().supportContact,
                         "계정관리");
  // After a tap on "btn_out", the Java application asks whether the account should really be deleted. That question
  // has to close when the player signs out or closes this message. CloseKeyBoard() does that, in spite of its name.
  const auto closeDeletionQuestion = [] { platform().CloseKeyBoard(); };
  popup.addScriptButton("btn_logout", [=] { closeDeletionQuestion(), platform().logout(); });
  popup.addScriptButton("btn_out", [] { platform().unreigster(); });  // deletes the account
  popup.setOnOk(closeDeletionQuestion);
}

const XmlMessages messages(
    {{.kind = optionMessages::account,
      .script = "UI_Resources/AccountUi.xml",
      .title = {{.position = {-80, -40}, .origin = TextPlace::middle}},
      .message = {{.position = {0, 70}, .color = {}, .origin = TextPlace::middle}, "", 12},
      .addContent = showAccount},
     {.kind = optionMessages::notificationsAllowed,
      .script = smallMessage::scriptWithHeart,
      .title = {smallMessage::firstLine},
      .message = {smallMessage::secondLine}},
     {.kind = optionMessages::settingsReset,
      .script = smallMessage::script,
      .title = {{.position = {137, 105}, .anchor = {0.5f, 0}}, "설정 파일이 초기화되었습니다.", 12},
      .message = {{.position = {137, 85}, .anchor = {0.5f, 0}}, "확인버튼을 눌러주세요.", 12}}});

}  // namespace
