#pragma once

namespace optionMessages {

/// By their numbers: PopupXmlOneButton::open(optionMessages::account)
enum Kind { account = 30, messagesAllowed = 40, settingsReset = 53 };

}  // namespace optionMessages
