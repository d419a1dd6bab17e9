#include "src/features/options/optionMessages.h"

#include "src/app/BuildSettings.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

void showAccount(PopupXmlOneButton& popup) {
  popup.setLabelMainText(std::to_string(platform().getMemberNo()) + "\n\n" + buildSettings().supportContact,
                         "계정관리");
  const auto closeQuestion = [] { platform().CloseKeyBoard(); };  // the question whether to delete the account
  popup.addScriptButton("btn_logout", [=] { closeQuestion(), platform().logout(); });
  popup.addScriptButton("btn_out", [] { platform().unreigster(); });
  popup.setOnOk(closeQuestion);
}

const XmlMessages messages({{.kind = optionMessages::account,
                             .script = "UI_Resources/AccountUi.xml",
                             .title = {{.at = {-80, -40}, .origin = TextPlace::middle}},
                             .message = {{.at = {0, 70}, .color = {}, .origin = TextPlace::middle}, "", 12},
                             .addContent = showAccount},
                            {.kind = optionMessages::messagesAllowed,
                             .script = smallMessage::withHeart,
                             .title = {smallMessage::firstLine},
                             .message = {smallMessage::secondLine}},
                            {.kind = optionMessages::settingsReset,
                             .script = smallMessage::script,
                             .title = {{.at = {137, 105}, .anchor = {0.5f, 0}}, "설정 파일이 초기화되었습니다.", 12},
                             .message = {{.at = {137, 85}, .anchor = {0.5f, 0}}, "확인버튼을 눌러주세요.", 12}}});

}  // namespace
