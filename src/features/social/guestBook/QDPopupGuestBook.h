#pragma once

#include <string>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class Adviser;
class QDScroll;
class cUICmdTarget;

/// The guest book of a shop, with ten entries on a page, the newest first. The owner can delete entries. A tap on an
/// entry leads to the writer's shop. If the writer isn't a friend, the player is asked whether to add the writer as a
/// friend.
class QDPopupGuestBook : public UIBase {
 public:
  static constexpr int screenState = inFront::guestBook;

  /// `ownerId` is the owner's user id.
  static void open(int ownerId);
  void BackToGamePlay() override;

  /// Shows the requested page. Its entries are now in cFriendManager.
  void createScroll();
  void onEntryWritten();
  void onEntryDeleted() { requestPage(page_); }

  // Called when the player has answered a question with yes
  void addFriendGuestBook(const std::string& memberNo);
  void deleteGuestBookMessage(const std::string& entryId);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit QDPopupGuestBook(int ownerId);

  bool isOwnBook() const;
  int64_t ownerMemberNo() const;
  void addDisabledArrow(const std::string& id, const char* caption);
  void addOwnerCard(const std::string& id);
  void requestPage(int page);
  /// Updates the page number and the arrows for turning pages.
  void setArrowBtn();
  /// Leads to the shop of the entry's writer, or offers to add the writer as a friend.
  void selectProfile(cUICmdTarget* entry);

  void onBtnEdit();
  void onBtnCancel();
  void onBtnProfile();
  void onBtnArrowLeft() { turnToPage(page_ - 1); }
  void onBtnArrowRight() { turnToPage(page_ + 1); }
  void turnToPage(int page);

  const int ownerId_;
  int page_ = 1;  // the page that is shown, from 1
  int requestedPage_ = 1;
  Ptr<QDScroll> entries_;
  Ptr<Node> leftArrow_, rightArrow_;
  Ptr<Label> pageNumberLabel_, entryCountLabel_;
  Ptr<Adviser> emptyListHint_;
};
