#pragma once

#include "src/data/PlayState.h"
#include "src/data/tFriendInfo.h"
#include "src/data/tables/Talk.h"
#include "src/ui/UIBase.h"

/// Sends a message to a friend on the messenger. The player chooses one of several prepared texts.
class PopupPirkoMsg : public UIBase {
 public:
  static constexpr int screenState = inFront::messengerText;

  /// What a message is about. The messenger uses the same numbers.
  enum Purpose { invitation = 1, collection = 2, beautyProducts = 3, helpInShop = 4, partTimeJob = 5 };
  struct Message {
    Purpose purpose = invitation;
    int64_t recipientMemberNo = 0;  // the recipient's number on the messenger
    int collectionNumber = 0;       // the collection for which the player needs something, or 0
    Callback<> onSent = {};         // called when the player has sent the message
  };

  static void open(const Message& message);

  /// Replaces the placeholders `${user_name}` and `${friend_name}` in a prepared text.
  static std::string insertNames(const std::string& text, const std::string& userName, const std::string& friendName);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit PopupPirkoMsg(const Message& message);

  void addSenderAndRecipient();
  std::string textForRecipient(const pirkoMessageData& text) const;
  std::string chosenText() const;
  /// The message in the format of the messenger: seven fields, separated by asterisks.
  std::string encodedMessage() const;
  /// Turns this many pages forward. After the last page comes the first.
  void turnPages(size_t pagesForward);
  /// Goes back by one page. Turning all pages would lead to the same page again, so this turns one page fewer.
  void onSelectLeft() { turnPages(preparedTexts_.size() - 1); }
  void onSelectRight() { turnPages(1); }
  void onBtnPirko();
  void onBtnCancel();
  void close();

  const Message message_;
  const Friend recipient_;  // null if the game has no record of this person
  const pirkoMessageManager::List preparedTexts_;
  size_t page_ = 0;
  Ptr<Label> textLabel_, pageNumberLabel_;
};
