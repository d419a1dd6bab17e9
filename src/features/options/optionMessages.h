#pragma once

namespace optionMessages {

/// The numbers of the messages. To show one, call PopupXmlOneButton::open(optionMessages::account).
enum Kind { account = 30, messagesAllowed = 40, settingsReset = 53 };

}  // namespace optionMessages
