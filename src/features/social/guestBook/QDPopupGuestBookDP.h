#pragma once

#include "src/data/cFriendManager.h"
#include "src/ui/lists/cUIScrollitem.h"

/// An entry of a guest book, with its writer, text and date.
class QDPopupGuestBookDP : public cUIScrollitem {
 public:
  static constexpr float height = 72;

  /// Called with the entry's id to delete it. Empty if the player isn't allowed to delete entries.
  using DeleteCallback = Callback<const std::string&>;
  QDPopupGuestBookDP(const GUEST_BOOK_FILE& entry, const DeleteCallback& onDelete);

  int64_t writerMemberNo() const { return entry_.writerMemberNo; }

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showPhoto(Point photoPosition);
  void showText(Node& bubble);

  const GUEST_BOOK_FILE entry_;
  const DeleteCallback onDelete_;
  Ptr<Sprite> deleteButton_;
};
