#pragma once

namespace optionMessages {

/// The numbers of the messages. To show one, call PopupXmlOneButton::open(optionMessages::account).
enum Kind {
  account = 30,               // the player's account, with buttons that sign out or delete it
  notificationsAllowed = 40,  // what to do if no notifications arrive although they are allowed now
  settingsReset = 53          // the settings of this device were reset
};

}  // namespace optionMessages
