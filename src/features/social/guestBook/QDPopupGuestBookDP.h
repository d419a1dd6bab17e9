#pragma once

#include "src/data/cFriendManager.h"
#include "src/ui/cUIScrollitem.h"

/// An entry of a guest book: who has written it, what and when. A tap on it is the book's affair.
class QDPopupGuestBookDP : public cUIScrollitem {
 public:
  static constexpr float height = 72;

  QDPopupGuestBookDP(const GUEST_BOOK_FILE& entry, bool mayDelete);

  int64_t writer() const { return entry_.writer; }

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showPhoto(Point at);
  void showText(Node& bubble);

  const GUEST_BOOK_FILE entry_;
  const bool mayDelete_;
  Ptr<Sprite> delete_;
};
