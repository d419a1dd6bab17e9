#include "src/play/playMessages.h"

#include <algorithm>

#include "engine/Director.h"
#include "src/app/Text.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

const XmlMessages messages({{.kind = playMessages::comeBackLater,
                             .script = smallMessage::scriptWithHeart,
                             .title = {smallMessage::firstLine},
                             .message = {smallMessage::secondLine},
                             .onOk = director::end}});

}  // namespace

void playMessages::showFinalMessage(const char* reason) {
  showOverLoadingScreen(PopupXmlOneButton::openWithText(comeBackLater, reason, "잠시 후 다시 접속해 주세요."));
}

void playMessages::showOverLoadingScreen(Node* message) {
  if (!message) return;
  message->setZ(std::max<int>(message->z(), stageOrder::popupsOverLoading));
  PlayState::current().isPopupOverLoading = true;
}

void playMessages::showNewService(int level) {
  PopupXmlOneButton::open({.kind = newService,
                           .script = "UI_Resources/new_service_popup.xml",
                           .addContent = [level](PopupXmlOneButton& popup) {
                             popup.createSprite("lv" + IntToStr(level));  // the picture of the service
                           }});
}
