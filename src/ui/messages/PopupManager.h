#pragma once

#include <string>
#include <vector>

#include "engine/Node.h"
#include "src/ui/messages/NumberedRows.h"

class PopupOneButton;

/// Shows numbered messages with one button. (All other pop-ups are opened by popups.h or by their own classes.) All
/// code can push a message by its number. Several messages can be open, one in front of the other; when the last one
/// closes, the screen behind them is in front again. The text of each number is in a row that its feature defines
/// (NumberedMessage.h). A few numbers open a whole panel instead (NumberedPanel).
class PopupManager {
 public:
  /// The numbers that other files need.
  enum Kind {
    visitBonus = 0,       // for a visit to a friend's shop
    networkLost = 18,     // the server has refused to save the furniture
    networkTrouble = 19,  // a reply is late, can't be read, or refuses something without which play can't go on
    invalidTypeInDatabase = 20,      // an error in the server's database; not used at present
    playedElsewhere = 22,            // the account is in use on another device
    duplicateNumberInDatabase = 23,  // another error in the server's database; not used at present
    dailyBonus = 25,
    levelUp = 26,
    soldInBackground = 43,   // clothes were sold while the application was in the background
    newDressUpLevel = 44,    // in a small game inside this one, in which the player chooses clothes for customers
    orderSent = 46,          // for clothes
    tooFewButtons = 49,      // sewing buttons, which the player can buy and spend
    serverUnreachable = 52,  // the game server can't be reached
    accountDeleted = 55,
    signedOutInBackground = 56,  // the player was signed out while the game was in the background
    clothesSold = 59,
    eventNotice = 76,
    invitationReward = 77,
    goldenKey = 80,   // the player has found a key for a mystery box
    shopClosed = 86,  // a friend's shop can't be opened
  };

  static PopupManager* sharedManager();

  /// If `text` isn't empty, it replaces the text of the message.
  void pushPopupOneButton(int kind, const std::string& text = "");
  /// Closes the message in front.
  void popPopup();
  /// Closes this message, even if others are in front of it. Does nothing if it isn't open.
  void pop(Node* popup);
  /// Closes all messages.
  void removeAllPopupWindow();

  /// The message or panel in front. Null if there is none.
  Node* getCurrentPopupLayer() const;
  /// The number of the message in front. Returns -1 if there is none, or if a whole panel is in front.
  int getCurrentPopupKind() const;
  /// In spite of its name, returns an open message. If several have this number, returns the one behind the others.
  /// Null if there is none.
  PopupOneButton* getOneButtonType(int kind) const;
  /// Whether the player can answer the message in front now. Most messages have to wait while the loading screen is
  /// shown.
  bool isEnableTouch() const;
  /// Whether the message `soldInBackground` may be shown. It may not while the event notice is in front.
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

/// A panel that is pushed by its number, like a message. It has to close itself with PopupManager::pop().
struct NumberedPanel {
  int kind;
  /// Returns null if the panel can't be shown now.
  Node* (*create)();
};

using NumberedPanels = NumberedRows<NumberedPanel>;
