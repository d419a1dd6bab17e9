#pragma once

#include <cstdint>
#include <string>

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// A shop's guest book.
class QDPopupGuestBook : public Layer {
 public:
  static constexpr int sceneTag = inFront::guestBook;

  void createScroll() { notBuilt("QDPopupGuestBook::createScroll"); }
  void addFriendGuestBook(const std::string& /*memberNo*/) { notBuilt("QDPopupGuestBook::addFriendGuestBook"); }
  void deleteGuestBookMessage(const std::string& /*entry*/) { notBuilt("QDPopupGuestBook::deleteGuestBookMessage"); }
  static void open(bool /*writable*/, int64_t /*memberNo*/) { notBuilt("QDPopupGuestBook::open"); }
};
