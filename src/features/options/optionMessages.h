#pragma once

namespace optionMessages {

/// The numbers of the messages. To show one, call PopupXmlOneButton::open(optionMessages::account). Each number may
/// only be used once among all messages that PopupXmlOneButton opens. A test checks that.
enum Kind {
  account = 30,               // the player's account, with buttons that sign out or delete it
  notificationsAllowed = 40,  // what to do if no notifications arrive although they are allowed now
  settingsReset = 53          // the settings of this device were reset
};

}  // namespace optionMessages
