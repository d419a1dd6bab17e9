#include "src/play/playMessages.h"

#include "engine/Director.h"
#include "src/app/Text.h"
#include "src/ui/PopupXmlOneButton.h"

namespace {

const XmlMessages messages({{.kind = playMessages::notSaved,
                             .script = smallMessage::withHeart,
                             .title = {smallMessage::first},
                             .message = {smallMessage::second},
                             .onOk = director::end}});

}  // namespace

void playMessages::showNewService(int level) {
  PopupXmlOneButton::open(
      {.kind = 48, .script = "UI_Resources/new_service_popup.xml", .show = [level](PopupXmlOneButton& popup) {
         popup.createSprite("lv" + IntToStr(level));
       }});
}
