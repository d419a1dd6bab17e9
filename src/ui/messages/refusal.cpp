#include "src/ui/messages/refusal.h"

#include "src/net/Reply.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

constexpr int refused = 86;

const XmlMessages messages({{.kind = refused,
                             .script = smallMessage::script,
                             .title = {smallMessage::above, "", 12},
                             .message = {smallMessage::below, "", 11}}});

}  // namespace

void showRefusal(const std::string& what, const std::string& advice, const std::function<void()>& then) {
  PopupXmlOneButton::notice(refused, what, advice)->setOnOk(then);
}

void showRefusal(const Reply& reply, const std::string& what, const std::string& advice) {
  if (!reply.isInDoubt()) showRefusal(what, advice);
}
