#pragma once

#include "src/data/PlayState.h"
#include "src/data/tFriendInfo.h"
#include "src/data/tables/Talk.h"
#include "src/ui/UIBase.h"

/// Writes to a friend on the messenger. The player turns the pages of ready texts until he likes one.
class PopupPirkoMsg : public UIBase {
 public:
  static constexpr int sceneTag = inFront::messengerText;

  /// What a message is about. The messenger goes by the numbers.
  enum Purpose { invitation = 1, collection = 2, materials = 3, help = 4, partTimeJob = 5 };
  struct Message {
    Purpose purpose = invitation;
    int64_t memberNo = 0;
    int collection = 0;  // of which something is asked for
    Callback<> sent = {};
  };

  static void open(const Message& message);

  /// Puts the names into a ready text, where they stand as they are, whatever they contain.
  static std::string fill(const std::string& text, const std::string& userName, const std::string& friendName);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit PopupPirkoMsg(const Message& message);

  void addPeople();
  std::string filled(const pirkoMessageData& text) const;
  /// Empty when there is none.
  std::string chosenText() const;
  /// What the messenger takes: seven fields.
  std::string forMessenger() const;
  void turn(size_t by);
  void onSelectLeft() { turn(texts_.size() - 1); }
  void onSelectRight() { turn(1); }
  void onBtnPirko();
  void onBtnCancel();
  void close();

  const Message message_;
  const Friend friend_;  // null for somebody whom the game doesn't know
  const pirkoMessageManager::List texts_;
  size_t page_ = 0;
  Ptr<Label> text_, pageNumber_;
};
