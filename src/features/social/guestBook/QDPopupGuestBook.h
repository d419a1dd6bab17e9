#pragma once

#include <string>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class Adviser;
class QDScroll;
class cUICmdTarget;

/// The guest book of a shop, with ten entries on a page, the newest first. The owner can delete entries. A tap on an
/// entry leads to the writer's shop. If the writer isn't a friend, it offers to add the writer instead.
class QDPopupGuestBook : public UIBase {
 public:
  static constexpr int sceneTag = inFront::guestBook;

  /// `owner` is the owner's user id.
  static void open(int owner);
  void BackToGamePlay() override;

  // Called when the server has replied
  /// Shows the requested page, which is now in cFriendManager.
  void createScroll();
  void onEntryWritten() { requestPage(1); }
  void onEntryDeleted() { requestPage(page_); }

  // Called when the player has agreed to a question
  void addFriendGuestBook(const std::string& memberNo);
  void deleteGuestBookMessage(const std::string& entry);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit QDPopupGuestBook(int owner);

  bool isOwn() const;
  int64_t ownerMemberNo() const;
  void addDisabledArrow(const std::string& id, const char* caption);
  void addOwner(const std::string& id);
  void requestPage(int page);
  /// Updates the page number and the arrows for turning pages.
  void setArrowBtn();
  /// Leads to the shop of the entry's writer, or offers to add the writer as a friend.
  void selectProfile(cUICmdTarget* entry);

  void onBtnEdit();
  void onBtnCancel();
  void onBtnProfile();
  void onBtnArrowLeft() { turnTo(page_ - 1); }
  void onBtnArrowRight() { turnTo(page_ + 1); }
  void turnTo(int page);

  const int owner_;
  int page_ = 1;
  int requestedPage_ = 1;
  Ptr<QDScroll> entries_;
  Ptr<Node> leftArrow_, rightArrow_;
  Ptr<Label> pageNumber_, entryCount_;
  Ptr<Adviser> emptyHint_;
};
