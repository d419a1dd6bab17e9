#pragma once

#include <string>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class Adviser;
class QDScroll;
class cUICmdTarget;

/// A shop's guest book, ten entries a page, the newest first. The owner may delete entries; whoever has written one
/// can be visited, or becomes a friend.
class QDPopupGuestBook : public UIBase {
 public:
  static constexpr int sceneTag = inFront::guestBook;

  /// By the owner's user id.
  static void open(int owner);
  void BackToGamePlay() override;

  // The server's answers
  /// The page that was asked for is in the friend store.
  void createScroll();
  void entryWritten() { ask(1); }
  void entryDeleted() { ask(page_); }

  // What the questions over it were answered with
  void addFriendGuestBook(const std::string& memberNo);
  void deleteGuestBookMessage(const std::string& entry);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit QDPopupGuestBook(int owner);

  bool isOwn() const;
  int64_t ownersMemberNo() const;
  void addLastArrow(const std::string& id, const char* caption);
  void addOwner(const std::string& id);
  void ask(int page);
  void setArrowBtn();
  void selectProfile(cUICmdTarget* entry);

  void onBtnEdit();
  void onBtnCancel();
  void onBtnProfile();
  void onBtnArrowLeft() { turnTo(page_ - 1); }
  void onBtnArrowRight() { turnTo(page_ + 1); }
  void turnTo(int page);

  const int owner_;
  int page_ = 1;
  int askedPage_ = 1;
  Ptr<QDScroll> entries_;
  Ptr<Node> left_, right_;
  Ptr<Label> pageNumber_, count_;
  Ptr<Adviser> nothing_;
};
