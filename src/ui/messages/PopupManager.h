#pragma once

#include <string>
#include <vector>

#include "engine/Node.h"
#include "src/ui/messages/NumberedRows.h"

class PopupOneButton;

/// Shows messages with one button. Each message has a number, and a feature defines what it says (NumberedMessage.h).
/// A few numbers open a whole panel instead (NumberedPanel). Several messages can be open, one in front of the other.
///
/// Other pop-ups don't belong to this class: popups.h or their own classes open them.
class PopupManager {
 public:
  /// Some of the messages' numbers. The others are in the files that define the messages.
  enum Kind {
    visitBonus = 0,             // the player gets a bonus for visiting a friend's shop
    furnitureSaveRefused = 18,  // the server has refused to save the furniture, so the player has to sign in again
    networkTrouble = 19,        // a reply is late or unreadable, or refuses something that the game needs to continue
    invalidTypeInDatabase = 20,      // an error in the server's database; not used at present
    playedElsewhere = 22,            // the account is in use on another device
    duplicateNumberInDatabase = 23,  // another error in the server's database; not used at present
    dailyBonus = 25,
    levelUp = 26,
    soldInBackground = 43,  // clothes were sold while the application was in the background
    newDressUpLevel = 44,   // a new level in the dress-up game, where the player chooses clothes for customers
    orderSent = 46,         // the player has ordered clothes
    tooLittleCashForWings = 49,
    serverUnreachable = 52,
    accountDeleted = 55,
    signedOutInBackground = 56,  // the player was signed out while the game was in the background
    clothesSold = 59,            // the player has sold clothes at once, without waiting for customers
    eventNotice = 76,
    invitationReward = 77,
    goldenKeyFound = 80,
    friendShopUnavailable = 86,
  };

  static PopupManager* sharedManager();

  /// If `text` isn't empty, it replaces the text of the message.
  void pushPopupOneButton(int kind, const std::string& text = "");
  /// Closes the message in front.
  void popPopup();
  /// Closes this message, even if others are in front of it. Does nothing if it isn't open.
  void pop(Node* popup);
  void removeAllPopupWindow();

  /// The message or panel in front. Null if there is none.
  Node* getCurrentPopupLayer() const;
  /// The number of the message in front. Returns -1 if there is none, or if a whole panel is in front.
  int getCurrentPopupKind() const;
  /// In spite of its name, returns the open message with this number, or null if it isn't open. If it is open several
  /// times, returns the one that was opened first.
  PopupOneButton* getOneButtonType(int kind) const;
  /// Whether the player can answer the message in front now. Most messages have to wait while the loading screen is
  /// shown.
  bool isEnableTouch() const;
  /// Whether the message `soldInBackground` may be shown. It must not cover the event notice.
  bool isShowBackgroundSalePopop() const;

 private:
  struct Entry {
    Ptr<Node> popup;
    int kind;
  };

  void removeDeletedPopups();
  const Entry* frontEntry() const;

  std::vector<Entry> stack_;
};

/// A panel that PopupManager::pushPopupOneButton() opens by its number, like a message. The panel has to close itself
/// with PopupManager::pop().
struct NumberedPanel {
  int kind;
  /// Returns null if the panel can't be shown now.
  Node* (*create)();
};

using NumberedPanels = NumberedRows<NumberedPanel>;
