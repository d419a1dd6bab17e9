#include "src/ui/messages/refusal.h"

#include "src/net/Reply.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

constexpr int requestRefused = 86;

const XmlMessages messages({{.kind = requestRefused,
                             .script = smallMessage::script,
                             .title = {smallMessage::largeFirstLine, "", 12},
                             .message = {smallMessage::largeSecondLine, "", 11}}});

}  // namespace

void showRefusal(const std::string& problem, const std::string& advice, const std::function<void()>& onOk) {
  PopupXmlOneButton::openWithText(requestRefused, problem, advice)->setOnOk(onOk);
}

void showRefusal(const Reply& reply, const std::string& problem, const std::string& advice) {
  if (!reply.isInDoubt()) showRefusal(problem, advice);
}
