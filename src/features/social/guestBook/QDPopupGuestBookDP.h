#pragma once

#include "src/data/cFriendManager.h"
#include "src/ui/lists/cUIScrollitem.h"

/// An entry of a guest book: the writer, the text and the date. The guest book handles taps on it.
class QDPopupGuestBookDP : public cUIScrollitem {
 public:
  static constexpr float height = 72;

  /// Called with the entry's id to delete it. Empty if the player isn't allowed to delete entries.
  using RemoveCallback = Callback<const std::string&>;
  QDPopupGuestBookDP(const GUEST_BOOK_FILE& entry, const RemoveCallback& onRemove);

  int64_t writerMemberNo() const { return entry_.writerMemberNo; }

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showPhoto(Point photoPosition);
  void showText(Node& bubble);

  const GUEST_BOOK_FILE entry_;
  const RemoveCallback onRemove_;
  Ptr<Sprite> deleteButton_;
};
