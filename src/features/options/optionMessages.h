#pragma once

namespace optionMessages {

/// The numbers of the messages. To show one, call PopupXmlOneButton::open(optionMessages::account). No other message
/// that is opened in this way may have the same number, which a test checks.
enum Kind {
  account = 30,          // the player's account, with buttons that sign out or delete it
  messagesAllowed = 40,  // what to do if no messages arrive although the player has just allowed them
  settingsReset = 53     // the settings of this device were reset
};

}  // namespace optionMessages
